import { GameUIState } from '@/core/bridge/GameUIState';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useDismissWhen } from '@/ui/dialog/gameboard/useDismissWhen';

/** Closes a question about the game on the board, without an answer, once that game is over. */
export function useDismissAtEnd(): void {
  const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  // Matches are none of the player's games: only the board knows of their end.
  useDismissWhen(() => board.attachedGame?.isGameOver === true || board.gameUIState?.gameState === GameUIState.EOG);
}
