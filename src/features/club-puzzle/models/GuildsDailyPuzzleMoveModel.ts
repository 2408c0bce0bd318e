import { letterStates } from './letterStates';
import type { GuildsDailyPuzzleMoveLetterState } from './puzzleNames';
import type { MoveRecord } from './puzzleRecords';

/** One guess, or one use of a foresight. It never changes. */
export class GuildsDailyPuzzleMoveModel {
  /** In capitals. */
  readonly moveData: string;

  constructor(readonly record: MoveRecord) {
    this.moveData = record.data.toUpperCase();
  }

  get index() {
    return this.record.index;
  }
  get type() {
    return this.record.type;
  }

  letterState(winningWord: string): readonly GuildsDailyPuzzleMoveLetterState[] {
    return letterStates(this.moveData, winningWord);
  }
}
