import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Joins the notices that developers can show without waiting for what they tell of. */
export class DebugMenuSectionBotNotice {
  static createSection({ soloChallengeUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Inline Notifications');
    section.addCellModel({
      title: 'Trigger SC Bot Notif',
      onPress: () => soloChallengeUIStore.botNotice.debugUpdateBotAvailableNotif(),
    });
    return section;
  }
}
