import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import { DebugMenuScreenStore } from './DebugMenuScreenStore';
import { registerDebugSections } from './debugSections';
import { DebugStore } from './DebugStore';
import { NetworkCallsUIStore } from './network/NetworkCallsUIStore';

const { DebugMenu, DebugMenuData, DebugText, LoggedIn, NetworkCalls, NotLoggedIn } = NavigationRouteName;

/** The developers' menu with the sections of the shared rooms. */
export function registerDebugMenu(): void {
  DependencyContainer.bind(DomainStoreTypes.Debug, DebugStore)
    .bind(ScreenStoreTypes.Debug, DebugMenuScreenStore)
    .bind(ScreenStoreTypes.NetworkCalls, NetworkCallsUIStore);
  if (!DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu) return;
  registerDebugSections(() => import('./sections'));
  // Sign-in has its bugs too.
  for (const area of [LoggedIn, NotLoggedIn] as const) {
    registerRoutes(area, {
      [DebugMenu]: { load: () => import('./menu/DebugMenuScreen'), options: { title: 'Debug menu' } },
      [DebugMenuData]: {
        load: () => import('./menu/DebugMenuDataScreen'),
        options: ({ route }) => ({ title: (route.params as { title?: string }).title ?? 'Details' }),
      },
      [DebugText]: { load: () => import('./menu/DebugTextScreen'), options: { title: 'Text' } },
      [NetworkCalls]: { load: () => import('./network/NetworkCallsScreen'), options: { title: 'Network calls' } },
    });
  }
}
