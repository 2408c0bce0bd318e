import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

const tokens = { economyStore: DomainStoreTypes.Economy };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** What the player owns. The features whose goods stand in the inventory add cells to it. */
export class DebugMenuSectionInventory {
  static createSection({ economyStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inventory');
    const tileSets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    section.addCellModel({
      title: 'Reset New Bubble flag for all products',
      onPress: () => {
        for (const product of economyStore.productMap.values()) product.clearViewedCustomizationSections();
        for (const record of tileSets?.allTilesetUserdata ?? []) record.clearViewedCustomizationSections();
      },
    });
    const throttle = () => (
      <DebugMenuCell
        title={`Toggle Bypass Package Grant Throttle (Current Value: ${economyStore.grants.debugBypassPackageGrantThrottle})`}
        onPress={() => economyStore.grants.debugToggleBypassPackageGrantThrottle()}
      />
    );
    section.addCell(Object.assign(throttle, { title: 'Toggle Bypass Package Grant Throttle' }));
    return section;
  }
}
