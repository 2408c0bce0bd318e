/** Names one tier of one achievement, also among the popups. */
export const toUniqueKey = (achievementId: number, tierIndex: number): string =>
  `AchievementComplete_${achievementId}_${tierIndex}`;
