export { DebugMenuSectionPlayersOnline } from './DebugMenuSectionPlayersOnline';
