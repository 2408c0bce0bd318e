import type { GenreDefinition } from './genres/GenreDefinition';
import { mapConfig } from './mapConfig';

type Stretch = Pick<GenreDefinition, 'maxLevel' | 'minLevel'>;

const { CELL_HEIGHT, GENRE_HEADER_HEIGHT, GENRE_TOTAL_HEIGHT } = mapConfig;

/** How far a book’s ledge lies below the upper edge of its part of the map. */
export const kLedge = 186;

/** The upper edge of a book’s part, below the first of its stretch’s books: the highest level comes first. */
export const bookTop = (level: number, { maxLevel }: Stretch): number => (maxLevel - level) * CELL_HEIGHT;

/** A little below the middle of the screen, so that the player sees more of what is ahead. */
const kPlaceOnScreen = 0.56;

/**
 * The list’s offset at which a level’s book is in view. The highest stretch comes first. A level without a book has that
 * of the last one.
 */
export function offsetOfLevel(level: number, genres: readonly Stretch[], screenHeight: number): number {
  const last = genres[0]?.maxLevel ?? 0;
  const shown = Math.min(Math.max(level, 1), last);
  const index = genres.findIndex(({ maxLevel, minLevel }) => minLevel <= shown && shown <= maxLevel);
  if (index < 0) return 0;
  const middle = index * GENRE_TOTAL_HEIGHT + GENRE_HEADER_HEIGHT + bookTop(shown, genres[index]!) + CELL_HEIGHT / 2;
  const end = genres.length * GENRE_TOTAL_HEIGHT - screenHeight;
  return Math.round(Math.min(Math.max(middle - screenHeight * kPlaceOnScreen, 0), Math.max(end, 0)));
}
