import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';

/** What the shared controls ask the container for. */
export function bindStandIns(): void {
  DependencyContainer.bind(ServiceTypes.Logging, LoggingService)
    .bind(ServiceTypes.EventEmitter, EventEmitterService)
    .override(ScreenStoreTypes.NotificationBadge, { initialized: true, isBadgeEnabled: () => true })
    .override(ServiceTypes.Navigation, {
      navigateBack: () => {},
      dismissAllSecondaryScreensAndDialogs: async () => {},
      isShowingWebViewModal: false,
    });
}
