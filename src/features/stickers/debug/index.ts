export { DebugMenuSectionStickers, DebugMenuSectionStickersInventory } from './DebugMenuSectionStickers';
