/** Whether the app may notify the player, as the system says. */
export const AuthorizationStatus = {
  Authorized: 'Authorized',
  Denied: 'Denied',
  /** The player has not been asked yet. */
  NotDetermined: 'NotDetermined',
} as const;

export type AuthorizationStatus = (typeof AuthorizationStatus)[keyof typeof AuthorizationStatus];
