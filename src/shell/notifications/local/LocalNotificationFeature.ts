/**
 * The feature that owns a notification. The texts are kept on devices and counted in analytics: they stay as they are.
 */
export const LocalNotificationFeature = {
  AutoStartReact: 'AutoStartReact',
  CasualGame: 'CasualGame',
  DailyChallenge: 'DailyChallenge',
  Debug: 'Debug',
  FlashSoloChallenge: 'FlashSoloChallenge',
  GuildsLeaderboard: 'GuildsLeaderboard',
  GuildsSharedGoals: 'GuildsSharedGoals',
  MinigameEvents: 'MinigameEvents',
  OpenPracticePartnersForcedAutostart: 'OpenPracticePartnersForcedAutostart',
  PersonalDailyGoalStreaks: 'PersonalDailyGoalStreaks',
  PersonalGoals: 'PersonalGoals',
  PracticePartnersForcedAutostart: 'PracticePartnersForcedAutostart',
  QuickPlay: 'QuickPlay',
  RewardedLeaderboard: 'RewardedLeaderboard',
  SeasonPass: 'SeasonPass',
  SoloChallenge: 'SoloChallenge',
  WOTD: 'WOTD',
} as const;

export type LocalNotificationFeature = (typeof LocalNotificationFeature)[keyof typeof LocalNotificationFeature];
