/** The tabs of home whose features are still to come. */
export const comingTabs = {
  Guilds: 'tab_guilds',
  Leaderboard: 'tab_leaderboard',
} as const;

export type ComingFeature = keyof typeof comingTabs;
