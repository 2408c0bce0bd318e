export { DebugMenuSectionGuildsDailyPuzzle } from './DebugMenuSectionGuildsDailyPuzzle';
