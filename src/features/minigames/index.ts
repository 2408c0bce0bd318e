/*
 * Connects the minigames feature to the app: importing it exposes the event types, and calling
 * `registerMinigames` registers defaults, binds the service and stores to their container tokens,
 * and then lets the parts of the feature register themselves.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { debugSections } from '@/debug/debugSections';
import { registerAfterTurnCards } from './after-turn/registerAfterTurnCards';
import { configDefaults } from './configDefaults';
import { registerEarning } from './earning/registerEarning';
import { registerEvents } from './event/registerEvents';
import { experimentDefaults } from './experimentDefaults';
import { registerGame } from './game/registerGame';
import { MinigameEventsMockStore } from './mock/MinigameEventsMockStore';
import { MinigameEventsService } from './services/MinigameEventsService';
import { MinigameEventsStore } from './stores/MinigameEventsStore';
import { MinigameEventsUIStore } from './stores/MinigameEventsUIStore';

export type { MinigameEvent } from './models/MinigameEvent';
export { MinigameEventType } from './models/minigameNames';

/** Events whose boards players pay for with points from the tiles of ordinary games. */
export function registerMinigames(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  // The mock store is bound in every build; its own `isMockDataEnabled` keeps it off where the
  // debug menu is not supported.
  DependencyContainer.bind(ServiceTypes.MinigameEvents, MinigameEventsService)
    .bind(DomainStoreTypes.MinigameEventsMock, MinigameEventsMockStore)
    .bind(DomainStoreTypes.MinigameEvents, MinigameEventsStore)
    .bind(ScreenStoreTypes.MinigameEvents, MinigameEventsUIStore);
  // Passed as a function, so the debug module is imported only when that function is called.
  debugSections.register(() => import('./debug'));
  registerEarning();
  registerEvents();
  registerGame();
  registerAfterTurnCards();
}
