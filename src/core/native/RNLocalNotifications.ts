/** What a permission is asked for. */
type NotificationPermission = 'alert' | 'badge' | 'sound';

export interface LocalNotification {
  /** A positive whole number below 2^31. */
  readonly id: number;
  readonly channelId: string;
  /** When it is due: milliseconds of the device's clock. */
  readonly date: number;
  readonly title: string;
  readonly message: string;
  /** Names of pictures in the native part. */
  readonly largeIcon: string;
  readonly smallIcon: string;
  /** The id as a text, or `kInlineOnlyTag`. */
  readonly tag: string;
  /** Only of a notification that the native part has scheduled by itself: the script does not know its id. */
  readonly identifier?: { readonly feature: string; readonly type: string; readonly contentIdentifier: string };
}

/** The tag of notifications that the device leaves to the app: they are for players who have it open. */
export const kInlineOnlyTag = 'inline_only';

/** A notification is due while the player has the app open. The device shows none then; its body is the notification. */
export const kLocalNotificationReceived = 'LocalNotificationReceived';

/**
 * The notifications that the device shows at a set time, without a server. A tap on one opens the app and is reported
 * as `HandleRNLocalNotificationAction`.
 */
export interface RNLocalNotifications {
  createChannel(channel: { id: string; name: string; description: string; sound: string }): void;
  /** Called once at each launch. `popInitialNotification`: the one whose tap has started the app is reported too. */
  configure(options: { permissions: readonly NotificationPermission[]; popInitialNotification: boolean }): void;
  /** Kept also while the player has not allowed notifications: it shows if they have by then. */
  schedule(notification: LocalNotification): void;
  /** Whether it is still to come or on screen already. */
  cancel(id: number): void;
  cancelAll(): void;
  /** Asks the player once in the app's life. Settles when they have answered, at once if they have done so before. */
  requestPermissions(permissions: readonly NotificationPermission[]): Promise<unknown>;
}
