/** Whether the app may notify the player, as the system says. */
export const AuthorizationStatus = {
  Authorized: 'Authorized',
  Denied: 'Denied',
  /** The player has not been asked yet. */
  NotDetermined: 'NotDetermined',
} as const;

export type AuthorizationStatus = (typeof AuthorizationStatus)[keyof typeof AuthorizationStatus];

/** What the native part is told of the opt-in offer. */
export const IncentivizedNotificationEnabledStatus = {
  awaitingFetch: 'awaitingFetch',
  enabled: 'enabled',
  disabled: 'disabled',
} as const;

/** Whether the player is promised coins for allowing notifications. */
export enum IncentivizedNotificationType {
  WithReward,
  WithoutReward,
}
