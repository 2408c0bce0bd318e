/** The platform's own sign-in. */
export interface RNAppleSignIn {
  /** Shows the system's sheet. Fails with an `AppleSignInFailure`. */
  requestLogin(scopes: readonly ('email' | 'fullName')[]): Promise<AppleSignInResponse | null>;
  getCredentialState(user: string): Promise<AppleCredentialState>;
}

export type AppleSignInResponse = {
  readonly user: string;
  /** Only at the first sign-in. */
  readonly email?: string | null;
  readonly authorizationCode?: string | null;
};

type AppleCredentialState = 'authorized' | 'revoked' | 'notFound';

export const AppleSignInErrorCode = { Cancelled: 'cancelled', Unknown: 'unknown' } as const;
export type AppleSignInFailure = { readonly code?: string; readonly message?: string };
