/*
 * Binds the board's domain store and screen store to their container keys and adds its screen to
 * the modal routes, all when registerGame is called rather than on import.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { MinigameEventsGameStore } from './stores/MinigameEventsGameStore';
import { MinigameEventsGameUIStore } from './stores/MinigameEventsGameUIStore';

/** The boards of events. */
export function registerGame(): void {
  DependencyContainer.bind(DomainStoreTypes.MinigameEventsGame, MinigameEventsGameStore).bind(
    ScreenStoreTypes.MinigameEventsGame,
    MinigameEventsGameUIStore,
  );
  // The screen's module is imported only once load is called.
  routes.register(NavigationRouteName.Modals, {
    [NavigationRouteName.MinigameEventsGame]: { load: () => import('./screen/MinigameEventsGameScreen') },
  });
}
