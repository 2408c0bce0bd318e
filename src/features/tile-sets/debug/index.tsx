/*
 * Passes on the tile-set menu sections and registers the feature's dialogs with the debug tools.
 * Registering happens on import, as a side effect. Each group comes with a loader, so this module
 * does not import the dialogs up front, and each key has a function that renders one dialog from
 * the loaded module.
 */
import { registerDebugDialogs } from '@/debug/tools/debugDialogs';

export { DebugMenuSectionTileSets, DebugMenuSectionTilesInventory } from './DebugMenuSectionTileSets';

registerDebugDialogs(() => import('../dialogs/CustomTilesCompletionDialog'), {
  'Custom Tiles Completion Dialog': ({ CustomTilesCompletionDialog }) => (
    <CustomTilesCompletionDialog customTileId="tileset_honeycomb" />
  ),
});
registerDebugDialogs(() => import('../dialogs/firstUseDialogs'), {
  CustomTilesFTUEDialog: ({ CustomTilesFTUEDialog }) => <CustomTilesFTUEDialog />,
  CustomTilesPerGameFTUEDialog: ({ CustomTilesPerGameFTUEDialog }) => <CustomTilesPerGameFTUEDialog />,
  CustomTilesInventoryFTUEDialog: ({ CustomTilesInventoryFTUEDialog }) => <CustomTilesInventoryFTUEDialog />,
  CustomTilesFavoriteFTUEDialog: ({ CustomTilesFavoriteFTUEDialog }) => <CustomTilesFavoriteFTUEDialog />,
});
