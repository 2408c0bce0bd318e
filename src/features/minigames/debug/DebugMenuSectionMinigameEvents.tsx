import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

/** Has events that need no server. */
export class DebugMenuSectionMinigameEvents {
  static createSection({ dialogUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Minigame Events');
    const mock = DependencyContainer.get(DomainStoreTypes.MinigameEventsMock);
    section.addCellModel({
      title: `Toggle Mock Events (initial: ${mock.isMockDataEnabled ? 'on' : 'off'})`,
      onPress: () => {
        mock.toggleMock(!mock.isMockDataEnabled);
        const message = `They are ${mock.isMockDataEnabled ? 'on' : 'off'}. Restart the app.`;
        dialogUIStore.show(() => (
          <StandardDialog title="Mock Events" message={message} buttonText={loc('dialog_ok')} />
        ));
      },
    });
    return section;
  }
}
