/** What kind of challenge the server speaks of. */
export const ChallengeType = {
  Weekly: 'WeeklyChallenge',
  SoloSeries: 'SoloSeriesChallenge',
  SoloSeriesSequence: 'SoloSeriesSequenceChallenge',
  DailyChallenge: 'DailyChallenge',
  DailyGoal: 'DailyGoalChallenge',
  DooberEvent: 'DooberEventChallenge',
  FlashEvent: 'FlashEventChallenge',
  CasualGameEvent: 'CasualGameEventChallenge',
  QuickPlayEvent: 'QuickPlayEventChallenge',
  MultipleEventChallenge: 'MultipleEventChallenge',
  MinigameEventChallenge: 'MinigameEventChallenge',
  MinigameEventResourceChallenge: 'MinigameResourceEventChallenge',
  PersonalDailyGoal: 'PersonalDailyGoalChallenge',
  PersonalPremiumDailyGoal: 'PersonalPremiumDailyGoalChallenge',
  PersonalDooberEvent: 'PersonalDooberEventChallenge',
  PersonalWeeklyChallenge: 'PersonalWeeklyChallenge',
  PersonalExtWeeklyChallenge: 'PersonalExtWeeklyChallenge',
  PersonalSoloChallenge: 'PersonalSoloChallenge',
  PersonalWeekendChallenge: 'PersonalWeekendChallenge',
  PersonalSeasonalChallenge: 'PersonalSeasonalChallenge',
  SeasonPassDooberEvent: 'SeasonPassDooberEventChallenge',
} as const;

export type ChallengeType = (typeof ChallengeType)[keyof typeof ChallengeType];
