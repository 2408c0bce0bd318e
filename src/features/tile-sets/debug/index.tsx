import { registerDebugDialogs } from '@/debug/tools/debugDialogs';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { CustomTilesProgressBar } from '../controls/CustomTilesProgressBar';
import { CustomTilesCompletionDialog } from '../dialogs/CustomTilesCompletionDialog';
import { firstUseDialogs } from '../dialogs/firstUseDialogs';

export { DebugMenuSectionTileSets } from './DebugMenuSectionTileSets';

registerDebugDialogs({
  name: 'Custom Tiles Completion Dialog',
  dialog: () => <CustomTilesCompletionDialog customTileId="tileset_honeycomb" />,
});
registerDebugDialogs({
  name: 'Custom Tiles Progress Bar',
  dialog: () => (
    <StandardOverlay
      title="10 more"
      middleContent={<CustomTilesProgressBar customTilesetId="tileset_iris" grantedCount={10} style={{ width: 280 }} />}
    />
  ),
});
for (const [name, Dialog] of Object.entries(firstUseDialogs)) registerDebugDialogs({ name, dialog: () => <Dialog /> });
