import { computed, observableRef, runInAction } from 'mobx';
import type { BoardRecord } from './puzzleRecords';

/** The rows of a puzzle, and the word that belongs there. */
export class GuildsDailyPuzzleBoardModel {
  @observableRef private accessor record: BoardRecord;

  constructor(record: BoardRecord) {
    this.record = record;
  }

  update(record: BoardRecord): void {
    runInAction(() => (this.record = record));
  }

  toRecord(): BoardRecord {
    return this.record;
  }

  get letters() {
    return this.record.letters;
  }
  get guesses() {
    return this.record.guesses;
  }
  get bonus_letter_tiles() {
    return this.record.bonus_letter_tiles;
  }
  get bonus_word_tiles() {
    return this.record.bonus_word_tiles;
  }
  get star_guess_thresholds() {
    return this.record.star_guess_thresholds;
  }
  /** In capitals, as all words here. */
  @computed get winningWord(): string {
    return this.record.winning_word.toUpperCase();
  }
}
