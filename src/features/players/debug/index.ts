export { DebugMenuSectionPlayersOnline } from './DebugMenuSectionPlayersOnline';
export { DebugMenuSectionLanguages } from './DebugMenuSectionLanguages';
