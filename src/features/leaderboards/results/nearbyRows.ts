import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';

const kShown = 3;

/** Three rows with the player in the middle, as far as the board reaches; none where the player is not on it. */
export function nearbyRows(
  users: readonly LeaderboardUserModel[],
  playerId: number | undefined,
): readonly LeaderboardUserModel[] {
  const index = users.findIndex(({ plid }) => plid === playerId);
  const start = Math.max(0, Math.min(index - 1, users.length - kShown));
  return index < 0 ? [] : users.slice(start, start + kShown);
}
