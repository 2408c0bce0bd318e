/*
 * Binds the debug stores and, where the build supports the menu, hooks up its sections, routes,
 * performance overlay and the native event that opens the popup debugger. The order matters: the
 * Debug store has to be bound before it is asked whether the menu is supported.
 */
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PerformanceOverlay } from '@/shell/navigation/PhoneView';
import { DebugMenuScreenStore } from './DebugMenuScreenStore';
import { registerDebugRoutes } from './debugRoutes';
import { debugSections } from './debugSections';
import { DebugStore } from './DebugStore';
import { NetworkCallsUIStore } from './network/NetworkCallsUIStore';
import { showPopupEventsDebugMenu } from './popup-events/showPopupEventsDebugMenu';
import {
  DebugScheduledPopupMenuScreenStore,
  kDebugScheduledPopupMenuScreenStore,
} from './popups/DebugScheduledPopupMenuScreenStore';

/** The developers' menu with the sections of the shared rooms. In players' builds only its stores are there. */
export function registerDebugMenu(): void {
  DependencyContainer.bind(DomainStoreTypes.Debug, DebugStore)
    .bind(ScreenStoreTypes.Debug, DebugMenuScreenStore)
    .bind(ScreenStoreTypes.NetworkCalls, NetworkCallsUIStore);
  // The bindings above stay in place in either case, so code that gets those stores works without
  // the menu.
  if (!DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu) return;
  DependencyContainer.bind(kDebugScheduledPopupMenuScreenStore, DebugScheduledPopupMenuScreenStore);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  // The listener is never removed here, so a second call of this function would add it again.
  eventEmitterService.addListener(HybridAppEvents.ShowPopupEventsDebugMenu, showPopupEventsDebugMenu);
  // Sections and overlay are handed over as functions that import them, so registering does not
  // load their modules.
  debugSections.register(() => import('./sections'));
  registerDebugRoutes();
  PerformanceOverlay.register(() => import('./performance/PerformanceOverlay'));
}
