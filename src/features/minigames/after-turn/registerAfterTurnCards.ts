/*
 * Registers the after-move cards of the minigames, one to play and one to fill the meter for each
 * entry of `kinds`, which makes four. The conditions are plain functions that ask the stores anew
 * at each call, while the card itself is imported when its loader runs.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { afterTurnCards, AfterTurnCellType, AfterTurnNavigationSource } from '@/features/after-turn';
import { MinigameEventType } from '../models/minigameNames';

const store = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);

/** A board to go on with, or a meter to fill for one: once in a while, and always over an event's own board. */
const kinds = [
  {
    eventType: MinigameEventType.WordHunt,
    playable: AfterTurnCellType.WordHuntPlayableMove,
    buythrough: AfterTurnCellType.WordHuntResourceBuythrough,
  },
  {
    eventType: MinigameEventType.MemoryMatch,
    playable: AfterTurnCellType.MemoryMatchPlayableMove,
    buythrough: AfterTurnCellType.MemoryMatchResourceBuythrough,
  },
] as const;

/**
 * A missing source counts as the ordinary game board, where the cooldown applies. The general
 * switches come first, and without an event for the HUD button the answer is false.
 */
function canOfferFill(eventType: MinigameEventType, source = AfterTurnNavigationSource.Gameboard): boolean {
  const { getAtuxBuythroughMinigameEvent, hudButtonMinigameEvent: first, isAtuxEnabled } = store();
  if (!DependencyContainer.get(ScreenStoreTypes.AfterTurn).isRNEnabled || !isAtuxEnabled || !first) return false;
  const { isBuythroughEnabled } = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  return isBuythroughEnabled(first) && getAtuxBuythroughMinigameEvent(eventType, source) !== undefined;
}

/** After a move in an ordinary game events are suggested, too. */
export function registerAfterTurnCards(): void {
  for (const { buythrough, eventType, playable } of kinds) {
    // Both cards share one module; comparing the type with `buythrough` tells it which form to
    // build.
    const load = (cellType: typeof buythrough | typeof playable) => async () => ({
      default: (await import('./minigameCard')).minigameCard(cellType, eventType, cellType === buythrough),
    });
    afterTurnCards.register({
      cellType: playable,
      canShow: () => store().isAtuxEnabled && store().getAtuxPlayableMinigameEvent(eventType) !== undefined,
      load: load(playable),
    });
    afterTurnCards.register({
      cellType: buythrough,
      // The source is passed on because the meter's rest depends on the place.
      canShow: source => canOfferFill(eventType, source),
      load: load(buythrough),
    });
  }
}
