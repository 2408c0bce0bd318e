import type { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { minigameSizes } from '../stores/sizeConstants';

const kMostWords = 3;
const kMostLetters = 17;

/** Words side by side, in their order. A long one stands alone. */
export function foundWordRows(words: readonly string[]): readonly (readonly string[])[] {
  const rows: string[][] = [];
  let letters = 0;
  for (const word of words) {
    const row = rows.at(-1);
    if (row && row.length < kMostWords && letters + word.length <= kMostLetters) {
      row.push(word);
      letters += word.length;
    } else {
      rows.push([word]);
      letters = word.length;
    }
  }
  return rows;
}

export const kWordGap = 16;
export const kWordsSide = 12;
/** Rows with few letters have room for larger ones. */
const kLargest = 1.2;

/** The width of a letter's place with which the longest row fits. */
export function letterSizeOf({ words }: Pick<MinigameEventsGameModel, 'words'>, width: number): number {
  const largest = minigameSizes().foundWordsTileSize * kLargest;
  const sizes = foundWordRows(Object.keys(words)).map(row => {
    const letters = row.reduce((sum, { length }) => sum + length, 0);
    return (width - 2 * kWordsSide - kWordGap * (row.length - 1)) / letters - kLetterGap;
  });
  return Math.floor(Math.min(largest, ...sizes));
}
export const kLetterGap = 2;
export const kRowGap = 7;
/** The height of a letter's place, as a share of its width. */
export const kLetterHeight = 1.1;

/** What the list takes of the screen. */
export const foundWordsHeight = (game: Pick<MinigameEventsGameModel, 'words'>, width: number): number =>
  foundWordRows(Object.keys(game.words)).length * (letterSizeOf(game, width) * kLetterHeight + kRowGap);
