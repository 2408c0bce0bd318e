/*
 * Builds two sections of the debug menu, one for the player's custom tiles and one for the
 * inventory. Each call makes a fresh section model, fills it with cells and hands it back. The
 * cells' press handlers fetch their store or service from the container when pressed, not while
 * the menu is being built.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Which tiles the player plays with, and the celebrations that wait. */
export class DebugMenuSectionTileSets {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Custom Tiles');
    const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
    // Read once, as the section is built: the cell keeps this id even if another set is equipped
    // later.
    section.addCellModel({ title: 'Equipped', body: customTilesStore.equippedTilesetId });
    section.addCellModel({
      title: 'Show Queued Completion Dialogs',
      onPress: () => DependencyContainer.get(ScreenStoreTypes.CustomTiles).showQueuedCompletionDialogs(),
    });
    return section;
  }
}

/** Tile sets in the inventory. */
export class DebugMenuSectionTilesInventory {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inventory');
    section.addCellModel({
      title: 'Reset Custom Tiles Badge Count',
      onPress: () => DependencyContainer.get(DomainStoreTypes.CustomTiles).unAcknowledgeAllTilesets(),
    });
    section.addCellModel({
      title: 'Tile Styles: How it works',
      onPress: () =>
        DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.CustomTilesInfo }),
    });
    return section;
  }
}
