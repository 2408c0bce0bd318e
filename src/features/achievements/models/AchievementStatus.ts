export const AchievementStatus = {
  Inactive: 0,
  Active: 1,
  /** Retired: players keep the tiers that they have reached, and reach no new ones. */
  Legacy: 2,
} as const;
export type AchievementStatus = (typeof AchievementStatus)[keyof typeof AchievementStatus];
