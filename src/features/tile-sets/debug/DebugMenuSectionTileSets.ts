import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Which tiles the player plays with, and the celebrations that wait. */
export class DebugMenuSectionTileSets {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Custom Tiles');
    const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
    section.addCellModel({ title: 'Equipped', body: customTilesStore.equippedTilesetId });
    section.addCellModel({
      title: 'Toggle Display',
      onPress: () => customTilesStore.setDisplayToggle(!customTilesStore.isDisplayEnabled),
    });
    section.addCellModel({
      title: 'Show Queued Completion Dialogs',
      onPress: () => DependencyContainer.get(ScreenStoreTypes.CustomTiles).showQueuedCompletionDialogs(),
    });
    return section;
  }
}
