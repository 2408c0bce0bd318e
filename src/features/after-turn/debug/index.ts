export { DebugMenuSectionAfterTurn } from './DebugMenuSectionAfterTurn';
