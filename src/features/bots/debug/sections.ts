import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import type { DebugMenuAction } from '@/debug/menu/DebugMenuActionsCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { DebugMenuSectionBasePracticePartners } from './DebugMenuSectionBasePracticePartners';

/** The bots who show among the suggested players. */
export class DebugMenuSectionPracticePartners {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    return DebugMenuSectionBasePracticePartners.createSection('Practice Partners', stores);
  }
}

/** The bots whom anybody may challenge. */
export class DebugMenuSectionOpenPracticePartners {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const own = Object.create(stores, {
      basePracticePartnersStore: { get: () => DependencyContainer.get(DomainStoreTypes.OpenPracticePartners) },
      basePracticePartnersForcedAutostartStore: {
        get: () => DependencyContainer.get(ScreenStoreTypes.OpenPracticePartnersForcedAutostart),
      },
    }) as DebugMenuStores;
    const actions = this.getActions(own);
    return DebugMenuSectionBasePracticePartners.createSection('Open Practice Partners', own, actions);
  }

  static getActions({ openPracticePartnersUIStore }: DebugMenuStores): readonly DebugMenuAction[] {
    return [
      {
        title: 'Show "Max Games" Dialog',
        onPress: () => openPracticePartnersUIStore.showMaxOpenPracticePartnersGameDialog(),
      },
      {
        title: 'Start OPP Create Game Flow',
        onPress: () => openPracticePartnersUIStore.startCreateOpenPracticePartnersFlow(),
      },
    ];
  }
}

/** Games against the device. */
export class DebugMenuSectionPracticeMode {
  static createSection({ gameStore, practiceModeUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Practice Mode');
    section.addCellModel({
      title: 'Start the First Game',
      onPress: async () => gameStore.openGame((await practiceModeUIStore.startOnboardingGame()).id),
    });
    return section;
  }
}
