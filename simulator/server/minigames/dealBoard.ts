import { randomNumbers, shuffled } from '../../rules/bag';
import { friendlyWordsOf } from '../../rules/words/wordsOf';
import { tileSetIds } from '../tileSets';

/** What lies on a board. Tiles are counted row by row. */
export interface Layout {
  readonly width: number;
  readonly height: number;
  /** The tiles of each word; the key of a pair is its letter, twice. */
  readonly words: Readonly<Record<string, readonly number[]>>;
  readonly sparks: readonly number[];
  /** Hearts or turns. */
  readonly fuse: number;
  /** By a pair's letter, its tile style. */
  readonly styles?: Readonly<Record<string, string>>;
}

/** Everybody's first board of the third stage: most of what players are shown of boards comes from it. */
const reef: Layout = {
  width: 7,
  height: 8,
  words: {
    REEF: [8, 9, 10, 11],
    PEARL: [19, 26, 33, 40, 47],
    CRAB: [0, 7, 14, 21],
    CORAL: [28, 29, 30, 31, 32],
    WAVE: [52, 53, 54, 55],
  },
  sparks: [16, 38, 4, 24, 50],
  fuse: 5,
};

/** The words of each board, by their length, and how many tiles it has in a row. */
const hunts = [
  { side: 5, lengths: [3, 4, 4], sparks: 3 },
  { side: 6, lengths: [4, 4, 5, 5], sparks: 4 },
  { side: 7, lengths: [4, 4, 4, 5, 5], sparks: 5 },
  { side: 8, lengths: [4, 4, 5, 5, 6, 6], sparks: 8 },
  { side: 10, lengths: [4, 4, 5, 5, 6, 6, 7], sparks: 12 },
] as const;
const kReefStage = 2;
const kHearts = 5;

/** Its dark wood can hardly be told from a tile with nothing on it. */
const kLikeEmpty = 'tileset_walnut';

const directions = [
  [1, 0],
  [0, 1],
  [1, 1],
] as const;

/** Puts a word where it fits; two may cross in a letter that they share. */
function place(word: string, side: number, taken: Map<number, string>, random: () => number): readonly number[] {
  for (;;) {
    const [right, down] = directions[Math.floor(random() * directions.length)]!;
    const free = (step: number) => Math.floor(random() * (side - step * (word.length - 1)));
    const [column, row] = [free(right), free(down)];
    const tiles = word.split('').map((_, index) => (row + down * index) * side + column + right * index);
    if (!tiles.every((tile, index) => (taken.get(tile) ?? word[index]) === word[index])) continue;
    // A word within another could not be told from it.
    if (tiles.every(tile => taken.has(tile))) continue;
    for (const [index, tile] of tiles.entries()) taken.set(tile, word[index]!);
    return tiles;
  }
}

export async function dealHunt(stage: number, seed: number, isFirst: boolean): Promise<Layout> {
  if (stage === kReefStage && isFirst) return reef;
  const { lengths, side, sparks } = hunts[stage]!;
  const random = randomNumbers(seed);
  const all = shuffled([...(await friendlyWordsOf('en'))], random);
  const taken = new Map<number, string>();
  const words: Record<string, readonly number[]> = {};
  // The long ones first, while there is room.
  for (const length of lengths.toReversed()) {
    const word = all.find(each => each.length === length && !(each in words))!;
    words[word] = place(word, side, taken, random);
  }
  const blank = Array.from({ length: side * side }, (_, tile) => tile).filter(tile => !taken.has(tile));
  return { width: side, height: side, words, sparks: shuffled(blank, random).slice(0, sparks), fuse: kHearts };
}

const kLastStage = 4;

export function dealPairs(stage: number, seed: number): Layout {
  const random = randomNumbers(seed);
  const [width, height] = stage === kLastStage ? [10, 10] : [6, 7];
  const count = stage === kLastStage ? 14 : 5 + stage;
  const tiles = shuffled(
    Array.from({ length: width * height }, (_, tile) => tile),
    random,
  );
  const letters = Array.from({ length: count }, (_, index) => String.fromCharCode(65 + index));
  const sets = shuffled(
    tileSetIds.filter(id => id !== kLikeEmpty),
    random,
  );
  return {
    width,
    height,
    words: Object.fromEntries(letters.map((letter, index) => [letter + letter, tiles.slice(2 * index, 2 * index + 2)])),
    sparks: [],
    fuse: Math.round(0.9 * width * height),
    styles: Object.fromEntries(letters.map((letter, index) => [letter.toLowerCase(), sets[index]!])),
  };
}
