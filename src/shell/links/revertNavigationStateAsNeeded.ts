import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';
import { nativeModule } from '@/core/native/nativeModule';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import type { INavigationService } from '../navigation/NavigationService';
import type { RNDeepLinkBridge } from './RNDeepLinkBridge';
import type { DeepLinkRoute } from './vocabulary/DeepLinkNavigationRoute';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from './vocabulary/DeepLinkScreen';
import { DeepLinkGamesListSection } from './vocabulary/deepLinkSections';

const { Gameboard, GameList } = NavigationRouteName;

/** Brings the player to a place from which every link looks the same: the games list, with nothing open over it. */
export async function revertNavigationStateAsNeeded(
  route: DeepLinkRoute,
  parameters: DeepLinkParameters,
): Promise<void> {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  if (route === Gameboard && navigationService.currentRoute === Gameboard) return;
  if (parameters.qv_screen === DeepLinkScreen.CommsScreen || parameters.qv_stay_on_current_screen) return;
  // A match between teams never takes the player away from a game.
  if (parameters.qv_screen === DeepLinkScreen.TvT && navigationService.isOnGameboard) return;
  if (!parameters.qv_disable_dismiss) {
    if (parameters.qv_games_list_section !== DeepLinkGamesListSection.RewardsDrawer) await closeRewardDrawer();
    await navigationService.dismissAllSecondaryScreensAndDialogs();
  }
  if (route === Gameboard && DeviceInfoService.usesTabletUI()) return;
  if (!isFineWhereTheyAre(navigationService, route, parameters)) {
    await navigationService.navigate({ routeName: GameList });
  }
  if (parameters.qv_dismiss_gameboard) await dismissGameBoard(navigationService);
}

async function closeRewardDrawer(): Promise<void> {
  const rewardDrawerStore = DependencyContainer.find(ScreenStoreTypes.RewardDrawer);
  const isClosed = () => (rewardDrawerStore?.drawerState ?? 'Closed') === 'Closed';
  if (isClosed()) return;
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(HudWithRewardDrawerEvent.CloseDrawer);
  await when(isClosed, { name: 'DeepLinkStore.rewardDrawerStateClosed' });
}

function isFineWhereTheyAre(
  navigationService: INavigationService,
  route: DeepLinkRoute,
  { qv_present_modal, qv_screen }: DeepLinkParameters,
): boolean {
  const { currentRoute, isOnGameboard } = navigationService;
  const isFromTabToTab =
    navigationService.isOnHomeScreen() && navigationService.isOnHomeScreen(route as NavigationRouteName);
  return (
    route === GameList ||
    isOnGameboard ||
    isFromTabToTab ||
    Boolean(qv_present_modal) ||
    currentRoute?.toLowerCase() === qv_screen
  );
}

async function dismissGameBoard(navigationService: INavigationService): Promise<void> {
  const deepLinkBridge = nativeModule<RNDeepLinkBridge>('RNDeepLinkBridge');
  if (!deepLinkBridge?.dismissGameBoard) return;
  await deepLinkBridge.dismissGameBoard();
  await when(() => !navigationService.isOnGameboard, { name: 'DeepLinkStore.currentNavigationRouteNotGameboard' });
}
