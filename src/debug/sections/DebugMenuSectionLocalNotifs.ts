/*
 * Offers two tests that the local notification store carries out itself, and a cell for each
 * notification that is registered when the section is created.
 */
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { debugNotifications, notifySoon } from '../tools/debugNotifications';

/** Local notifications, ten seconds after a tap: those that features would schedule for themselves. */
export class DebugMenuSectionLocalNotifs {
  static createSection({ localNotificationStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Local Notifications');
    section.addCellModel({
      title: 'Test, at once',
      priority: 2,
      onPress: () => localNotificationStore.testLocalNotif(),
    });
    section.addCellModel({
      title: 'Test, in 5 seconds',
      priority: 1,
      onPress: () => localNotificationStore.testScheduledLocalNotif(),
    });
    for (const { title, request } of debugNotifications.all()) {
      // The request is built at the tap, so it can reflect the state of that moment and not that
      // of the menu's creation.
      section.addCellModel({ title, onPress: () => notifySoon(request()) });
    }
    return section;
  }
}
