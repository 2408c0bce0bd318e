import { LeaderboardUserModel } from '@/features/leaderboards';

/** What stands below the last place that brings something. */
export const kZoneEnd = 'zoneEnd';
export type LeaderboardItem = LeaderboardUserModel | typeof kZoneEnd;

/** In points. */
export const kRowHeight = 57;
export const kZoneEndHeight = 47;

export const heightOf = (item: LeaderboardItem): number => (item === kZoneEnd ? kZoneEndHeight : kRowHeight);
export const keyOf = (item: LeaderboardItem): string => (item === kZoneEnd ? item : String(item.plid));

/** The board, filled up with rows that wait for somebody. A board without players stays empty. */
export function listToDisplay(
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
export function itemsOf(
  users: readonly LeaderboardUserModel[],
  minimum: number,
  rewards: number,
): readonly LeaderboardItem[] {
  const rows = listToDisplay(users, minimum);
  const end = Math.min(rewards, rows.length);
  return end > 0 ? [...rows.slice(0, end), kZoneEnd, ...rows.slice(end)] : rows;
}
