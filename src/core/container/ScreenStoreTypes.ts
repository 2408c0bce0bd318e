import type { Lrm2SunsetUIStore } from '@/app/placeholders/Lrm2SunsetUIStore';
import type { DebugMenuScreenStore } from '@/debug/DebugMenuScreenStore';
import type { NetworkCallsUIStore } from '@/debug/network/NetworkCallsUIStore';
import type { LoginUIStore } from '@/features/sign-in/stores/LoginUIStore';
import type { FacebookUIStore } from '@/net/login/FacebookUIStore';
import type { VantrelIdentityUIStore } from '@/net/identity/VantrelIdentityUIStore';
import type { DeepLinkStore } from '@/shell/links/DeepLinkStore';
import type {
  LinkedGameList,
  LinkedRewardDrawer,
  LinkedStartGameDialog,
  WebShopScreens,
} from '@/shell/links/neighbours';
import type { TabletUIStore } from '@/shell/tablet/TabletUIStore';
import type { CountedNews, EventsNews, LeaderboardNews, StoreNews } from '@/shell/tabs/badges/badgeSources';
import type { BridgedCasualGameScreens, BridgedStoreScreen } from '@/shell/web/bridge/neighbours';
import type { INotificationBadgeUIStore } from '@/ui/controls/INotificationBadgeUIStore';
import type { IncentivizedNotificationUIStore } from '@/shell/notifications/push-opt-in/IncentivizedNotificationUIStore';
import type { BoardAreas } from '@/ui/dialog/blockers/GameboardDialogBlocker';
import type { IDialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import type { PopupEventsUIStore } from '@/ui/popup-events/PopupEventsUIStore';
import type { BoardState } from '@/ui/popups/boardMoments';
import type { ForcedUpdate } from '@/ui/popups/ForcedUpdate';
import type { IPopupStore } from '@/ui/popups/IPopupStore';
import type { RewardDrawer } from '@/ui/popups/openRewardDrawer';
import type { ScheduledPopupStore } from '@/ui/popups/ScheduledPopupStore';
import type { ThemeUIStore } from '@/ui/headers/ThemeUIStore';
import type { InlineNotificationUIStore } from '@/ui/notices/InlineNotificationUIStore';
import type { ProfileFrames } from '@/ui/pictures/getProfileFrameUrl';
import type { GameSections } from '@/ui/notices/GameSections';
import type { ITooltipUIStore } from '@/ui/tooltip/TooltipUIStore';
import { token } from './Token';

/** Screen stores: what a screen shows and does. */
export const ScreenStoreTypes = {
  Achievement: token<unknown>('AchievementScreenStore'),
  Ads: token<{ readonly bannerAdHeight: number }>('AdsStore'),
  AdsXUpsell: token<unknown>('AdsXUpsellUIStore'),
  AfterAdOffers: token<unknown>('AfterAdOffersUIStore'),
  AfterTurn: token<unknown>('AfterTurnUIStore'),
  AgeGate: token<unknown>('AgeGateUIStore'),
  AllFriends: token<unknown>('AllFriendsScreenStore'),
  AppBadge: token<unknown>('AppBadgeUIStore'),
  AppHistory: token<unknown>('AppHistoryStore'),
  AppTrackingConsent: token<unknown>('AppTrackingConsentUIStore'),
  BadgeCase: token<unknown>('BadgeCaseScreenStore'),
  CasualGameEvent: token<BridgedCasualGameScreens>('CasualGameEventUIStore'),
  Celebribots: token<unknown>('CelebribotsUIStore'),
  Chat: token<unknown>('ChatUIStore'),
  Collections: token<unknown>('CollectionsScreenStore'),
  Comms: token<unknown>('CommsChannelScreenStore'),
  CreateGame: token<unknown>('CreateGameScreenStore'),
  CustomTiles: token<unknown>('CustomTilesUIStore'),
  CustomTilesInventory: token<unknown>('CustomTilesInventoryUIStore'),
  DailyChallenge: token<unknown>('DailyChallengeUIStore'),
  DailyLoginBonus: token<unknown>('DailyLoginBonusScreenStore'),
  Debug: token<DebugMenuScreenStore>('DebugMenuScreenStore'),
  DeepLink: token<DeepLinkStore>('DeepLinkStore'),
  Dialog: token<IDialogUIStore>('DialogUIStore'),
  DictionaryScreen: token<unknown>('DictionaryScreenStore'),
  EmailOptIn: token<unknown>('EmailOptInUIStore'),
  EnabledLanguages: token<unknown>('EnabledLanguagesScreenStore'),
  Fab: token<unknown>('FabStore'),
  Facebook: token<FacebookUIStore>('FacebookUIStore'),
  FacebookReconnect: token<unknown>('FacebookReconnectScreenStore'),
  FeatureCarousel: token<unknown>('FeatureCarouselStore'),
  FeatureEarnedTiles: token<unknown>('FeaturedEarnedTilesUIStore'),
  FlashEvent: token<unknown>('FlashEventUIStore'),
  FlashSoloChallenge: token<unknown>('FlashSoloChallengeUIStore'),
  ForceUpdate: token<ForcedUpdate>('ForceUpdateStore'),
  Gameboard: token<BoardAreas & Partial<BoardState>>('GameboardStore'),
  GameboardDialogs: token<unknown>('GameboardDialogStore'),
  GameList: token<GameSections & Partial<LinkedGameList>>('GameListStore'),
  Guilds: token<unknown>('GuildsUIStore'),
  GuildsDailyPuzzle: token<unknown>('GuildsDailyPuzzleUIStore'),
  GuildsInbox: token<unknown>('GuildsInboxUIStore'),
  GuildsLeaderboard: token<unknown>('GuildsLeaderboardUIStore'),
  GuildsSharedGoals: token<unknown>('GuildsSharedGoalsUIStore'),
  GuildsStoreScreen: token<unknown>('GuildsStoreScreenUIStore'),
  GuildsTrophy: token<unknown>('GuildsTrophyUIStore'),
  HeatMap: token<unknown>('HeatMapUIStore'),
  HubixLeaderboard: token<unknown>('HubixLeaderboardUIStore'),
  Hud: token<unknown>('HudStore'),
  InAppDialogs: token<unknown>('InAppDialogsScreenStore'),
  Inbox: token<unknown>('InboxScreenStore'),
  IncentivizedFbConnect: token<unknown>('IncentivizedFbConnectUIStore'),
  IncentivizedNotification: token<IncentivizedNotificationUIStore>('IncentivizedNotificationUIStore'),
  InGameEvents: token<EventsNews>('InGameEventsUIStore'),
  InlineNotification: token<InlineNotificationUIStore>('InlineNotificationUIStore'),
  Inventory: token<CountedNews>('InventoryUIStore'),
  LapserInvite: token<unknown>('LapserInviteScreenStore'),
  LevelMap: token<unknown>('LevelMapScreenStore'),
  Login: token<LoginUIStore>('LoginUIStore'),
  Lrm2Sunset: token<Lrm2SunsetUIStore>('Lrm2SunsetUIStore'),
  MatchOfTheDay: token<unknown>('MatchOfTheDayUIStore'),
  Mercova: token<WebShopScreens>('MercovaUIStore'),
  MinigameEvents: token<unknown>('MinigameEventsUIStore'),
  MinigameEventsGame: token<unknown>('MinigameEventsGameUIStore'),
  MultiOpponentSelector: token<unknown>('MultiOpponentSelectorUIStore'),
  MyProfile: token<unknown>('MyProfileScreenStore'),
  MysteryBox: token<unknown>('MysteryBoxUIStore'),
  NetworkCalls: token<NetworkCallsUIStore>('NetworkCallsUIStore'),
  NewUserAdsFreePackage: token<unknown>('NewUserAdsFreePackageUIStore'),
  NotificationBadge: token<INotificationBadgeUIStore>('NotificationBadgeUIStore'),
  Nux: token<unknown>('NuxUIStore'),
  NuxStartGameDialog: token<LinkedStartGameDialog>('NuxStartGameDialogUIStore'),
  OpenPracticePartners: token<unknown>('OpenPracticePartnersUIStore'),
  OpenPracticePartnersForcedAutostart: token<unknown>('OpenPracticePartnersForcedAutostartUIStore'),
  OutOfPowerUps: token<unknown>('OutOfPowerUpsUIStore'),
  Party: token<unknown>('PartyUIStore'),
  PersonalDailyGoalsStreaks: token<unknown>('PersonalDailyGoalsStreakUIStore'),
  PersonalGoals: token<unknown>('PersonalGoalsUIStore'),
  PersonalGoalsInline: token<unknown>('PersonalGoalsInlineUIStore'),
  PhoneCollection: token<unknown>('PhoneCollectionUIStore'),
  PickMyMatch: token<unknown>('PickMyMatchUIStore'),
  PlayerSafety: token<unknown>('PlayerSafetyUIStore'),
  Popup: token<IPopupStore>('PopupStore'),
  PopupEvents: token<PopupEventsUIStore>('PopupEventsUIStore'),
  PracticeMode: token<unknown>('PracticeModeUIStore'),
  PracticePartnersForcedAutostart: token<unknown>('PracticePartnersForcedAutostartUIStore'),
  ProfileFrames: token<ProfileFrames>('ProfileFramesUIStore'),
  QuickPlayEvents: token<unknown>('QuickPlayEventsUIStore'),
  QuickPlayEventsLeaderboard: token<unknown>('QuickPlayEventsLeaderboardUIStore'),
  RateMe: token<unknown>('RateMeUIStore'),
  RecommendationsTracking: token<unknown>('RecommendationsTrackingUIStore'),
  Referral: token<unknown>('ReferralScreenStore'),
  RewardDrawer: token<RewardDrawer & Partial<LinkedRewardDrawer>>('RewardDrawerStore'),
  RewardedLeaderboards: token<LeaderboardNews>('RewardedLeaderboardsUIStore'),
  ScheduledPopup: token<ScheduledPopupStore>('ScheduledPopupStore'),
  SeasonPass: token<unknown>('SeasonPassUIStore'),
  ShareableMoments: token<unknown>('ShareableMomentsUIStore'),
  SkuMigration: token<unknown>('SkuMigrationUIStore'),
  SmartMatch: token<unknown>('SmartMatchUIStore'),
  Social: token<CountedNews>('SocialScreenStore'),
  SoloChallenge: token<unknown>('SoloChallengeUIStore'),
  SoloChallengeCommon: token<unknown>('SoloChallengeCommonUIStore'),
  SoloChallengeStreak: token<unknown>('SoloChallengeStreakUIStore'),
  Stickers: token<unknown>('StickersUIStore'),
  Store: token<StoreNews & Partial<BridgedStoreScreen>>('StoreScreenStore'),
  Streaks: token<unknown>('StreaksUIStore'),
  SwapPlus: token<unknown>('SwapPlusUIStore'),
  Tablet: token<TabletUIStore>('TabletUIStore'),
  TapjoyOfferwall: token<unknown>('TapjoyOfferwallUIStore'),
  Theme: token<ThemeUIStore>('ThemeUIStore'),
  TieredReferrals: token<unknown>('TieredReferralsUIStore'),
  Tooltip: token<ITooltipUIStore>('TooltipUIStore'),
  UserGame: token<unknown>('UserGameUIStore'),
  VantrelIdentity: token<VantrelIdentityUIStore>('VantrelIdentityUIStore'),
  Vision: token<unknown>('VisionUIStore'),
  WatchToEarn: token<unknown>('WatchToEarnUIStore'),
  WeeklyChallenge: token<unknown>('WeeklyChallengeScreenStore'),
  Widget: token<unknown>('WidgetUIStore'),
  WOTD: token<unknown>('WOTDUIStore'),
} as const;
