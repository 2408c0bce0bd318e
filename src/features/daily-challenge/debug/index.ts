import { debugNotifications, kDebugContentIdentifier } from '@/debug/tools/debugNotifications';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { DailyChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';

export { DebugMenuSectionDailyChallenge } from './DebugMenuSectionDailyChallenge';

for (const type of Object.values(DailyChallengeNotificationType)) {
  debugNotifications.register({
    title: `Daily challenge: ${type}`,
    request: () => ({
      identifier: {
        feature: LocalNotificationFeature.DailyChallenge,
        type,
        contentIdentifier: kDebugContentIdentifier,
      },
    }),
  });
}
