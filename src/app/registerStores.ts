import { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { HybridAppStore } from '@/core/bridge/HybridAppStore';
import { HybridNetworkResponseBridgeStore } from '@/core/bridge/HybridNetworkResponseBridgeStore';
import { ConfigStore } from '@/core/config/ConfigStore';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { OptimizationStore } from '@/core/experiments/OptimizationStore';
import { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { PerformanceMetricsStore } from '@/core/metrics/PerformanceMetricsStore';
import { LogStore } from '@/core/remote-logs/LogStore';
import { RemoteStorageStore } from '@/core/remote-storage/RemoteStorageStore';
import { kStartPageStore, StartPageStore } from '@/debug/start/StartPageStore';
import { VantrelIdentityStore } from '@/net/identity/VantrelIdentityStore';
import { LoginStore } from '@/net/login/LoginStore';
import { WhirraStore } from '@/net/realtime/WhirraStore';
import { DeepLinkStore } from '@/shell/links/DeepLinkStore';
import { DynamicLinkStore } from '@/shell/links/dynamic/DynamicLinkStore';
import { NotificationBadgeUIStore } from '@/shell/tabs/badges/NotificationBadgeUIStore';
import { TabletUIStore } from '@/shell/tablet/TabletUIStore';
import { LocalNotificationStore } from '@/shell/notifications/local/LocalNotificationStore';
import { IncentivizedNotificationRemoteStore } from '@/shell/notifications/push-opt-in/IncentivizedNotificationRemoteStore';
import { IncentivizedNotificationUIStore } from '@/shell/notifications/push-opt-in/IncentivizedNotificationUIStore';
import { WebBridgeStore } from '@/shell/web/bridge/WebBridgeStore';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { ThemeUIStore } from '@/ui/theme/ThemeUIStore';
import { InlineNotificationUIStore } from '@/ui/notices/InlineNotificationUIStore';
import { PopupEventsStore } from '@/ui/popups/first-use/PopupEventsStore';
import { PopupEventsUIStore } from '@/ui/popups/first-use/PopupEventsUIStore';
import { PopupStore } from '@/ui/popups/PopupStore';
import { ScheduledPopupStore } from '@/ui/popups/ScheduledPopupStore';
import { TooltipUIStore } from '@/ui/tooltip/TooltipUIStore';
import { IncentivizedFbConnectStore } from './placeholders/IncentivizedFbConnectStore';
import { Lrm2FinalSunsetStore } from './placeholders/Lrm2FinalSunsetStore';
import { Lrm2SunsetUIStore } from './placeholders/Lrm2SunsetUIStore';

/** Binds the stores of the shared rooms; a feature's own are bound by the feature. */
export const registerStores = (): void => {
  DependencyContainer.bind(DomainStoreTypes.Analytics, AnalyticsStore)
    .bind(DomainStoreTypes.AppLifeCycle, AppLifeCycleStore)
    .bind(DomainStoreTypes.Config, ConfigStore)
    .bind(DomainStoreTypes.Connectivity, ConnectivityStore)
    .bind(DomainStoreTypes.DynamicLink, DynamicLinkStore)
    .bind(DomainStoreTypes.HybridApp, HybridAppStore)
    .bind(DomainStoreTypes.HybridNetworkResponseBridge, HybridNetworkResponseBridgeStore)
    .bind(DomainStoreTypes.IncentivizedNotification, IncentivizedNotificationRemoteStore)
    .bind(DomainStoreTypes.LocalNotification, LocalNotificationStore)
    .bind(DomainStoreTypes.Log, LogStore)
    .bind(DomainStoreTypes.Login, LoginStore)
    .bind(DomainStoreTypes.Optimization, OptimizationStore)
    .bind(DomainStoreTypes.Performance, PerformanceMetricsStore)
    .bind(DomainStoreTypes.PopupEvents, PopupEventsStore)
    .bind(DomainStoreTypes.RemoteStorage, RemoteStorageStore)
    .bind(DomainStoreTypes.VantrelIdentity, VantrelIdentityStore)
    .bind(DomainStoreTypes.WebBridge, WebBridgeStore)
    .bind(DomainStoreTypes.Whirra, WhirraStore);

  DependencyContainer.bind(DomainStoreTypes.IncentivizedFbConnect, IncentivizedFbConnectStore).bind(
    DomainStoreTypes.Lrm2Sunset,
    Lrm2FinalSunsetStore,
  );

  DependencyContainer.bind(ScreenStoreTypes.DeepLink, DeepLinkStore)
    .bind(ScreenStoreTypes.Dialog, DialogUIStore)
    .bind(ScreenStoreTypes.IncentivizedNotification, IncentivizedNotificationUIStore)
    .bind(ScreenStoreTypes.InlineNotification, InlineNotificationUIStore)
    .bind(ScreenStoreTypes.Popup, PopupStore)
    .bind(ScreenStoreTypes.PopupEvents, PopupEventsUIStore)
    .bind(ScreenStoreTypes.ScheduledPopup, ScheduledPopupStore)
    .bind(ScreenStoreTypes.NotificationBadge, NotificationBadgeUIStore)
    .bind(ScreenStoreTypes.Tablet, TabletUIStore)
    .bind(ScreenStoreTypes.Theme, ThemeUIStore)
    .bind(ScreenStoreTypes.Tooltip, TooltipUIStore)
    .bind(ScreenStoreTypes.Lrm2Sunset, Lrm2SunsetUIStore)
    .bind(kStartPageStore, StartPageStore);
};
