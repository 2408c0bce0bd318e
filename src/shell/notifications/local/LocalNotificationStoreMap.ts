import { ScreenStoreTypes, type Token } from '@/core/container';
import { LocalNotificationFeature } from './LocalNotificationFeature';

/** The store that knows what a feature's notifications say and where they lead. */
export const LocalNotificationStoreMap: Readonly<Partial<Record<LocalNotificationFeature, Token<unknown>>>> = {
  [LocalNotificationFeature.CasualGame]: ScreenStoreTypes.CasualGameEvent,
  [LocalNotificationFeature.DailyChallenge]: ScreenStoreTypes.DailyChallenge,
  [LocalNotificationFeature.Debug]: ScreenStoreTypes.Debug,
  [LocalNotificationFeature.FlashSoloChallenge]: ScreenStoreTypes.FlashSoloChallenge,
  [LocalNotificationFeature.GuildsLeaderboard]: ScreenStoreTypes.GuildsLeaderboard,
  [LocalNotificationFeature.GuildsSharedGoals]: ScreenStoreTypes.GuildsSharedGoals,
  [LocalNotificationFeature.MinigameEvents]: ScreenStoreTypes.MinigameEvents,
  [LocalNotificationFeature.OpenPracticePartnersForcedAutostart]: ScreenStoreTypes.OpenPracticePartnersForcedAutostart,
  [LocalNotificationFeature.PersonalDailyGoalStreaks]: ScreenStoreTypes.PersonalDailyGoalsStreaks,
  [LocalNotificationFeature.PersonalGoals]: ScreenStoreTypes.PersonalGoals,
  [LocalNotificationFeature.PracticePartnersForcedAutostart]: ScreenStoreTypes.PracticePartnersForcedAutostart,
  [LocalNotificationFeature.QuickPlay]: ScreenStoreTypes.QuickPlayEvents,
  [LocalNotificationFeature.RewardedLeaderboard]: ScreenStoreTypes.RewardedLeaderboards,
  [LocalNotificationFeature.SeasonPass]: ScreenStoreTypes.SeasonPass,
  [LocalNotificationFeature.SoloChallenge]: ScreenStoreTypes.SoloChallenge,
  [LocalNotificationFeature.WOTD]: ScreenStoreTypes.WOTD,
};
