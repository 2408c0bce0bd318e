import { DefaultTheme, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type Ref, useEffect, useState } from 'react';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { easings } from '@/ui/animation/easings';
import { useDependency } from '@/ui/hooks/useDependency';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { MainColors } from '@/ui/theme/tokens';
import { createPreAuthAppNavigator } from './createPreAuthAppNavigator';
import { createStack } from './createStack';
import { NavigationRouteName } from './NavigationRouteName';
import type { Navigator } from './NavigationService';
import { routesBelow } from './registerRoutes';
import { transparentLayerOptions } from './screenOptions';
import SplashScreen from './SplashScreen';

const { LoggedIn, Modals, NotLoggedIn, Splash } = NavigationRouteName;
const kRoot = 'Root';
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: MainColors.screenBackground } };

export interface RootNavigatorProps {
  readonly ref?: Ref<Navigator>;
  readonly onNavigationStateChange?: (() => void) | undefined;
}

/** The whole tree: splash, sign-in or the player's screens, and over them the modal ones. */
export function createRootNavigator(SignedInNavigator: ComponentType): ComponentType<RootNavigatorProps> {
  const Layers = createStackNavigator<ParamListBase>();
  const Root = createSwitch({
    [Splash]: SplashScreen,
    [NotLoggedIn]: createPreAuthAppNavigator(),
    [LoggedIn]: SignedInNavigator,
  });
  const modals = routesBelow(Modals);
  const ModalsNavigator = createStack(modals, { screenOptions: transparentLayerOptions });
  const hasModals = Object.keys(modals).length > 0;

  return function RootNavigator({ ref, onNavigationStateChange }) {
    return (
      <NavigationContainer
        ref={ref}
        documentTitle={{ enabled: false }}
        theme={theme}
        onReady={onNavigationStateChange}
        onStateChange={onNavigationStateChange}
      >
        <HardwareBack />
        <Layers.Navigator screenOptions={transparentLayerOptions}>
          <Layers.Screen name={kRoot} component={Root} />
          {hasModals && <Layers.Screen name={Modals} component={ModalsNavigator} />}
        </Layers.Navigator>
      </NavigationContainer>
    );
  };
}

/** Stands before the screens, so that their own listeners are asked first. */
function HardwareBack() {
  const navigationService = useDependency(ServiceTypes.Navigation);
  useHardwareBack(() => {
    const canGoBack = navigationService.navigator?.canGoBack() ?? false;
    navigationService.navigateBack();
    return canGoBack;
  });
  return null;
}

type Area = typeof Splash | typeof NotLoggedIn | typeof LoggedIn;

const fade = { animation: 'timing', config: { duration: 200, easing: easings.outEase } } as const;
/** The area that is left fades away over the new one. */
const switchOptions: StackNavigationOptions = {
  headerShown: false,
  animation: 'fade',
  animationTypeForReplace: 'pop',
  gestureEnabled: false,
  transitionSpec: { open: fade, close: fade },
  cardStyleInterpolator: ({ current }) => ({ cardStyle: { opacity: current.progress } }),
};

/** Only the area that the sign-in state asks for exists: nothing can lead into another one. */
function createSwitch(areas: Record<Area, ComponentType>): ComponentType {
  const Switch = createStackNavigator<ParamListBase>();
  return observer(function Root() {
    const area = useArea();
    return (
      <Switch.Navigator screenOptions={switchOptions}>
        <Switch.Screen key={area} name={area} component={areas[area]} />
      </Switch.Navigator>
    );
  });
}

function useArea(): Area {
  const loginStore = useDependency(DomainStoreTypes.Login);
  const [isStateLoaded, setStateLoaded] = useState(false);
  useEffect(() => void loginStore.loginStateLoaded.then(() => setStateLoaded(true)), [loginStore]);
  if (!isStateLoaded) return Splash;
  return loginStore.isLoggedInToHubix ? LoggedIn : NotLoggedIn;
}
