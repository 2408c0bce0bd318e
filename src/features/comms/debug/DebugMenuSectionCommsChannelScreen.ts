/*
 * Fills a section of the debug menu with one cell for each sample page, which opens that page on a
 * press.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { CommsEntryMethod } from '../stores/CommsChannelScreenStore';
import { samplePages } from './samplePages';

/** News pages with every kind of part. */
export class DebugMenuSectionCommsChannelScreen {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Comms Screen');
    this.addDefaultModuleTests(section, stores);
    return section;
  }

  private static addDefaultModuleTests(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { commsChannelScreenStore: store } = stores;
    for (const [title, configuration] of samplePages()) {
      // The sample goes in as JSON text, so it passes through the store's own parsing.
      const onPress = () => store.showCommsScreenFromJSON(JSON.stringify(configuration), CommsEntryMethod.Debug);
      // The priority falls with each cell, 0, -1, -2, which keeps the samples in their listed
      // order.
      section.addCellModel({ title, onPress, priority: -section.data.length });
    }
  }
}
