import { isBlank } from './letters';
import type { LaidTile, Position, Seat } from './replay';

/** What a row of wins brings in the next game. Stands in the game's data. */
export type StreakBonus = {
  /** More for each of these tiles. */
  readonly points: number;
  readonly tiles: number;
};

/** A piece of the player's does the same for the first single tiles of one word. */
export type TileBoost = StreakBonus;

export type Boost = { readonly seat: Seat; readonly points: number; readonly tiles: readonly string[] };

/** Who began the game has it. Of two equal tiles nobody could tell which one counts more: only single ones do. */
export function boostIn(racks: Position['racks'], bonus: StreakBonus | undefined): Boost | undefined {
  const [rack] = racks;
  if (!bonus) return undefined;
  const single = rack.filter(tile => !isBlank(tile) && rack.indexOf(tile) === rack.lastIndexOf(tile));
  return { seat: 0, points: bonus.points, tiles: single.slice(0, bonus.tiles) };
}

/** Those of the laid tiles that a piece makes better, in the order of the word. */
export function boostedIn(laid: readonly LaidTile[], { tiles }: TileBoost): readonly LaidTile[] {
  const isSingle = ({ tile }: LaidTile) => !isBlank(tile) && laid.filter(other => other.tile === tile).length === 1;
  return laid
    .toSorted((one, other) => one.square - other.square)
    .filter(isSingle)
    .slice(0, tiles);
}

/** What a piece adds to the word. */
export const pointsOfBoost = (boost: TileBoost | undefined, laid: readonly LaidTile[]): number =>
  boost ? boost.points * boostedIn(laid, boost).length : 0;

/** What the laid tiles count beyond their letters. */
export function boostOf(
  { boost, tileBoost, turn }: Partial<Pick<Position, 'boost' | 'tileBoost' | 'turn'>>,
  laid: readonly LaidTile[],
): number {
  const isOwn = boost !== undefined && boost.seat === turn;
  const ofStreak = isOwn ? boost.points * laid.filter(({ tile }) => boost.tiles.includes(tile)).length : 0;
  return ofStreak + pointsOfBoost(tileBoost, laid);
}
