interface RefreshedToken {
  readonly expiry: number;
  readonly token: string;
}

/** What the native part's sign-in does for developers only. */
export interface RNAuthBridgeForDebugging {
  /** Takes the tokens over as if the server had just renewed them. */
  handleRefreshTokenResponse(answer: {
    readonly game_token: RefreshedToken;
    readonly network_token: RefreshedToken;
    readonly vantrel_account_id?: string | undefined;
  }): void;
}
