import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { gameMoveFilter } from '@/shell/notifications/push-opt-in/gameMoves';
import { pvpMoveCount } from '@/ui/popups/first-use/pvpMoves';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import './texts/gameTexts';
import { MoveUtils } from './models/MoveUtils';
import { GameService } from './services/GameService';
import { bindFinishedGames } from './stores/FinishedGames';
import { GamePollingStore } from './stores/GamePollingStore';
import { GameStore } from './stores/GameStore';
import { NudgeStore } from './stores/NudgeStore';

export { askForKindOfGame } from './create/askForKindOfGame';
export type { CreateGameFlowOptions } from './create/CreateGameFlowOptions';
export { CreateGameTaxonomy } from './CreateGameTaxonomy';
export { FabTaxonomy } from './FabTaxonomy';
export * from './slots';
export * from './models/gameFetches';
export { GameDataFate } from './models/GameDataFate';
export { GameDataModel, type GameRule } from './models/GameDataModel';
export { GameFlavor } from './models/GameFlavor';
export type { GameRecord } from './models/GameFields';
export { GameModel } from './models/GameModel';
export { GameUtils } from './models/GameUtils';
export { MoveModel, type MoveRecord } from './models/MoveModel';
export * from './models/moveTypes';
export { MoveUtils, type StoredMove } from './models/MoveUtils';
export type { CreateGameParams, GamesResponse, GameService } from './services/GameService';
export { GamePollingFrequency, type GamePollingStore } from './stores/GamePollingStore';
export { SmartMatchCell } from './SmartMatchCell';
export type { GameStore } from './stores/GameStore';
export type { NudgeStore } from './stores/NudgeStore';

/** The player's games and moves, in step with the server and the native list. */
export function registerGames(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.Game, GameService)
    .bind(DomainStoreTypes.Game, GameStore)
    .bind(DomainStoreTypes.GamePolling, GamePollingStore)
    .bind(DomainStoreTypes.Nudge, NudgeStore);
  bindFinishedGames();
  debugSections.register(() => import('./debug'));
  pvpMoveCount.register(() => DependencyContainer.get(DomainStoreTypes.Game).numLifetimePvpMovesMadeByLocalPlayer);
  gameMoveFilter.register(MoveUtils.filterGameMoveCreateEvent);
}
