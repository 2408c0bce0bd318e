import type { ReactNode } from 'react';
import type { LocalNotificationIdentifier } from './LocalNotificationIdentifier';

/** What a notification reads. */
export interface LocalNotificationText {
  readonly title?: string | undefined;
  readonly message?: string | undefined;
}

/** What a feature says of one kind of notification. */
export interface LocalNotificationConfig {
  /** Called when the notification is scheduled. Null, and there is none. `extraParams` are the feature's own. */
  readonly info?: () => (LocalNotificationText & { readonly extraParams?: object | undefined }) | null;
  /** Where a tap leads. It runs once the player is signed in. */
  readonly action?: (identifier: LocalNotificationIdentifier) => unknown;
  /** Draws it for a player who has the app open; without it the banner shows title and message. */
  readonly renderInlineContent?: () => ReactNode;
  readonly onShowInline?: () => unknown;
  /** Only for players who have the app open. */
  readonly showOnlyInlineNotif?: boolean;
}

/** A store whose feature has notifications. `LocalNotificationStoreMap` leads to it. */
export interface LocalNotificationProvider {
  /** A tap waits for it. */
  readonly whenInitialized: Promise<unknown>;
  /** Nothing for a type that it does not know. */
  getLocalNotificationConfig(identifier: LocalNotificationIdentifier): LocalNotificationConfig | null | undefined;
}

export const isLocalNotificationProvider = (store: unknown): store is LocalNotificationProvider =>
  typeof (Object(store) as Partial<LocalNotificationProvider>).getLocalNotificationConfig === 'function';
