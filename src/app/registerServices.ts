import { TrackService } from '@/core/analytics/TrackService';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { ConfigService } from '@/core/config/ConfigService';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { OptimizationService } from '@/core/experiments/OptimizationService';
import { LoggingService } from '@/core/logging/LoggingService';
import { PerformanceMetricsService } from '@/core/metrics/PerformanceMetricsService';
import { LogService } from '@/core/remote-logs/LogService';
import { RulesService } from '@/core/rules/RulesService';
import { SoundService } from '@/core/sound/SoundService';
import { LocalStorageService } from '@/core/storage/LocalStorageService';
import { SecureStorageService } from '@/core/storage/SecureStorageService';
import { VantrelIdentityService } from '@/net/identity/VantrelIdentityService';
import { FacebookService } from '@/net/login/FacebookService';
import { NetworkAccountService } from '@/net/account/NetworkAccountService';
import { WhirraService } from '@/net/realtime/WhirraService';
import { HttpService } from '@/net/request/HttpService';
import { NetworkCallsService } from '@/net/request/NetworkCallsService';
import { PyxoService } from '@/net/request/PyxoService';
import { RequestFreshnessService } from '@/net/request/RequestFreshnessService';
import { PbrService } from '@/net/session/PbrService';
import { SessionService } from '@/net/session/SessionService';
import { NavigationService } from '@/shell/navigation/NavigationService';
import { ImageCacheService } from '@/ui/pictures/ImageCacheService';

/** Binds the services of the shared rooms; a feature's own are bound by the feature. */
export const registerServices = (): void => {
  DependencyContainer.bind(ServiceTypes.EventEmitter, EventEmitterService)
    .bind(ServiceTypes.Logging, LoggingService)
    .bind(ServiceTypes.SecureStorage, SecureStorageService)
    .bind(ServiceTypes.LocalStorage, LocalStorageService)
    .bind(ServiceTypes.Config, ConfigService)
    .bind(ServiceTypes.Log, LogService)
    .bind(ServiceTypes.Optimization, OptimizationService)
    .bind(ServiceTypes.PerformanceMetrics, PerformanceMetricsService)
    .bind(ServiceTypes.Rules, RulesService)
    .bind(ServiceTypes.Sound, SoundService)
    .bind(ServiceTypes.Track, TrackService);

  DependencyContainer.bind(ServiceTypes.Http, HttpService)
    .bind(ServiceTypes.NetworkAccount, NetworkAccountService)
    .bind(ServiceTypes.NetworkCalls, NetworkCallsService)
    .bind(ServiceTypes.Pbr, PbrService)
    .bind(ServiceTypes.Pyxo, PyxoService)
    .bind(ServiceTypes.RequestFreshness, RequestFreshnessService)
    .bind(ServiceTypes.Session, SessionService)
    .bind(ServiceTypes.Facebook, FacebookService)
    .bind(ServiceTypes.VantrelIdentity, VantrelIdentityService)
    .bind(ServiceTypes.Whirra, WhirraService);

  DependencyContainer.bind(ServiceTypes.ImageCache, ImageCacheService).bind(ServiceTypes.Navigation, NavigationService);
};
