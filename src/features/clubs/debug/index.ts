export { DebugMenuSectionGuilds } from './DebugMenuSectionGuilds';
