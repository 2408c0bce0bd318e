import type { LocalNotificationFeature } from './LocalNotificationFeature';

/** Under what a feature knows one of its notifications. */
export interface LocalNotificationIdentifier {
  readonly feature: LocalNotificationFeature;
  /** A member of the feature's own table in `notificationTypes`. */
  readonly type: string;
  /** Tells notifications of one type apart. */
  readonly contentIdentifier: string;
}

/** For features that have at most one notification of a type. */
export const kDefaultLocalNotificationContentIdentifier = 'default';
