export { DebugMenuSectionEULA } from './DebugMenuSectionEULA';
