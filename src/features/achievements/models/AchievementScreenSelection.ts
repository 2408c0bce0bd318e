/** The two views of achievements. Their numbers are the places in the switch. */
export const AchievementScreenSelection = { List: 0, Map: 1 } as const;
export type AchievementScreenSelection = (typeof AchievementScreenSelection)[keyof typeof AchievementScreenSelection];
