import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef, useState } from 'react';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { LocUtils } from '@/core/text/LocUtils';
import { whenTextsLoaded } from '@/core/text/translations';
import { createPhoneAppNavigator } from '@/shell/navigation/createPhoneAppNavigator';
import { createRootNavigator } from '@/shell/navigation/createRootNavigator';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { Navigator } from '@/shell/navigation/NavigationService';
import { PhoneView } from '@/shell/navigation/PhoneView';
import { createTabletAppNavigator } from '@/shell/tablet/createTabletAppNavigator';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';

let areTextsLoaded = false;
const textsLoaded = whenTextsLoaded().then(() => (areTextsLoaded = true));

/** Built anew for each player who signs in, and not while they play. */
function SignedInNavigator() {
  const [AppNavigator] = useState(() => {
    const createAppNavigator = DeviceInfoService.usesTabletUI() ? createTabletAppNavigator : createPhoneAppNavigator;
    const isGuildsEnabled = DependencyContainer.get(DomainStoreTypes.Guilds).isEnabled;
    return createAppNavigator({ screenWidth: ScreenSize.screenWidth(), isGuildsEnabled });
  });
  return <AppNavigator />;
}

const cacheNavigatorRef = (navigator: Navigator | null) =>
  DependencyContainer.get(ServiceTypes.Navigation).setNavigator(navigator);

/** Announces each new screen, not one that only gets other parameters. */
function useRouteAnnouncements(): () => void {
  const shownKey = useRef('');
  return () => {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const route = navigationService.navigator?.getCurrentRoute();
    if (!route || route.key === shownKey.current) return;
    shownKey.current = route.key;
    navigationService.setCurrentNavigationRoute(route.name as NavigationRouteName);
  };
}

const Page = observer(function Page() {
  // Read so that a new language draws everything again, not only the components that observe their texts.
  LocUtils.getCurrentLocaleCode();
  const [RootNavigator] = useState(() => createRootNavigator(SignedInNavigator));
  const announceRoute = useRouteAnnouncements();
  return (
    <PhoneView
      RootNavigator={RootNavigator}
      cacheNavigatorRef={cacheNavigatorRef}
      onNavigationStateChange={announceRoute}
      embedOverlayContainers
    />
  );
});

/** Begins when the texts are there. Suspense would hold the page back for a third of a second. */
export function App() {
  const [isReadable, setReadable] = useState(() => areTextsLoaded);
  useLayoutEffect(() => void textsLoaded.then(() => setReadable(true)), []);
  return <ErrorBoundary name="App">{isReadable && <Page />}</ErrorBoundary>;
}
