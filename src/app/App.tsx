import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef, useState } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { whenTextsLoaded } from '@/core/text/translations';
import { createLazyScreen } from '@/shell/navigation/createLazyScreen';
import { createRootNavigator } from '@/shell/navigation/createRootNavigator';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { Navigator } from '@/shell/navigation/NavigationService';
import { PhoneView } from '@/shell/navigation/PhoneView';
import { PageBoundary } from '@/ui/errors/PageBoundary';
import '@/ui/texts/uiTexts';

let areTextsLoaded = false;
const textsLoaded = whenTextsLoaded().then(() => (areTextsLoaded = true));

/** Loads for players who are signed in, and is built anew for each of them. */
const SignedInNavigator = createLazyScreen(NavigationRouteName.LoggedIn, () => import('./SignedInNavigator'));

const cacheNavigatorRef = (navigator: Navigator | null) =>
  DependencyContainer.get(ServiceTypes.Navigation).setNavigator(navigator);

/** Announces each new screen, not one that only gets other parameters, nor a player's area before its screens are there. */
function useRouteAnnouncements(): () => void {
  const shownKey = useRef('');
  return () => {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    const route = navigationService.navigator?.getCurrentRoute();
    if (!route || route.name === NavigationRouteName.LoggedIn || route.key === shownKey.current) return;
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
  return <PageBoundary name="App">{isReadable && <Page />}</PageBoundary>;
}
