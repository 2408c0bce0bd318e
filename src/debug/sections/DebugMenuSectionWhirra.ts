import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** The realtime channel. */
export class DebugMenuSectionWhirra {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Whirra');
    this.addToggleWhirra(section, stores);
    return section;
  }

  private static addToggleWhirra(section: DebugMenuItemModel, { whirraService }: DebugMenuStores): void {
    section.addCellModel({ title: 'Toggle Whirra Session', onPress: () => whirraService.toggleSession() });
  }
}
