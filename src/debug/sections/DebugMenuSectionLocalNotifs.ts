import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { debugNotifications } from '../tools/debugNotifications';

const kDelay = 10 * kSecondInMillis;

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
      const schedule = () =>
        localNotificationStore.scheduleLocalNotification({
          ...request(),
          date: new Date(Date.now() + kDelay),
          isExact: true,
        });
      section.addCellModel({ title, onPress: schedule });
    }
    return section;
  }
}
