import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DebugChallengeProgressSelector } from '@/debug/controls/DebugChallengeProgressSelector';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Joins the notices that developers can show without waiting for what they tell of. */
export class DebugMenuSectionFlashEvents {
  static createSection({ dialogUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inline Notifications');
    section.addCellModel({
      title: 'Simulate Challenge (Flash Event) Progress Event',
      onPress: () => {
        const { currentChallenges = [] } = DependencyContainer.get(DomainStoreTypes.FlashEvent);
        const event = currentChallenges[Math.floor(Math.random() * currentChallenges.length)];
        if (!event) return;
        const flashEventUIStore = DependencyContainer.get(ScreenStoreTypes.FlashEvent);
        dialogUIStore.show(() => (
          <DebugChallengeProgressSelector
            confirmHandler={shares => flashEventUIStore.debugHandleChallengeProgressForInlineNotif(event, shares)}
          />
        ));
      },
    });
    return section;
  }
}
