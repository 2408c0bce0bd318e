import { observableRef, runInAction } from 'mobx';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { nativeModule } from '@/core/native/nativeModule';
import { LocaleCode } from '@/core/text/LocaleCode';
import { GuildsDailyPuzzleBonusTile, GuildsDailyPuzzleBonusWordTile } from '../models/puzzleNames';
import type { GuildsDailyPuzzleStore } from './GuildsDailyPuzzleStore';

const letterFactors = { [GuildsDailyPuzzleBonusTile.DL]: 2, [GuildsDailyPuzzleBonusTile.TL]: 3, None: 1 } as const;
const wordFactors = {
  [GuildsDailyPuzzleBonusWordTile.DW]: 2,
  [GuildsDailyPuzzleBonusWordTile.TW]: 3,
  None: 1,
} as const;

/** What letters and words are worth. Rows are counted from 0. Observable. */
export class PuzzleScores {
  /** The same for all players: words here are English, whatever language the player speaks. */
  @observableRef private accessor letterScoreMap: ReadonlyMap<string, number> = new Map();

  constructor(private readonly store: GuildsDailyPuzzleStore) {}

  /** Fails where the board does not tell: then the next call asks again. */
  readonly generateLetterScoreMap = async (): Promise<void> => {
    if (this.letterScoreMap.size > 0) return;
    const board = nativeModule<RNGameboardBridge>('RNGameboardBridge');
    if (!board?.getLetterScoresAsString) throw new Error('There is no board to ask');
    const scores = JSON.parse(await board.getLetterScoresAsString(LocaleCode.EN)) as Readonly<Record<string, number>>;
    runInAction(() => (this.letterScoreMap = new Map(Object.entries(scores))));
  };

  readonly getScoreForLetter = (letter: string): number => this.letterScoreMap.get(letter.toUpperCase()) ?? 0;

  readonly getScoreForWordOnRowWithoutBonus = (word: string, row: number): number => {
    const tiles = this.store.board?.bonus_letter_tiles[row];
    return Array.from(word).reduce(
      (sum, letter, place) => sum + this.getScoreForLetter(letter) * letterFactors[tiles?.[place] ?? 'None'],
      0,
    );
  };
  readonly getScoreForWordOnRow = (word: string, row: number): number =>
    this.getScoreForWordOnRowWithoutBonus(word, row) * wordFactors[this.store.board?.bonus_word_tiles[row] ?? 'None'];

  /** Each passed threshold costs one, and every win brings at least one. */
  readonly getStarsEarnedForRow = (row: number): number => {
    const thresholds = this.store.board?.star_guess_thresholds ?? [];
    return Math.max(1, thresholds.length + 1 - thresholds.filter(last => row > last).length);
  };
}
