/** The kinds of login that the identity service knows. */
export const VantrelIdentityLoginType = {
  AGC: 'AGC',
  /** The answer to a security challenge. */
  CAPTCHA: 'CAPTCHA',
  EmailAuthcode: 'EMAIL_AUTHCODE',
  EmailPassword: 'EMAIL_PASSWORD',
  EmailUnverified: 'EMAIL_UNVERIFIED',
  FB: 'FB',
  GPG: 'GPG',
  PASSWORD: 'PASSWORD',
  SIWA: 'SIWA',
  /** The single sign-on that the native part keeps for all of the maker's games. */
  SSO: 'SSO',
} as const;
export type VantrelIdentityLoginType = (typeof VantrelIdentityLoginType)[keyof typeof VantrelIdentityLoginType];

/** Who signs in, and what proves it. */
export type VantrelIdentityLogin = {
  /** An e-mail address or an id at the social network; a token needs none. */
  readonly id?: string;
  /** A code, a password, a token. Absent where the identity is only named. */
  readonly secret?: string;
  readonly type: VantrelIdentityLoginType;
};
