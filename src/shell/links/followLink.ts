import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { isAnswerDue } from '@/ui/popups/openQuestion';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { ConditionalDeepLinkHandler } from './ConditionalDeepLinkHandler';
import { DeepLinkTaxonomy } from './DeepLinkTaxonomy';
import { executeDeepLink } from './executeDeepLink';
import { getActionRoute } from './getActionRoute';
import { isFeatureMissing, showMissingFeature } from './missingFeature';
import { handleParametersNatively } from './nativeLinks';
import { revertNavigationStateAsNeeded } from './revertNavigationStateAsNeeded';
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { DeepLinkNavigationRoute, type DeepLinkRoute } from './vocabulary/DeepLinkNavigationRoute';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from './vocabulary/DeepLinkScreen';

const { Conditional, Invalid } = DeepLinkNavigationRoute;

let linksReceived = 0;

/** Takes the player where a link leads, as soon as one is signed in. Answers whether the app could follow the link. */
export async function followLink(originalParameters: DeepLinkParameters): Promise<boolean> {
  const originalRoute = getActionRoute(originalParameters);
  if (originalRoute === Invalid) {
    const message = 'Initial route in handleParameters is undefined';
    DependencyContainer.get(ServiceTypes.Logging).warn('DeepLinkStore', message);
    return false;
  }
  const order = (linksReceived += 1);
  // Before a sign-in this stands for the next player.
  const isSamePlayer = samePlayer();
  await whenPlayerIsReady(originalParameters);
  await whenPlayersScreensAreThere();
  const [route, parametersToExecute] = await resolveConditions(originalRoute, originalParameters);
  if (!isSamePlayer()) return true;
  if (isFeatureMissing(route, parametersToExecute)) {
    showMissingFeature();
    return true;
  }
  if (isNative(route)) {
    const isForAnyGame = originalParameters.qv_screen === DeepLinkScreen.GameboardOrCreateGame;
    handleParametersNatively(isForAnyGame ? parametersToExecute : originalParameters);
    return true;
  }
  await revertNavigationStateAsNeeded(route, parametersToExecute);
  if (await executeDeepLink(route, parametersToExecute, order)) trackDeepLink(originalParameters);
  else handleParametersNatively(originalParameters);
  return true;
}

/**
 * What the link means for this player. Before they are ready their games would be those of the last launch, or none.
 */
async function resolveConditions(
  route: DeepLinkRoute,
  parameters: DeepLinkParameters,
): Promise<[DeepLinkRoute, DeepLinkParameters]> {
  if (route !== Conditional || isFeatureMissing(route, parameters)) return [route, parameters];
  const resolved = await ConditionalDeepLinkHandler.processConditionalRoute(parameters);
  return resolved ? [getActionRoute(resolved), resolved] : [route, parameters];
}

async function whenPlayerIsReady(parameters: DeepLinkParameters): Promise<void> {
  await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
  if (parameters.qv_user_authentication_not_required) {
    const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
    await loginStore.loginStateLoaded;
    await when(() => loginStore.isLoggedInToHubix);
  } else {
    await DependencyContainer.get(DomainStoreTypes.User).whenLoggedInUser;
  }
  if (parameters.qv_wait_for_optimizations) {
    await DependencyContainer.get(DomainStoreTypes.Optimization).whenInitializedFromDisk;
  }
  const forcedUpdate = DependencyContainer.find(ScreenStoreTypes.ForceUpdate);
  await when(() => !forcedUpdate?.isBlockedForForceUpdate && !isAnswerDue());
}

/** The signed-in player's screens are drawn a moment after the sign-in. */
const whenPlayersScreensAreThere = (): Promise<void> => {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  return when(() => navigationService.isNavigatorAvailable && navigationService.areScreensMounted);
};

/** Games open in the native list. Where there is none, the native part follows the link by itself. */
const isNative = (route: DeepLinkRoute): boolean =>
  route === NavigationRouteName.Gameboard && !nativeModule<RNGameListBridge>('RNGameListBridge')?.showGame;

function trackDeepLink(parameters: DeepLinkParameters): void {
  DeepLinkTaxonomy.trackDeepLink(parameters);
  DependencyContainer.find(DomainStoreTypes.InstallTracker)?.trackDeepLink(parameters);
}
