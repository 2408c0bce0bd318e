import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useDismissWhen } from '@/ui/dialog/gameboard/useDismissWhen';

/** Closes a step about the player's own move once they have made one, also without a word. */
export function useDismissAfterTurn(): void {
  const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  useDismissWhen(() => board.attachedGame?.isLocalPlayersTurn === false);
}
