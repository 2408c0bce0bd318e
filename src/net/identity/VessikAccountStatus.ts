/** What the identity service knows of a login. */
export const VessikAccountStatus = {
  /** The account has played this game: it can be recovered. */
  GameAccountExists: 'GameAccountExists',
  /** The account has played only the maker's other games. */
  UserAccountExists: 'UserAccountExists',
  NotFound: 'NotFound',
} as const;
export type VessikAccountStatus = (typeof VessikAccountStatus)[keyof typeof VessikAccountStatus];
