/** The tabs of home whose features are still to come. */
export const comingTabs = {
  Leaderboard: 'tab_leaderboard',
} as const;

export type ComingFeature = keyof typeof comingTabs;
