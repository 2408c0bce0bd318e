/** What a reward is claimed for. */
export const LeaderboardType = {
  Guilds: 'guilds',
  QuickPlayEvent: 'quick_play_event',
  RewardedLeaderboard: 'rewarded_leaderboard',
} as const;
export type LeaderboardType = (typeof LeaderboardType)[keyof typeof LeaderboardType];
