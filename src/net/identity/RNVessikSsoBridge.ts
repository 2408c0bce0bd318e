/** The single sign-on that the maker's games on this device share. */
export interface RNVessikSsoBridge {
  getSsoToken(): Promise<{ readonly sso_token?: { readonly token?: string } | null } | null>;
  /** Takes the identity data as JSON. */
  setSsoToken(identity: string): Promise<void>;
  deleteSsoToken(userAccountId: string): Promise<void>;
}
