import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { unsentWork } from '@/net/login/unsentWork';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { registerOwnDialogs } from './dialogs/registerOwnDialogs';
import { experimentDefaults } from './experimentDefaults';
import { GameboardGameModel } from './models/GameboardGameModel';
import { GameboardLayoutConfig } from './models/GameboardLayoutConfig';
import { registerGlobalModels } from './models/global/registerGlobalModels';
import { GameboardAssetService } from './services/GameboardAssetService';
import { MoveService } from './services/MoveService';
import { GameboardActiveStackCache } from './stores/GameboardActiveStackCache';
import { GameboardDialogStore } from './stores/GameboardDialogStore';
import { GameboardGlobalCache } from './stores/GameboardGlobalCache';
import { GameboardStore } from './stores/GameboardStore';
import { MoveCreationStore } from './stores/MoveCreationStore';
import { registerTips } from './tips/registerTips';
import { registerTour } from './tour/registerTour';

export * from './slots';
export { GameboardNotificationDialogType } from './dialogs/GameboardNotificationDialogType';
export { RNDialogName } from './dialogs/RNDialogName';
export { createEquippableTilesetData, hasOwnTiles } from './models/GameboardCustomTilesUtils';
export { GameboardGameSerializer } from './models/GameboardGameSerializer';
export {
  type GameboardComponentPositions,
  GameboardComponentKeys,
  useGameboardComponentPosition,
} from './screens/useGameboardComponentPosition';
export { CustomTileRarity, kDefaultTileset, kDefaultTilesetId, type Tileset } from './models/tilesets';
export { isOwnClassicTurn, isReminderDue, toolsToCome } from './tips/boardTips';
export type { GameboardUIState, IGameboardStore } from './stores/GameboardStore';

/** The script's side of the native board. */
export function registerBoard(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.Move, MoveService)
    .bind(ServiceTypes.AssetService, GameboardAssetService)
    .bind(DomainStoreTypes.MoveCreation, MoveCreationStore)
    .bind(ScreenStoreTypes.Gameboard, GameboardStore)
    .bind(ScreenStoreTypes.GameboardDialogs, GameboardDialogStore)
    .bind(UtilTypes.GameboardGameModel, GameboardGameModel)
    .bind(UtilTypes.GameboardLayoutConfig, GameboardLayoutConfig)
    .bind(UtilTypes.GameboardActiveStackCache, GameboardActiveStackCache)
    .bind(UtilTypes.GameboardGlobalCache, GameboardGlobalCache);
  unsentWork.register({
    isThere: () => DependencyContainer.get(DomainStoreTypes.MoveCreation).isMoveWaiting,
    send: () => DependencyContainer.get(DomainStoreTypes.MoveCreation).sendWaitingMoves(),
  });
  registerGlobalModels();
  debugSections.register(() => import('./debug'));
  registerOwnDialogs();
  registerTour();
  registerTips();
  routes.register(NavigationRouteName.LoggedIn, {
    // Tiles are dragged there: no gesture may close the screen.
    [NavigationRouteName.Gameboard]: {
      load: () => import('./screens/GameboardScreen'),
      isPreloaded: true,
      options: {
        headerShown: false,
        gestureEnabled: false,
        cardStyle: { backgroundColor: SkuUtils.getColours().deep },
      },
    },
    [NavigationRouteName.TabletGameboard]: { load: () => import('./screens/TabletGameboardScreen') },
  });
}
