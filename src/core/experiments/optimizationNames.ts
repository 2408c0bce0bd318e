import { names } from '../utils/names';

/** Experiments that are asked for when the app starts: a player keeps them until the next start. */
export const ColdLaunchOptimizations = names(
  'Achievements',
  'AdsXUpsell',
  'AfterAdOffers',
  'AfterTurnUX',
  'AgeGateTest',
  'AppTrackingConsent',
  'Collections',
  'CommsChannel',
  'CreateGameDialog',
  'CustomTiles',
  'EmailOptIn',
  'FacebookDataReauthorization',
  'FeatureCarousel',
  'GBZoom',
  'HeatMap',
  'IncentivizedFbConnect',
  'IncentivizedNotification',
  'Inventory',
  'InviteFriendDialog',
  'LapserCreateInvite',
  'LRMCCPA',
  'Memories',
  'MigrationCell',
  'MinigameEventsAds',
  'MinigameEventsDoober',
  'MinigameEventsMemoryMatch',
  'MinigameEventsSurfacing',
  'MinigameEventsWordHunt',
  'MysteryBoxSoloSeries',
  'NetworkingRoutes',
  'NewUserAdsFreePackage',
  'OpenPracticePartners',
  'OutOfPowerUps',
  'PerformanceTracking',
  'PersonalGoalList',
  'PlayerFacingUI',
  'PlayerSafety',
  'PopupEvents',
  'PracticePartners',
  'QuickPlayEvents',
  'RNStartOfGameScreen',
  'RateMe',
  'ReferralsRecipient',
  'ReferralsSender',
  'RegionalAgeGate',
  'RepeatNudges',
  'ReturnUserExperience',
  'RewardedLeaderboards',
  'ScheduledPopup',
  'SeasonPass',
  'SkuMigration',
  'SoloChallenge',
  'Stickers',
  'StickersInChat',
  'StoreTabUpdates',
  'StoreTags',
  'Streaks',
  'SwapPlusSupercharge',
  'SwapPlusUpsell',
  'TapjoyOfferwall',
  'TaxonomySampling',
  'Theme',
  'TieredReferrals',
  'UXClarityStdBtns',
  'VIPPhoneCollection',
  'WOTDLocalNotif',
  'WatchToEarn',
  'WordFinderTuning',
  'WordRivals',
  'WordStrengthMeterv2',
);

/** Asked for again each time the player returns to the app. */
export const WarmLaunchOptimizations = names(
  'Bundles',
  'CasualGameEvent',
  'Celebribots',
  'CommsCenter',
  'DailyChallenge',
  'EconomySources',
  'FlashEvents',
  'ForcedPracticePartnersAutoStart',
  'GuildsLeaderboard',
  'GuildsTrophyBoost',
  'LightningDuel',
  'LowEndDevice',
  'Lrm2Sunset',
  'MultipleSoloChallenge',
  'Offers',
  'QualityOfService',
);

/** Like `WarmLaunchOptimizations`, but the game server assigns them. */
export const WarmLaunchHubixOptimizations = names('GuildsDailyPuzzle', 'GuildsSharedGoals');

/** Those that decide whether somebody new here may play at all. They wait for nothing that features know of the player. */
export const UrgentOptimizations = [ColdLaunchOptimizations.AgeGateTest, ColdLaunchOptimizations.RegionalAgeGate];

/** Experiments that the app asks for before a sign-in. There are none at present. */
export const PreAuthOptimizations = names();

/** The same for all of the maker's games: asked for with the master app id. */
export const AllGamesOptimizations = names('CCPA', 'Polling');
