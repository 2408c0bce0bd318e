export { DebugMenuSectionDailyChallenge } from './DebugMenuSectionDailyChallenge';
