import { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { HybridAppStore } from '@/core/bridge/HybridAppStore';
import { HybridNetworkResponseBridgeStore } from '@/core/bridge/HybridNetworkResponseBridgeStore';
import { ConfigStore } from '@/core/config/ConfigStore';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { OptimizationStore } from '@/core/experiments/OptimizationStore';
import { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { PerformanceMetricsStore } from '@/core/metrics/PerformanceMetricsStore';
import { LogStore } from '@/core/remote-logs/LogStore';
import { VantrelIdentityStore } from '@/net/identity/VantrelIdentityStore';
import { LoginStore } from '@/net/login/LoginStore';
import { WhirraStore } from '@/net/realtime/WhirraStore';
import { NotificationBadgeUIStore } from '@/shell/tabs/badges/NotificationBadgeUIStore';
import { TabletUIStore } from '@/shell/tablet/TabletUIStore';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { FailureStore, kFailureStore } from '@/ui/errors/FailureStore';
import { ThemeUIStore } from '@/ui/theme/ThemeUIStore';
import { HeldRoomStore, kHeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { InlineNotificationUIStore } from '@/ui/notices/InlineNotificationUIStore';

/** Binds the stores of the shared rooms; a feature's own are bound by the feature. */
export const registerStores = (): void => {
  DependencyContainer.bind(DomainStoreTypes.Analytics, AnalyticsStore)
    .bind(DomainStoreTypes.AppLifeCycle, AppLifeCycleStore)
    .bind(DomainStoreTypes.Config, ConfigStore)
    .bind(DomainStoreTypes.Connectivity, ConnectivityStore)
    .bind(DomainStoreTypes.HybridApp, HybridAppStore)
    .bind(DomainStoreTypes.HybridNetworkResponseBridge, HybridNetworkResponseBridgeStore)
    .bind(DomainStoreTypes.Log, LogStore)
    .bind(DomainStoreTypes.Login, LoginStore)
    .bind(DomainStoreTypes.Optimization, OptimizationStore)
    .bind(DomainStoreTypes.Performance, PerformanceMetricsStore)
    .bind(DomainStoreTypes.VantrelIdentity, VantrelIdentityStore)
    .bind(DomainStoreTypes.Whirra, WhirraStore);

  DependencyContainer.bind(ScreenStoreTypes.Dialog, DialogUIStore)
    .bind(ScreenStoreTypes.InlineNotification, InlineNotificationUIStore)
    .bind(ScreenStoreTypes.NotificationBadge, NotificationBadgeUIStore)
    .bind(ScreenStoreTypes.Tablet, TabletUIStore)
    .bind(ScreenStoreTypes.Theme, ThemeUIStore)
    .bind(kFailureStore, FailureStore)
    .bind(kHeldRoomStore, HeldRoomStore);
};
