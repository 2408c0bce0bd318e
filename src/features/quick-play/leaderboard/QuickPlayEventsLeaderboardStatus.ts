export const QuickPlayEventsLeaderboardStatus = {
  /** The player has no stars yet. */
  NewWeek: 'NewWeek',
  /** The time is up, and the server has not begun another week. */
  EndOfWeek: 'EndOfWeek',
  Running: 'Running',
} as const;
export type QuickPlayEventsLeaderboardStatus =
  (typeof QuickPlayEventsLeaderboardStatus)[keyof typeof QuickPlayEventsLeaderboardStatus];
