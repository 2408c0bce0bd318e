import { registerDebugDialogs } from '@/debug/tools/debugDialogs';
import { CustomTilesCompletionDialog } from '../dialogs/CustomTilesCompletionDialog';
import { firstUseDialogs } from '../dialogs/firstUseDialogs';

export { DebugMenuSectionTileSets, DebugMenuSectionTilesInventory } from './DebugMenuSectionTileSets';

registerDebugDialogs({
  name: 'Custom Tiles Completion Dialog',
  dialog: () => <CustomTilesCompletionDialog customTileId="tileset_honeycomb" />,
});
for (const [name, Dialog] of Object.entries(firstUseDialogs)) registerDebugDialogs({ name, dialog: () => <Dialog /> });
