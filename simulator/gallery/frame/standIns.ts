import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { LoggingService } from '@/core/logging/LoggingService';
import type { INavigationService } from '@/shell/navigation/NavigationService';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';

/** What the shared controls ask the container for. */
export function bindStandIns(): void {
  DependencyContainer.bind(ServiceTypes.Logging, LoggingService)
    .bind(ServiceTypes.EventEmitter, EventEmitterService)
    .bind(DomainStoreTypes.Connectivity, ConnectivityStore)
    .bind(ScreenStoreTypes.Dialog, DialogUIStore)
    .override(ScreenStoreTypes.NotificationBadge, { initialized: true, isBadgeEnabled: () => true })
    .override(ServiceTypes.Navigation, {
      navigateBack: () => {},
      dismissAllSecondaryScreensAndDialogs: async () => {},
      isShowingWebViewModal: false,
    } as Partial<INavigationService> as INavigationService);
}
