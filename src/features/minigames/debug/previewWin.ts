/*
 * Opens the win dialog for an event from its stored board, or does nothing if there is no board
 * even after a fetch.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { showWinDialog } from '../game/dialogs/boardDialogs';
import '../game/texts/minigameBoardTexts';
import type { MinigameEvent } from '../models/MinigameEvent';

/** What the player would see had they won the event's current board. */
export async function previewWin(minigameEvent: MinigameEvent): Promise<void> {
  const boards = DependencyContainer.get(DomainStoreTypes.MinigameEventsGame);
  const { challengeId } = minigameEvent;
  // The fetch's own result is not used. The board is read from the map afterwards, so the fetch
  // has to have put it there.
  if (!boards.minigameBoardData.has(challengeId)) await boards.fetchBoardForMinigameEventId(challengeId);
  const game = boards.minigameBoardData.get(challengeId);
  if (game) showWinDialog({ game, minigameEvent, stageComplete: game.stage });
}
