/*
 * Fills the container with the minimum that the shared controls need to be drawn outside the app.
 * Stores and services that work on their own are bound as their real classes, while those that
 * would need a server or the app's shell are overridden with small objects. These objects are cast
 * from Partial, so the compiler does not notice when a control starts to use a member that is
 * absent here: it reads undefined at run time.
 */
import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import type { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { LoggingService } from '@/core/logging/LoggingService';
import type { PresenceStore } from '@/features/players';
import type { INavigationService } from '@/shell/navigation/NavigationService';
import { configDefaults } from '@/ui/configDefaults';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { InlineNotificationUIStore } from '@/ui/notices/InlineNotificationUIStore';
import type { IPopupStore } from '@/ui/popups/IPopupStore';
import { TooltipUIStore } from '@/ui/tooltip/TooltipUIStore';

/** What the shared controls ask the container for. */
export function bindStandIns(): void {
  DependencyContainer.bind(ServiceTypes.Logging, LoggingService)
    .bind(ServiceTypes.EventEmitter, EventEmitterService)
    .bind(DomainStoreTypes.Connectivity, ConnectivityStore)
    .bind(ScreenStoreTypes.Dialog, DialogUIStore)
    .bind(ScreenStoreTypes.InlineNotification, InlineNotificationUIStore)
    .bind(ScreenStoreTypes.Tooltip, TooltipUIStore)
    .override(ScreenStoreTypes.Popup, {
      // Nothing is queued: the popup is shown at once, and void drops whatever show returns.
      queueDynamicPopup: ({ show }) => void show(),
    } as Partial<IPopupStore> as IPopupStore)
    .override(DomainStoreTypes.Analytics, {
      count: record => console.info('Counted', record),
    } as Partial<AnalyticsStore> as AnalyticsStore)
    .override(DomainStoreTypes.Config, {
      initialized: true,
      // Every switch reads as off, whatever its default in configDefaults.
      getBoolean: () => false,
      // Defaults of other types are turned into text, and a key without a default comes out as the
      // word "undefined".
      getString: (key: keyof typeof configDefaults) => String(configDefaults[key]),
    } as Partial<ConfigStore> as ConfigStore)
    .override(DomainStoreTypes.AppLifeCycle, {
      isColdLaunching: false,
    } as Partial<AppLifeCycleStore> as AppLifeCycleStore)
    .override(DomainStoreTypes.Presence, { isOnline: id => id % 2 === 0 } as Partial<PresenceStore> as PresenceStore)
    .override(ScreenStoreTypes.NotificationBadge, { initialized: true, isBadgeEnabled: () => true })
    .override(ServiceTypes.Navigation, {
      navigateBack: () => {},
      // Async, so that callers can await it or chain on it although there is nothing to dismiss.
      dismissAllSecondaryScreensAndDialogs: async () => {},
      isShowingWebViewModal: false,
    } as Partial<INavigationService> as INavigationService);
}
