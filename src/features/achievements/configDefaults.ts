import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  AchievementLevelFreshnessIntervalInSec: 86_400,
  AchievementDefinitionsFreshnessIntervalInSec: 86_400,
  AchievementProgressFreshnessIntervalInSec: 60,
  /** Seconds after a move in which the board shows what it has completed. */
  AchievementSurfacingWindow: 30,
  /** How many waiting rewards are shown one by one. Those beyond are claimed at once. */
  AchievementCompletionPopupLimit: 5,
  /** Achievements that count a player’s whole career, by their ids. */
  LifetimeAchievementIds: [3, 9, 10] as readonly (number | string)[],
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
