export { DebugMenuSectionInventoryScreen } from './DebugMenuSectionInventoryScreen';
