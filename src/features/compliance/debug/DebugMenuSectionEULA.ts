import { DependencyContainer } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { kTerms } from '../terms/TermsStore';

/** Has the device forget which terms the player has accepted: their dialog comes back. */
export class DebugMenuSectionEULA {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('EULA');
    DebugMenuSectionEULA.addResetAcceptedEULAIds(section, stores);
    return section;
  }

  static addResetAcceptedEULAIds(section: DebugMenuItemModel, { userStore }: DebugMenuStores): void {
    section.addCellModel({
      title: 'Reset Accepted EULA Ids',
      onPress: () => userStore.loggedInUser && DependencyContainer.get(kTerms).askAgain(),
    });
  }
}
