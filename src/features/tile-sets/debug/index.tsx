import { debugDialogs } from '@/debug/tools/debugDialogs';
import { CustomTilesCompletionDialog } from '../dialogs/CustomTilesCompletionDialog';
import { firstUseDialogs } from '../dialogs/firstUseDialogs';

export { DebugMenuSectionTileSets, DebugMenuSectionTilesInventory } from './DebugMenuSectionTileSets';

debugDialogs.register({
  name: 'Custom Tiles Completion Dialog',
  dialog: () => <CustomTilesCompletionDialog customTileId="tileset_honeycomb" />,
});
for (const [name, Dialog] of Object.entries(firstUseDialogs)) debugDialogs.register({ name, dialog: () => <Dialog /> });
