/** What a player has earned a waiting reward with, as the server names it. */
export const ClaimType = {
  AchievementBackfill: 'achievement_backfill',
  AchievementComplete: 'achievement_reward',
  AchievementLevelBackfill: 'achievement_level_backfill',
  AchievementLevelUp: 'level_up',
  AchievementLevelUpReward: 'level_up_reward',
  DailyGoal: 'daily_goal',
  MatchOfTheDayReward: 'motd_reward',
  PersonalDooberEventChallenge: 'PersonalDooberEventChallenge',
  PersonalGoals: 'personal_goals',
  ReferralsReward: 'referral',
  SeasonPass: 'season_pass',
  TieredReferrals: 'tiered_referrals',
  WatchToEarn: 'w2e',
} as const;
export type ClaimType = (typeof ClaimType)[keyof typeof ClaimType];

/** A tile set was completed; the payload is its product identifier. */
export const CustomTilesCompletedEvent = 'CustomTilesCompletedEvent';
/** Rewards came or went; no payload. */
export const ClaimableInventoryUpdatedEvent = 'ClaimableInventoryUpdatedEvent';

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [CustomTilesCompletedEvent]: [tilesetId: string];
  }
}
