import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { MinigameEventsGameStore } from './stores/MinigameEventsGameStore';
import { MinigameEventsGameUIStore } from './stores/MinigameEventsGameUIStore';

/** The boards of events. */
export function registerGame(): void {
  DependencyContainer.bind(DomainStoreTypes.MinigameEventsGame, MinigameEventsGameStore).bind(
    ScreenStoreTypes.MinigameEventsGame,
    MinigameEventsGameUIStore,
  );
}
