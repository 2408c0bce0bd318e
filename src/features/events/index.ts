export { EventRewards, type RewardingEvent } from './EventRewards';
export { type InGameEventsSection, InGameEventsSectionStatus } from './models/InGameEventsSection';
export { type EventsOnTab, eventsOnTab } from './slots';
