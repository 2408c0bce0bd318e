export { DebugMenuSectionMercova } from './DebugMenuSectionMercova';
