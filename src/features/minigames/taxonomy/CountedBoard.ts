/*
 * Describes the few facts that the counts in boardCounts read from a board and its tiles. These
 * are types only, so any object with matching fields will do. Optional fields can be absent, and
 * the counts then leave a slot empty or use a default.
 */
import type { MinigameEventType } from '../models/minigameNames';

/** What analytics read of a minigame's board. */
export interface CountedBoard {
  readonly id?: string;
  readonly version?: string;
  readonly eventType: MinigameEventType;
  readonly boardWidth: number;
  readonly boardHeight: number;
  readonly config?: {
    readonly id?: string | number;
    readonly number_of_words?: number;
    readonly turns_config?: { readonly target_turn_count?: number; readonly extra_turns_count?: number };
  };
  readonly moves?: readonly unknown[];
  readonly numberOfPendingMoves?: number;
  readonly damage?: number;
  readonly fuseLength?: number | undefined;
  readonly totalWordsFound?: number;
  readonly memoryMatchPairsLeftToFind?: number;
  readonly memoryMatchRemainingFlips?: number;
  readonly tileTotals?: {
    readonly foundLetters: number;
    readonly foundSparks: number;
    readonly totalLetters: number;
    readonly totalSparks: number;
  };
}

/** And of one of its tiles. */
export interface CountedTile {
  /**
   * Counted from 0 along each row; boardCounts turns it into row and column with the board's
   * width.
   */
  readonly index: number;
  readonly letter?: string | undefined;
  readonly sparkType?: boolean | undefined;
}
