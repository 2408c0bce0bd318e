import { LeaderboardUserModel } from '../models/LeaderboardUserModel';

/** In points. */
export const kRowHeight = 57;
export const kZoneEndHeight = 47;
export const kPinnedHeight = 66;

/** What stands below the last place that brings something. */
export const kZoneEnd = 'zoneEnd';
export type RankedItem<Row> = Row | typeof kZoneEnd;

export const heightOf = (item: unknown): number => (item === kZoneEnd ? kZoneEndHeight : kRowHeight);

/** The board, filled up with rows that wait for somebody. A board without players stays empty. */
export function withWaitingRows(
  users: readonly LeaderboardUserModel[],
  minimum: number,
): readonly LeaderboardUserModel[] {
  const missing = users.length === 0 ? 0 : Math.max(0, minimum - users.length);
  const waiting = Array.from({ length: missing }, (_, index) => {
    const count = users.length + index;
    // No player has such an id.
    return new LeaderboardUserModel(-count, count + 1, 0, true);
  });
  return [...users, ...waiting];
}

/** With the end of the places that bring something. */
export function withZoneEnd<Row>(rows: readonly Row[], places: number): readonly RankedItem<Row>[] {
  const end = Math.min(places, rows.length);
  return end > 0 ? [...rows.slice(0, end), kZoneEnd, ...rows.slice(end)] : rows;
}
