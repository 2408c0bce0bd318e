import { ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

const tokens = { appHistoryStore: ScreenStoreTypes.AppHistory };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** Follows the players of this device. */
export class DebugMenuSectionAppHistory {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('App History');
    this.addEnable(section, stores);
    return section;
  }

  private static addEnable(section: DebugMenuItemModel, { appHistoryStore }: DebugMenuStores): void {
    const title = () => `Toggle Debug Mode (currently ${appHistoryStore.debugModeEnabled})`;
    const onPress = () => appHistoryStore.setDebugModeEnabled(!appHistoryStore.debugModeEnabled);
    section.addCell(Object.assign(() => <DebugMenuCell title={title()} onPress={onPress} />, { title: title() }));
  }
}
