/*
 * Registers the feature's notifications with the debug tools as a side effect of being imported,
 * and passes on the menu section.
 */
import { debugNotifications, kDebugContentIdentifier } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import {
  PersonalDailyGoalsStreaksNotificationType,
  PersonalGoalsNotificationType,
} from '@/shell/notifications/local/notificationTypes';

export { DebugMenuSectionPersonalGoals } from './DebugMenuSectionPersonalGoals';

debugNotifications.register({
  title: 'New goals',
  // A function, so the identifier is put together only when the notification is asked for.
  request: () => ({
    identifier: {
      feature: LocalNotificationFeature.PersonalGoals,
      type: PersonalGoalsNotificationType.NewGoals,
      contentIdentifier: kDebugContentIdentifier,
    },
  }),
});

// Going through the type's values gives a newly added one its own entry here, titled with its raw
// value.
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
