import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { configDefaults } from './configDefaults';
import { registerDooberEvents } from './doober/registerDooberEvents';
import { registerFlashEvents } from './flash/registerFlashEvents';
import { EventCell, EventProgress, eventsOnTab } from './slots';
import { InGameEventsUIStore } from './stores/InGameEventsUIStore';
import { registerWeeklyEvent } from './weekly/registerWeeklyEvent';
import { registerWordWheel } from './word-wheel/registerWordWheel';

export { EventRewards, type RewardingEvent } from './EventRewards';
export { EventPlateColors } from './featureColours';
export { type InGameEventsSection, InGameEventsSectionStatus } from './models/InGameEventsSection';
export { sectionOfChallenge } from './models/sectionOfChallenge';
export * from './slots';

/** The cells come along: the list would jump if they came one after another. */
const load = async () => {
  const cells = eventsOnTab.all().map(({ Cell }) => Cell.load?.());
  const [screen] = await Promise.all([
    import('./screens/InGameEventsScreen'),
    EventCell.load(),
    EventProgress.load(),
    ...cells,
  ]);
  return screen;
};

/** All that runs for a while. */
export function registerEvents(): void {
  configRegistry.register(configDefaults);
  debugSections.register(() => import('./debug'));
  DependencyContainer.bind(ScreenStoreTypes.InGameEvents, InGameEventsUIStore);
  EventCell.register(() => import('./cells/EventCell'));
  EventProgress.register(() => import('./cells/EventProgress'));
  routes.register(NavigationRouteName.Home, { [NavigationRouteName.InGameEvents]: { load } });
  registerFlashEvents();
  registerDooberEvents();
  registerWeeklyEvent();
  registerWordWheel();
}
