/** What stands together among the ways to earn trophies. */
export const TrophySourcesSection = {
  WatchToEarn: 'watch_to_earn',
  Classic: 'classic',
  SoloChallenge: 'solo_challenge',
  SharedGoals: 'shared_goals',
} as const;
export type TrophySourcesSection = (typeof TrophySourcesSection)[keyof typeof TrophySourcesSection];
