import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

const kMessage =
  'The badging has been reset. If there are live events/challenges within the badge time to live interval the Events Tab will be badged';

export class DebugMenuSectionEventsTab {
  static createSection({ dialogUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Events Tab');
    section.addCellModel({
      title: 'Reset Badging',
      onPress: () => {
        DependencyContainer.get(ScreenStoreTypes.InGameEvents).resetBadging();
        dialogUIStore.show(() => (
          <StandardDialog title="Events Tabs Badging" message={kMessage} buttonText={loc('dialog_ok')} />
        ));
      },
    });
    return section;
  }
}
