import { registry } from '@/core/slots/registry';
import type { LocalNotificationRequest } from '@/shell/notifications/local/LocalNotificationStore';

/** A feature's own notification, to see what it says and where it leads. */
export interface DebugNotification {
  /** Names the notification. */
  readonly title: string;
  /** Called when somebody asks for it. */
  readonly request: () => Omit<LocalNotificationRequest, 'date'>;
}

/** A feature registers its own where it exports its sections. */
export const debugNotifications = registry<DebugNotification>('debugNotifications');

/** Marks a notification that is not about one particular thing. */
export const kDebugContentIdentifier = 'Debug';
