import { when } from 'mobx';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { nativeModule } from '@/core/native/nativeModule';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { routesBelow } from '../navigation/registerRoutes';
import { ConditionalDeepLinkHandler } from './ConditionalDeepLinkHandler';
import { DeepLinkTaxonomy } from './DeepLinkTaxonomy';
import { executeDeepLink } from './executeDeepLink';
import { getActionRoute } from './getActionRoute';
import { isFeatureMissing, showMissingFeature } from './missingFeature';
import { handleParametersNatively } from './nativeLinks';
import { revertNavigationStateAsNeeded } from './revertNavigationStateAsNeeded';
import type { RNGameListBridge } from './RNGameListBridge';
import { DeepLinkNavigationRoute, type DeepLinkRoute } from './vocabulary/DeepLinkNavigationRoute';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from './vocabulary/DeepLinkScreen';

const { Conditional, Invalid } = DeepLinkNavigationRoute;

/** Takes the player where a link leads, as soon as there is one. Answers whether anybody could follow the link. */
export async function followLink(parameters: DeepLinkParameters): Promise<boolean> {
  const route = getActionRoute(parameters);
  if (route === Invalid) return false;
  if (route !== Conditional || isFeatureMissing(route, parameters)) {
    return processDeepLink(parameters, parameters, route);
  }
  const resolved = (await ConditionalDeepLinkHandler.processConditionalRoute(parameters)) ?? parameters;
  return processDeepLink(parameters, resolved, getActionRoute(resolved));
}

/** `original` is the link as it came, `parameters` what it means for this player. */
async function processDeepLink(
  original: DeepLinkParameters,
  parameters: DeepLinkParameters,
  route: DeepLinkRoute,
): Promise<boolean> {
  await whenPlayerIsReady(original);
  await whenPlayersScreensAreThere();
  if (isFeatureMissing(route, parameters)) {
    showMissingFeature();
    return true;
  }
  if (isNative(route)) {
    const isForAnyGame = original.qv_screen === DeepLinkScreen.GameboardOrCreateGame;
    handleParametersNatively(isForAnyGame ? parameters : original);
    return true;
  }
  await revertNavigationStateAsNeeded(route, parameters);
  if (await executeDeepLink(route, parameters)) trackDeepLink(original);
  else handleParametersNatively(original);
  return true;
}

async function whenPlayerIsReady(parameters: DeepLinkParameters): Promise<void> {
  if (parameters.qv_user_authentication_not_required) {
    const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
    await loginStore.loginStateLoaded;
    await when(() => loginStore.isLoggedInToHubix);
  } else {
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    await DependencyContainer.get(DomainStoreTypes.User).whenLoggedInUser;
  }
  if (parameters.qv_wait_for_optimizations) {
    await DependencyContainer.get(DomainStoreTypes.Optimization).whenInitializedFromDisk;
  }
  const forcedUpdate = DependencyContainer.find(ScreenStoreTypes.ForceUpdate);
  await when(() => !forcedUpdate?.isBlockedForForceUpdate);
}

/** They are drawn a moment after the sign-in. */
async function whenPlayersScreensAreThere(): Promise<void> {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const { NotLoggedIn, Splash } = NavigationRouteName;
  const others: readonly unknown[] = [undefined, Splash, ...Object.keys(routesBelow(NotLoggedIn))];
  await when(() => navigationService.isNavigatorAvailable && !others.includes(navigationService.currentRoute));
}

/** Games open in the native list. Where there is none, the native part follows the link by itself. */
const isNative = (route: DeepLinkRoute): boolean =>
  route === NavigationRouteName.Gameboard && !nativeModule<RNGameListBridge>('RNGameListBridge')?.showGame;

function trackDeepLink(parameters: DeepLinkParameters): void {
  new DeepLinkTaxonomy(DependencyContainer.get(DomainStoreTypes.Analytics)).trackDeepLink(parameters);
  DependencyContainer.find(DomainStoreTypes.InstallTracker)?.trackDeepLink(parameters);
}
