import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { CustomizationSection } from '@/features/economy';
import { findInventory } from '@/shell/tabs/findInventory';

/** The inventory's screen. */
export class DebugMenuSectionInventoryScreen {
  static createSection({ navigationService }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inventory');
    const { isV2Enabled } = DependencyContainer.get(ScreenStoreTypes.Inventory);
    section.addCellModel({ title: `Inventory 2.0 is ${isV2Enabled ? 'Enabled 🧚' : 'Disabled'}` });
    section.addCellModel({
      title: 'Open Inventory',
      onPress: () => navigationService.navigate(findInventory(CustomizationSection.InProgress)),
    });
    return section;
  }
}
