import { names } from '@/core/utils/names';

/*
 * The notifications of each feature, by what they say. The texts are kept on devices and counted in analytics: they stay
 * as they are.
 */
export const AutoStartNotificationType = names('AutoStart');
export const CasualGameLocalNotificationType = names('EndingSoon', 'FreeBonusPuzzle', 'FreePuzzle');
export const DailyChallengeNotificationType = names('Finish', 'Reset');
export const DebugNotificationType = names('Scheduled', 'Simple');
export const GuildsLeaderboardNotificationType = names('EndingSoon');
export const GuildsSharedGoalsNotificationType = names('RewardEndingSoon');
export const MinigameEventsNotificationType = names(
  'MinigameEventsCollectionEnding',
  'MinigameEventsEndingToGame',
  'MinigameEventsEndingToLanding',
  'MinigameEventsReengageToGame',
  'MinigameEventsReengageToLanding',
);
export const PersonalDailyGoalsStreaksNotificationType = names('Expiry', 'Maintain');
export const PersonalGoalsNotificationType = names('NewGoals');
export const PracticePartnersNotificationType = names('ForcedAutostart');
export const QuickPlayEventLocalNotificationType = names('EndOfWeek', 'EndingSoon', 'EnergyRefilled');
export const RewardedLeaderboardNotificationType = names('EndOfWeek');
export const SeasonPassNotificationType = names(
  'ClaimKeysAvailable',
  'ClaimRewardAvailable',
  'EndingSoon',
  'EndingSoonVIP',
  'Reminder',
  'ReminderVIP',
);
/** For both kinds of solo series. */
export const SoloChallengeNotificationType = names('BotUnlock', 'EnergyRefilled', 'FlashSoloChallengeAvailable');
export const WOTDNotificationType = names('TodaysWord');
