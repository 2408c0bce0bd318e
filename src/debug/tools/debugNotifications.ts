import type { LocalNotificationRequest } from '@/shell/notifications/local/LocalNotificationStore';

/** A feature's own notification, to see what it says and where it leads. */
export interface DebugNotification {
  /** Names the notification. */
  readonly title: string;
  /** Called when somebody asks for it. */
  readonly request: () => Omit<LocalNotificationRequest, 'date'>;
}

const notifications: DebugNotification[] = [];

export const debugNotifications: readonly DebugNotification[] = notifications;

/** A feature calls this where it exports its sections. */
export const registerDebugNotifications = (...added: DebugNotification[]): void => void notifications.push(...added);

/** Marks a notification that is not about one particular thing. */
export const kDebugContentIdentifier = 'Debug';
