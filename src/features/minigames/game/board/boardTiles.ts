import type { BoardFields, MinigameMove } from './boardDocument';
import { MinigameBoardTile } from './MinigameBoardTile';

/** By the tile's index. */
export type LetterTiles = Readonly<Record<number, string>>;

interface Grid {
  readonly size: number;
  readonly letterTiles: LetterTiles;
  readonly moves: readonly MinigameMove[];
}

/** A tile in two words has the letter of the first. */
export function lettersOf(words: BoardFields['words']): LetterTiles {
  const letters: Record<number, string> = {};
  for (const [word, tiles] of Object.entries(words)) {
    for (const [place, index] of tiles.entries()) letters[index] ||= word.charAt(place);
  }
  return letters;
}

export interface WordAssociation {
  /** The tile's place within the word. */
  readonly letterWordIndex: number;
  readonly word: string;
}

/** By tile, every word that goes through it. */
export function associationsOf(words: BoardFields['words']): ReadonlyMap<number, readonly WordAssociation[]> {
  const all = new Map<number, WordAssociation[]>();
  for (const [word, tiles] of Object.entries(words)) {
    for (const [letterWordIndex, index] of tiles.entries()) {
      all.set(index, [...(all.get(index) ?? []), { letterWordIndex, word }]);
    }
  }
  return all;
}

const everyTile = (size: number, make: (index: number) => MinigameBoardTile): readonly MinigameBoardTile[] =>
  Array.from({ length: size }, (_, index) => make(index));

/** Whatever was turned over stays so. */
export function wordHuntTiles({ letterTiles, moves, size }: Grid, isSpark: (index: number) => boolean) {
  const flipped = new Set(moves.map(({ p }) => p));
  return everyTile(
    size,
    index => new MinigameBoardTile(index, letterTiles[index] || undefined, flipped.has(index), isSpark(index)),
  );
}

/** Plays all moves once more: pairs stay, two tiles that differ are face down again, one may wait for its partner. */
export function memoryMatchTiles({ letterTiles, moves, size }: Grid) {
  const flipped = new Set<number>();
  let waiting = -1;
  for (const { p } of moves) {
    const letter = letterTiles[p];
    flipped.add(p);
    if (!letter || p === waiting) continue;
    if (waiting < 0) {
      waiting = p;
      continue;
    }
    if (letterTiles[waiting] !== letter) {
      flipped.delete(p);
      flipped.delete(waiting);
    }
    waiting = -1;
  }
  const board = everyTile(
    size,
    index => new MinigameBoardTile(index, letterTiles[index] || undefined, flipped.has(index)),
  );
  return { board, waiting };
}
