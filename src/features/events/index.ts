export { type InGameEventsSection, InGameEventsSectionStatus } from './models/InGameEventsSection';
export { type EventsOnTab, eventsOnTab } from './slots';
