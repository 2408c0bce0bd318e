import { StyleSheet } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { registerDebugDialogs } from '@/debug/tools/debugDialogs';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { ClassicStartOfGameAcceptButton, ClassicStartOfGameDeclineButton } from '../create/dialogs/startOfGameButtons';

export { DebugMenuSectionGames } from './DebugMenuSectionGames';

registerDebugDialogs({
  name: 'Classic Start of Game Buttons',
  dialog: () => (
    <StandardDialog
      title="Greta wants to play"
      middleContent={
        <>
          <ClassicStartOfGameAcceptButton style={styles.button} />
          <ClassicStartOfGameDeclineButton style={styles.button} />
        </>
      }
    />
  ),
});

/** A dialog is narrow on tablets too. */
const styles = StyleSheet.create({ button: { marginHorizontal: 38 } });

const tokens = { gamePollingStore: DomainStoreTypes.GamePolling, gameStore: DomainStoreTypes.Game };
registerDebugStores(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
