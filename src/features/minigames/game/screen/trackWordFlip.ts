import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import type { MinigameBoardTile } from '../board/MinigameBoardTile';
import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';

/** Counts a press on a tile of a word hunt, also where no flip was left for it. */
export function trackWordFlip(
  board: MinigameEventsGameModel,
  { eventIdAndStageForTaxonomy, resourceAmount }: MinigameEvent,
  tile: MinigameBoardTile,
  isWithoutResource: boolean,
): void {
  MinigameEventsTaxonomy.trackTileFlipWordFlip(
    board,
    tile,
    isWithoutResource,
    board.boardWidth,
    board.boardHeight,
    board.currentFuseLength,
    board.totalWordsFound,
    board.tileTotals.foundLetters,
    resourceAmount,
    eventIdAndStageForTaxonomy,
  );
}
