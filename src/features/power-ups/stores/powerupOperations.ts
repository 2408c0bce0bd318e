import {
  HeatMapGameboardAction as HeatMap,
  PowerupGameboardAction as Powerup,
  type PromptData,
  SwapPlusGameboardAction as SwapPlus,
  type SwapPlusStats,
  type UseData,
  VisionGameboardAction as Vision,
} from '@/core/bridge/PowerupGameboardRequest';
import { SwapPlusTaxonomy } from '../SwapPlusTaxonomy';
import type { MoveStats } from '../MovePowerUpTaxonomy';
import type { MovePowerUpStore } from './MovePowerUpStore';
import type { MovePowerUpUIStore } from './MovePowerUpUIStore';
import type { SwapPlusStore } from './SwapPlusStore';
import type { SwapPlusUIStore } from './SwapPlusUIStore';

/** What it answers goes to the board, which hears an empty text where nothing comes back. */
export type Operation = (data: never) => unknown;
export type Operations = Readonly<Record<string, Operation>>;

/** What is asked of every power-up. */
export const movePowerUpUse = (store: MovePowerUpStore, uiStore: MovePowerUpUIStore<object>): Operations => ({
  [Powerup.Use]: (data?: UseData) => uiStore.use(data),
  [Powerup.IncrementFtueSurfaceCount]: () => store.incrementFtueSurfaceCount(),
});

/** The board also reports how often it explains swap plus. No limit depends on that. */
export const swapPlusUse = (uiStore: SwapPlusUIStore): Operations => ({
  [Powerup.Use]: () => uiStore.getAutopromptResponse(),
  [Powerup.IncrementFtueSurfaceCount]: () => undefined,
});

/** Heat map and word finder are asked for the same, and each for a reset under a name of its own. */
const shared = (store: MovePowerUpStore, uiStore: MovePowerUpUIStore<object>): Operations => ({
  [HeatMap.IncrementMovesSinceLastAutoPrompt]: () => store.incrementMovesPlayedSinceLastAutoPrompt(),
  [HeatMap.ResetVisibility]: () => store.resetVisibility(),
  [HeatMap.SendStats]: (stats?: MoveStats) => store.setStats(stats),
  [HeatMap.ShowAutoPrompt]: (data: PromptData) => uiStore.showAutoPromptTooltip(data),
});

export const heatMapOperations = (...[store, uiStore]: Parameters<typeof shared>): Operations => ({
  ...shared(store, uiStore),
  [HeatMap.ResetForDailyChallenge]: () => void store.resetActivation(),
  [HeatMap.TrackMoveMade]: (move?: { readonly isHeatMapPlusMove: boolean }) =>
    move && store.trackMoveMade(move.isHeatMapPlusMove),
});

export const visionOperations = (...[store, uiStore]: Parameters<typeof shared>): Operations => ({
  ...shared(store, uiStore),
  [Vision.ResetVision]: () => void store.resetActivation(),
  [Vision.TrackMoveMade]: (move?: { readonly isVisionPlusMove: boolean }) =>
    move && store.trackMoveMade(move.isVisionPlusMove),
});

export const swapPlusOperations = (store: SwapPlusStore, uiStore: SwapPlusUIStore): Operations => ({
  [SwapPlus.AttemptSupercharge]: () => uiStore.attemptSupercharge(),
  [SwapPlus.IncrementMovesSinceLastAutoPrompt]: () => store.incrementMovesPlayedSinceLastAutoPrompt(),
  [SwapPlus.SendStats]: (stats?: SwapPlusStats) => store.trackSwapPlusSuperchargePurchased(stats),
  [SwapPlus.ShowAutoPrompt]: (data: PromptData) => uiStore.showAutoPromptTooltip(data),
  [SwapPlus.TrackDialogDismiss]: SwapPlusTaxonomy.trackSwapPlusSuperchargeDialogDismiss,
  [SwapPlus.TrackDialogUpgrade]: SwapPlusTaxonomy.trackSwapPlusSuperchargeDialogUpgrade,
  [SwapPlus.TrackDialogView]: SwapPlusTaxonomy.trackSwapPlusSuperchargeDialogView,
});
