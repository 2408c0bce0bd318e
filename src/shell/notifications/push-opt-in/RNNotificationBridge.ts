import type { AuthorizationStatus } from './AuthorizationStatus';

/** Notifications from the server, which the native part receives and shows. */
export interface RNNotificationBridge {
  fetchAuthorizationStatus(): Promise<AuthorizationStatus>;
}
