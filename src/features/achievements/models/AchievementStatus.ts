export const AchievementStatus = {
  Inactive: 0,
  Active: 1,
  /** Retired: whoever has reached a tier keeps it, and nobody reaches a new one. */
  Legacy: 2,
} as const;
export type AchievementStatus = (typeof AchievementStatus)[keyof typeof AchievementStatus];
