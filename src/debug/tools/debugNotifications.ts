import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { registry } from '@/core/slots/registry';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { LocalNotificationRequest } from '@/shell/notifications/local/LocalNotificationStore';

/** A feature's own notification, to see what it says and where it leads. */
interface DebugNotification {
  /** Names the notification. */
  readonly title: string;
  /** Called when somebody asks for it. */
  readonly request: () => Omit<LocalNotificationRequest, 'date'>;
}

/** A feature registers its own where it exports its sections. */
export const debugNotifications = registry<DebugNotification>('debugNotifications');

const kDelay = 10 * kSecondInMillis;

/** Shows it ten seconds from now: time enough to leave the app. */
export const notifySoon = (request: Omit<LocalNotificationRequest, 'date'>): unknown =>
  DependencyContainer.get(DomainStoreTypes.LocalNotification).scheduleLocalNotification({
    ...request,
    date: new Date(Date.now() + kDelay),
    isExact: true,
  });

/** Marks a notification that is not about one particular thing. */
export const kDebugContentIdentifier = 'Debug';
