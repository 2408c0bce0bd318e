import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { DebugMenuScreenStore } from './DebugMenuScreenStore';
import { registerDebugRoutes } from './debugRoutes';
import { registerDebugSections } from './debugSections';
import { DebugStore } from './DebugStore';
import { NetworkCallsUIStore } from './network/NetworkCallsUIStore';

/** The developers' menu with the sections of the shared rooms. In players' builds only its stores are there. */
export function registerDebugMenu(): void {
  DependencyContainer.bind(DomainStoreTypes.Debug, DebugStore)
    .bind(ScreenStoreTypes.Debug, DebugMenuScreenStore)
    .bind(ScreenStoreTypes.NetworkCalls, NetworkCallsUIStore);
  if (!DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu) return;
  registerDebugSections(() => import('./sections'));
  registerDebugRoutes();
}
