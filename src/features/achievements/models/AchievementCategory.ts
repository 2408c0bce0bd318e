export const AchievementCategory = {
  /** Not of an achievement: the list then shows those of every category. */
  All: 'all',
  Friends: 'friends',
  Games: 'games',
  Trials: 'trials',
  Words: 'words',
} as const;
export type AchievementCategory = (typeof AchievementCategory)[keyof typeof AchievementCategory];
