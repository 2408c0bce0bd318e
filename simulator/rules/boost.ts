import { isBlank } from './letters';
import type { LaidTile, Position, Seat } from './replay';

/** What a row of wins brings in the next game. Stands in the game's data. */
export type StreakBonus = {
  /** More for each of these tiles. */
  readonly points: number;
  readonly tiles: number;
};

export type Boost = { readonly seat: Seat; readonly points: number; readonly tiles: readonly string[] };

/** Who began the game has it. Of two equal tiles nobody could tell which one counts more: only single ones do. */
export function boostIn(racks: Position['racks'], bonus: StreakBonus | undefined): Boost | undefined {
  const [rack] = racks;
  if (!bonus) return undefined;
  const single = rack.filter(tile => !isBlank(tile) && rack.indexOf(tile) === rack.lastIndexOf(tile));
  return { seat: 0, points: bonus.points, tiles: single.slice(0, bonus.tiles) };
}

/** What the laid tiles count beyond their letters. */
export const boostOf = (
  { boost, turn }: Partial<Pick<Position, 'boost' | 'turn'>>,
  laid: readonly LaidTile[],
): number =>
  boost && boost.seat === turn ? boost.points * laid.filter(({ tile }) => boost.tiles.includes(tile)).length : 0;
