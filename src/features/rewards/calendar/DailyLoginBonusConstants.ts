/** Measures of the calendar, in points; durations in milliseconds. */
export const DailyLoginBonusConstants = {
  width: 65,
  padding: 11,
  connectorWidth: 32.5,
  connectorDuration: 250,
  rewardLargeSize: 60,
  rewardSmallSize: 47,
  checkmarkSize: 30,
  lockedOpacity: 0.55,
} as const;

/** What the server calls boxes of the calendar. */
export const kCalendarClaim = 'daily_login';

export enum DailyLoginBonusContext {
  Store = 'Store',
  RewardDrawer = 'RewardDrawer',
}

/** What a day of the calendar is at the moment. */
export enum DailyLoginStatus {
  Locked = 'Locked',
  /** The next day, which cannot be claimed yet. */
  Pending = 'Pending',
  Available = 'Available',
  LastCollected = 'LastCollected',
  Collected = 'Collected',
}
