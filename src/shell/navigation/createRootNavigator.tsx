import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type Ref, useEffect, useRef, useState } from 'react';
import { LogBox } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { MainColors } from '@/ui/theme/tokens';
import { closeWhatPlayerLeft } from './closeWhatPlayerLeft';
import { createPreAuthAppNavigator } from './createAppNavigators';
import { createLazyScreen } from './createLazyScreen';
import { createStillStack } from './createStillStack';
import { ModalsNavigator } from './ModalsNavigator';
import { NavigationRouteName } from './NavigationRouteName';
import type { Navigator } from './NavigationService';
import { ArrivalCurtain, routes } from './routes';

const { LoggedIn, Modals, NotLoggedIn, Splash } = NavigationRouteName;
const kRoot = 'Root';
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: MainColors.screenBackground } };

export interface RootNavigatorProps {
  readonly ref?: Ref<Navigator>;
  readonly onNavigationStateChange?: (() => void) | undefined;
}

// Headers and the developers' pages are given functions as parameters. They may: nobody stores the state.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/** The whole tree: splash, sign-in or the player's screens, and over them the modal ones. */
export function createRootNavigator(SignedInNavigator: ComponentType): ComponentType<RootNavigatorProps> {
  const Layers = createStillStack();
  const Root = createSwitch({
    [Splash]: createLazyScreen(Splash, () => import('./SplashScreen')),
    [NotLoggedIn]: createPreAuthAppNavigator(),
    [LoggedIn]: SignedInNavigator,
  });

  return observer(function RootNavigator({ ref, onNavigationStateChange }) {
    const hasModals = Object.keys(routes.below(Modals)).length > 0;
    return (
      <NavigationContainer
        ref={ref}
        documentTitle={{ enabled: false }}
        theme={theme}
        onReady={onNavigationStateChange}
        onStateChange={onNavigationStateChange}
      >
        <HardwareBack />
        <Layers.Navigator>
          <Layers.Screen name={kRoot} component={Root} />
          {hasModals && <Layers.Screen name={Modals} component={ModalsNavigator} />}
        </Layers.Navigator>
      </NavigationContainer>
    );
  });
}

/** Stands before the screens, so that their own listeners are asked first. */
function HardwareBack() {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  useHardwareBack(() => {
    const canGoBack = navigationService.navigator?.canGoBack() ?? false;
    navigationService.navigateBack();
    return canGoBack;
  });
  return null;
}

type Area = typeof Splash | typeof NotLoggedIn | typeof LoggedIn;

/** Only the area that the sign-in state asks for exists: nothing can lead into another one. */
function createSwitch(areas: Record<Area, ComponentType>): ComponentType {
  const Switch = createStillStack();
  return observer(function Root() {
    const area = useArea();
    const isPlayerHere = area === LoggedIn;
    const wasPlayerHere = useRef(isPlayerHere);
    // Launches have the native part's picture.
    const wasOut = useRef(false);
    if (area === NotLoggedIn) wasOut.current = true;
    useEffect(() => {
      if (wasPlayerHere.current && !isPlayerHere) void closeWhatPlayerLeft();
      wasPlayerHere.current = isPlayerHere;
    }, [isPlayerHere]);
    return (
      <>
        <Switch.Navigator>
          <Switch.Screen key={area} name={area} component={areas[area]} />
        </Switch.Navigator>
        {wasOut.current && <ArrivalCurtain isSignedIn={isPlayerHere} />}
      </>
    );
  });
}

function useArea(): Area {
  const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
  const [isStateLoaded, setStateLoaded] = useState(false);
  useEffect(() => void loginStore.loginStateLoaded.then(() => setStateLoaded(true)), [loginStore]);
  if (!isStateLoaded) return Splash;
  return loginStore.isLoggedInToHubix ? LoggedIn : NotLoggedIn;
}
