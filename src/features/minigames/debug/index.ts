export { DebugMenuSectionMinigameEvents } from './DebugMenuSectionMinigameEvents';
