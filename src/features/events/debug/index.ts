export { DebugMenuSectionEventsTab } from './DebugMenuSectionEventsTab';
export { DebugMenuSectionFlashEvents } from './DebugMenuSectionFlashEvents';
