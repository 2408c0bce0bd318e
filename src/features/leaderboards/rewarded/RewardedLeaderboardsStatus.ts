/** What there is to see of the week's board. */
export const RewardedLeaderboardsStatus = {
  OptedOut: 'OptedOut',
  /** The player has made no points yet. */
  NewWeek: 'NewWeek',
  /** The time is up, and the server has not begun another week. */
  EndOfWeek: 'EndOfWeek',
  Unlocked: 'Unlocked',
} as const;
export type RewardedLeaderboardsStatus = keyof typeof RewardedLeaderboardsStatus;
