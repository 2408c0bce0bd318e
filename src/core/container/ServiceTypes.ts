import type { GameService } from '@/app/placeholders/GameService';
import type { UserService } from '@/app/placeholders/UserService';
import type { VantrelIdentityService } from '@/net/identity/VantrelIdentityService';
import type { FacebookService } from '@/net/login/FacebookService';
import type { NetworkAccountService } from '@/net/account/NetworkAccountService';
import type { WhirraService } from '@/net/realtime/WhirraService';
import type { HttpService } from '@/net/request/HttpService';
import type { NetworkCallsService } from '@/net/request/NetworkCallsService';
import type { PyxoService } from '@/net/request/PyxoService';
import type { RequestFreshnessService } from '@/net/request/RequestFreshnessService';
import type { PbrService } from '@/net/session/PbrService';
import type { SessionService } from '@/net/session/SessionService';
import type { IDynamicLinkService } from '@/shell/links/dynamic/DynamicLinkService';
import type { INavigationService } from '@/shell/navigation/NavigationService';
import type { ImageCacheService } from '@/ui/pictures/ImageCacheService';
import type { TrackService } from '../analytics/TrackService';
import type { ConfigService } from '../config/ConfigService';
import type { EventEmitterService } from '../events/EventEmitterService';
import type { OptimizationService } from '../experiments/OptimizationService';
import type { LoggingService } from '../logging/LoggingService';
import type { PerformanceMetricsService } from '../metrics/PerformanceMetricsService';
import type { LogService } from '../remote-logs/LogService';
import type { RemoteStorageService } from '../remote-storage/RemoteStorageService';
import type { RulesService } from '../rules/RulesService';
import type { SoundService } from '../sound/SoundService';
import type { LocalStorageService } from '../storage/LocalStorageService';
import type { SecureStorageService } from '../storage/SecureStorageService';
import { token } from './Token';

/** Services: single conversations with a server or with the native part. */
export const ServiceTypes = {
  Achievements: token<unknown>('AchievementsService'),
  AssetService: token<unknown>('GameboardAssetService'),
  Badge: token<unknown>('BadgeService'),
  Buzz: token<unknown>('BuzzService'),
  CasualGame: token<unknown>('CasualGameService'),
  Challenges: token<unknown>('ChallengesService'),
  Collection: token<unknown>('CollectionService'),
  Compliance: token<unknown>('ComplianceService'),
  Config: token<ConfigService>('ConfigService'),
  Conversation: token<unknown>('ConversationService'),
  CSReport: token<unknown>('CSReportService'),
  CustomTiles: token<unknown>('CustomTilesService'),
  DailyChallenge: token<unknown>('DailyChallengeService'),
  Dictionary: token<unknown>('DictionaryService'),
  DynamicLink: token<IDynamicLinkService>('DynamicLinkService'),
  Economy: token<unknown>('EconomyService'),
  Energy: token<unknown>('EnergyService'),
  EventEmitter: token<EventEmitterService>('EventEmitterService'),
  Facebook: token<FacebookService>('FacebookService'),
  Game: token<GameService>('GameService'),
  Guilds: token<unknown>('GuildsService'),
  Http: token<HttpService>('HttpService'),
  HubixLeaderboard: token<unknown>('HubixLeaderboardService'),
  ImageCache: token<ImageCacheService>('ImageCacheService'),
  Leaderboards: token<unknown>('LeaderboardsService'),
  LocalStorage: token<LocalStorageService>('LocalStorageService'),
  Log: token<LogService>('LogService'),
  Logging: token<LoggingService>('LoggingService'),
  Memories: token<unknown>('MemoriesService'),
  Mercova: token<unknown>('MercovaService'),
  Messaging: token<unknown>('MessagingService'),
  MinigameEvents: token<unknown>('MinigameEventsService'),
  Move: token<unknown>('MoveService'),
  Navigation: token<INavigationService>('NavigationService'),
  NetworkAccount: token<NetworkAccountService>('NetworkAccountService'),
  NetworkCalls: token<NetworkCallsService>('NetworkCallsService'),
  Optimization: token<OptimizationService>('OptimizationService'),
  Party: token<unknown>('PartyService'),
  Pbr: token<PbrService>('PbrService'),
  PerformanceMetrics: token<PerformanceMetricsService>('PerformanceMetricsService'),
  Pyxo: token<PyxoService>('PyxoService'),
  Referral: token<unknown>('ReferralService'),
  RemoteStorage: token<RemoteStorageService>('RemoteStorageService'),
  RequestFreshness: token<RequestFreshnessService>('RequestFreshnessService'),
  Rules: token<RulesService>('RulesService'),
  SecureStorage: token<SecureStorageService>('SecureStorageService'),
  Session: token<SessionService>('SessionService'),
  Sound: token<SoundService>('SoundService'),
  Track: token<TrackService>('TrackService'),
  User: token<UserService>('UserService'),
  UserData: token<unknown>('UserDataService'),
  VantrelIdentity: token<VantrelIdentityService>('VantrelIdentityService'),
  Whirra: token<WhirraService>('WhirraService'),
  WordRivals: token<unknown>('WordRivalsService'),
} as const;
