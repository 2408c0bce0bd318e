import type { EconomyStore } from '@/app/placeholders/EconomyStore';
import type { IncentivizedFbConnectStore } from '@/app/placeholders/IncentivizedFbConnectStore';
import type { Lrm2FinalSunsetStore } from '@/app/placeholders/Lrm2FinalSunsetStore';
import type { SettingsStore } from '@/app/placeholders/SettingsStore';
import type { UserStore } from '@/app/placeholders/UserStore';
import type { CurrentDooberEvent } from '@/shell/headers/eventScreenOptions';
import type { IDebugStore } from '@/debug/DebugStore';
import type { VantrelIdentityStore } from '@/net/identity/VantrelIdentityStore';
import type { LoginStore } from '@/net/login/LoginStore';
import type { WhirraStore } from '@/net/realtime/WhirraStore';
import type { DynamicLinkStore } from '@/shell/links/dynamic/DynamicLinkStore';
import type { LinkedCelebribots, LinkedGames, LinkedReferrals, LinkTracker, WebShop } from '@/shell/links/neighbours';
import type { LocalNotificationStore } from '@/shell/notifications/local/LocalNotificationStore';
import type { IncentivizedNotificationRemoteStore } from '@/shell/notifications/push-opt-in/IncentivizedNotificationRemoteStore';
import type { BridgedCasualGames, BridgedChallenges, BridgedMysteryBoxes } from '@/shell/web/bridge/neighbours';
import type { WebBridgeStore } from '@/shell/web/bridge/WebBridgeStore';
import type { Presence } from '@/ui/players/avatarParts';
import type { PopupEventsStore } from '@/ui/popup-events/PopupEventsStore';
import type { AnalyticsStore } from '../analytics/AnalyticsStore';
import type { HybridAppStore } from '../bridge/HybridAppStore';
import type { HybridNetworkResponseBridgeStore } from '../bridge/HybridNetworkResponseBridgeStore';
import type { ConfigStore } from '../config/ConfigStore';
import type { OptimizationStore } from '../experiments/OptimizationStore';
import type { AppLifeCycleStore } from '../life-cycle/AppLifeCycleStore';
import type { ConnectivityStore } from '../life-cycle/ConnectivityStore';
import type { PerformanceMetricsStore } from '../metrics/PerformanceMetricsStore';
import type { LogStore } from '../remote-logs/LogStore';
import type { RemoteStorageStore } from '../remote-storage/RemoteStorageStore';
import { token } from './Token';

/** Domain stores: the data of a feature. */
export const DomainStoreTypes = {
  Achievements: token<unknown>('AchievementsStore'),
  AfterTurn: token<unknown>('AfterTurnStore'),
  Analytics: token<AnalyticsStore>('AnalyticsStore'),
  AppLifeCycle: token<AppLifeCycleStore>('AppLifeCycleStore'),
  Badge: token<unknown>('BadgeStore'),
  Braze: token<unknown>('BrazeStore'),
  Bundles: token<unknown>('BundleStore'),
  CasualGameEvent: token<BridgedCasualGames>('CasualGameEventStore'),
  Celebribots: token<LinkedCelebribots>('CelebribotsStore'),
  Challenges: token<BridgedChallenges>('ChallengesStore'),
  Collections: token<unknown>('CollectionsStore'),
  CommsChannel: token<unknown>('CommsChannelStore'),
  Compliance: token<unknown>('ComplianceStore'),
  Config: token<ConfigStore>('ConfigStore'),
  Connectivity: token<ConnectivityStore>('ConnectivityStore'),
  Conversation: token<unknown>('ConversationStore'),
  CustomTiles: token<unknown>('CustomTilesStore'),
  DailyChallenge: token<unknown>('DailyChallengeGameStore'),
  DailyLoginBonus: token<unknown>('DailyLoginBonusStore'),
  Debug: token<IDebugStore>('DebugStore'),
  Dictionary: token<unknown>('DictionaryStore'),
  Discover: token<unknown>('DiscoverStore'),
  DooberEventsChallenge: token<CurrentDooberEvent>('DooberEventsChallengeStore'),
  DynamicLink: token<DynamicLinkStore>('DynamicLinkStore'),
  Economy: token<EconomyStore>('EconomyStore'),
  EmailOptIn: token<unknown>('EmailOptInStore'),
  Energy: token<unknown>('EnergyStore'),
  FlashEvent: token<unknown>('FlashEventChallengeStore'),
  FlashSoloChallenge: token<unknown>('FlashSoloChallengeStore'),
  Game: token<LinkedGames>('GameStore'),
  GamePolling: token<unknown>('GamePollingStore'),
  Guilds: token<{ readonly isEnabled: boolean }>('GuildsStore'),
  GuildsDailyPuzzle: token<unknown>('GuildsDailyPuzzleStore'),
  GuildsLeaderboard: token<unknown>('GuildsLeaderboardStore'),
  GuildsSharedGoals: token<unknown>('GuildsSharedGoalsStore'),
  GuildsStore: token<unknown>('GuildsStoreStore'),
  GuildsTrophy: token<unknown>('GuildsTrophyStore'),
  Haptics: token<unknown>('HapticsStore'),
  HeatMap: token<unknown>('HeatMapStore'),
  HubixLeaderboard: token<unknown>('HubixLeaderboardStore'),
  HybridApp: token<HybridAppStore>('HybridAppStore'),
  HybridNetworkResponseBridge: token<HybridNetworkResponseBridgeStore>('HybridNetworkResponseBridgeStore'),
  InAppDialogs: token<unknown>('InAppDialogsStore'),
  Inbox: token<unknown>('InboxStore'),
  IncentivizedFbConnect: token<IncentivizedFbConnectStore>('IncentivizedFbConnectStore'),
  IncentivizedNotification: token<IncentivizedNotificationRemoteStore>('IncentivizedNotificationRemoteStore'),
  InstallTracker: token<LinkTracker>('InstallTrackerStore'),
  LightningDuel: token<unknown>('LightningDuelStore'),
  LocalNotification: token<LocalNotificationStore>('LocalNotificationStore'),
  Log: token<LogStore>('LogStore'),
  Login: token<LoginStore>('LoginStore'),
  Lrm2Sunset: token<Lrm2FinalSunsetStore>('Lrm2FinalSunsetStore'),
  MatchOfTheDay: token<unknown>('MatchOfTheDayStore'),
  Memories: token<unknown>('MemoriesStore'),
  Mercova: token<WebShop>('MercovaStore'),
  MinigameEvents: token<unknown>('MinigameEventsStore'),
  MinigameEventsGame: token<unknown>('MinigameEventsGameStore'),
  MinigameEventsMock: token<unknown>('MinigameEventsMockStore'),
  MoveCreation: token<unknown>('MoveCreationStore'),
  MysteryBox: token<BridgedMysteryBoxes>('MysteryBoxStore'),
  NewUserAdsFreePackage: token<unknown>('NewUserAdsFreePackageStore'),
  Nudge: token<unknown>('NudgeStore'),
  Offers: token<unknown>('OffersStore'),
  OpenPracticePartners: token<unknown>('OpenPracticePartnersStore'),
  Optimization: token<OptimizationStore>('OptimizationStore'),
  Party: token<unknown>('PartyStore'),
  Performance: token<PerformanceMetricsStore>('PerformanceMetricsStore'),
  PersonalGoals: token<unknown>('PersonalGoalsStore'),
  PhoneCollection: token<unknown>('PhoneCollectionStore'),
  PlayerSafety: token<{ readonly chatEnabled: boolean }>('PlayerSafetyStore'),
  PopupEvents: token<PopupEventsStore>('PopupEventsStore'),
  PracticePartners: token<unknown>('PracticePartnersStore'),
  Presence: token<Presence>('PresenceStore'),
  Profile: token<unknown>('ProfileStore'),
  QuickPlayEvents: token<unknown>('QuickPlayEventsStore'),
  QuickPlayEventsLeaderboard: token<unknown>('QuickPlayEventsLeaderboardStore'),
  Referral: token<LinkedReferrals>('ReferralStore'),
  RemoteStorage: token<RemoteStorageStore>('RemoteStorageStore'),
  ReturnUserExperience: token<unknown>('RuxStore'),
  RewardedLeaderboards: token<{ readonly isEnabled: boolean }>('RewardedLeaderboardsStore'),
  SeasonPass: token<unknown>('SeasonPassStore'),
  SeasonPassMock: token<unknown>('SeasonPassMockStore'),
  Settings: token<SettingsStore>('SettingsStore'),
  SkuMigration: token<unknown>('SkuMigrationStore'),
  SoloChallenge: token<unknown>('SoloChallengeStore'),
  SoloChallengeCommon: token<unknown>('SoloChallengeCommonStore'),
  Stats: token<unknown>('PlayerStatsStore'),
  Stickers: token<unknown>('StickersStore'),
  SwapPlus: token<unknown>('SwapPlusStore'),
  TieredReferrals: token<unknown>('TieredReferralsStore'),
  TileBoost: token<unknown>('TileBoostStore'),
  User: token<UserStore>('UserStore'),
  VantrelIdentity: token<VantrelIdentityStore>('VantrelIdentityStore'),
  Vision: token<unknown>('VisionStore'),
  WebBridge: token<WebBridgeStore>('WebBridgeStore'),
  Whirra: token<WhirraStore>('WhirraStore'),
  WordRivals: token<unknown>('WordRivalsStore'),
  WordStrengthMeter: token<unknown>('WordStrengthMeterStore'),
  WOTD: token<unknown>('WOTDStore'),
} as const;
