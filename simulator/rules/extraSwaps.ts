import { kBlank, lettersOf, type Language } from './letters';
import type { PlayedGame, Position, Seat } from './replay';

/** Tiles that a player has changed without losing the turn. Stands in the game's data. */
export type ExtraSwap = {
  readonly move_index: number;
  readonly tiles: string;
  /** The new tiles go well together. */
  readonly is_supercharged?: boolean | undefined;
};

/** The number of tiles among which a supercharged swap chooses. */
const kChoice = 14;
/** No move draws more. */
const kDrawn = 7;

/** The player's turn with all the tiles that were changed in it. */
export const withExtraSwaps = (position: Position, { game_data }: PlayedGame): Position =>
  (game_data?.extra_swaps ?? [])
    .filter(({ move_index }) => move_index === position.moveCount)
    .reduce(swapped, position);

/** One of them. Takes from the end of the bag, so that the next draw is the same on a device that does not know of it yet. */
export function swapped(position: Position, { tiles, is_supercharged }: ExtraSwap): Position {
  const { bag, racks, turn, language } = position;
  const given = tiles.split('');
  const rack = without(racks[turn], given);
  const choice = bag.slice(-(is_supercharged ? Math.max(kChoice, given.length) : given.length));
  const drawn = is_supercharged ? friendliest(choice, given.length, rack, language) : choice;
  const rest = [...bag.slice(0, bag.length - choice.length), ...without(choice, drawn)];
  // In the middle, or the next swap would bring them back.
  const place = Math.max(kDrawn, Math.floor(rest.length / 2));
  return { ...position, bag: rest.toSpliced(place, 0, ...given), racks: withRack(racks, turn, [...rack, ...drawn]) };
}

export const withRack = (racks: Position['racks'], seat: Seat, rack: readonly string[]): Position['racks'] =>
  seat === 0 ? [rack, racks[1]] : [racks[0], rack];

function without(tiles: readonly string[], taken: readonly string[]): string[] {
  const rest = [...tiles];
  for (const tile of taken) {
    const place = rest.indexOf(tile);
    if (place >= 0) rest.splice(place, 1);
  }
  return rest;
}

/** Blanks first, then letters that many words have and the rack lacks. */
function friendliest(choice: readonly string[], count: number, rack: readonly string[], language: Language): string[] {
  const drawn: string[] = [];
  const worthOf = (tile: string) => {
    if (tile === kBlank) return Number.POSITIVE_INFINITY;
    const doubles = [...rack, ...drawn].filter(other => other === tile).length;
    return (lettersOf(language)[tile]?.count ?? 0) / (1 + 2 * doubles);
  };
  for (const left = [...choice]; drawn.length < count && left.length > 0;) {
    const best = left.reduce((one, other) => (worthOf(other) > worthOf(one) ? other : one));
    left.splice(left.indexOf(best), 1);
    drawn.push(best);
  }
  return drawn;
}
