/** How a player signs in. */
export const AuthenticationMethod = {
  /** The e-mail screens have proved the address already. */
  Email: 'Email',
  Facebook: 'Facebook',
  Apple: 'Apple',
  /** With what another of the maker's games left on the device. */
  Sso: 'Sso',
} as const;
export type AuthenticationMethod = (typeof AuthenticationMethod)[keyof typeof AuthenticationMethod];
