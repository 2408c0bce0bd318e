import { debugNotifications, kDebugContentIdentifier } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { PersonalDailyGoalsStreaksNotificationType } from '@/shell/notifications/local/notificationTypes';

export { DebugMenuSectionPersonalGoals } from './DebugMenuSectionPersonalGoals';

for (const type of Object.values(PersonalDailyGoalsStreaksNotificationType)) {
  debugNotifications.register({
    title: `Days in a row: ${type}`,
    request: () => ({
      identifier: {
        feature: LocalNotificationFeature.PersonalDailyGoalStreaks,
        type,
        contentIdentifier: kDebugContentIdentifier,
      },
    }),
  });
}
