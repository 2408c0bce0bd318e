import { ScheduledPopup } from './ScheduledPopup';

/** What a popup means to the player. */
export const PopupGroup = {
  /** It belongs to what the player does: follows a press, explains the screen that they have opened. */
  Answer: 'Answer',
  /** The player has to know it, or has it coming: it waits for its turn, and until a newcomer's first game is over. */
  Owed: 'Owed',
  /** Something new in the game. */
  News: 'News',
  /** Something that the app would like of the player, an offer for instance. */
  Request: 'Request',
} as const;
export type PopupGroup = (typeof PopupGroup)[keyof typeof PopupGroup];

/** The scheduled popups of each group, the most important first. */
const groups: Readonly<Record<PopupGroup, readonly ScheduledPopup[]>> = {
  [PopupGroup.Answer]: [],
  [PopupGroup.Owed]: [
    ScheduledPopup.TOS,
    ScheduledPopup.SKUMigration,
    ScheduledPopup.PlayerSafetyInformOnBannedOpponents,
    ScheduledPopup.SeasonPassAutoClaimMysteryBox,
    ScheduledPopup.MatchOfTheDayReward,
    ScheduledPopup.SeasonPassSeasonEnd,
    ScheduledPopup.AchievementLevelUp,
  ],
  [PopupGroup.News]: [
    // What is over soon goes first.
    ScheduledPopup.SeasonPassSeasonStart,
    ScheduledPopup.SeasonPassSeasonEndingSoon,
    ScheduledPopup.FlashEvent,
    ScheduledPopup.CasualGame,
    ScheduledPopup.WeeklyChallenge,
    ScheduledPopup.CollectionsReminder,
    ScheduledPopup.InAppDialogs,
    ScheduledPopup.SoloProgressionFtue,
    ScheduledPopup.StreaksFTUE,
    ScheduledPopup.PersonalGoalsGameListFTUE,
    ScheduledPopup.CollectionsIntroFTUE,
    ScheduledPopup.AchievementsLaunchFTUE,
    ScheduledPopup.CustomTilesFTUE,
    ScheduledPopup.CustomTilesInventoryFTUE,
    ScheduledPopup.CustomTilesPerGameFTUE,
    ScheduledPopup.CustomTilesFavoritingFTUE,
    ScheduledPopup.GuildsIntroductionMainFTUE,
    ScheduledPopup.NewReactDialog,
    ScheduledPopup.LocLSD,
  ],
  [PopupGroup.Request]: [
    ScheduledPopup.AppTrackingConsentPrompt,
    ScheduledPopup.AppTrackingFakeConsent,
    ScheduledPopup.IncentivizedFbConnect,
    ScheduledPopup.FacebookReconnect,
    ScheduledPopup.TieredReferrals,
    ScheduledPopup.ReferralsSend,
    ScheduledPopup.PhoneCollection,
    ScheduledPopup.RateMePrompt,
    ScheduledPopup.SeasonPassRepopPurchase,
    ScheduledPopup.SeasonPassAdsFree,
    ScheduledPopup.AfterAdOffers,
    ScheduledPopup.AdsFreeForCoins,
    ScheduledPopup.TavoPrestitial,
  ],
};

/** News that come back every day: they would leave no room for anything else. */
const reminders: readonly ScheduledPopup[] = [
  ScheduledPopup.DailyGoals,
  ScheduledPopup.DailyDripMonthly,
  ScheduledPopup.DailyDripWeekly,
  ScheduledPopup.DailyDripDaily,
];

export const scheduledPopupsInOrder = [...Object.values(groups).flat(), ...reminders];

export const groupOf = (popup: ScheduledPopup): PopupGroup =>
  Object.values(PopupGroup).find(group => groups[group].includes(popup)) ?? PopupGroup.News;
