/** The native part's own ties to the social network. */
export interface RNSocialBridge {
  /** Connects the player where the identity service does not. Takes the place from which the player asked. */
  invokeFacebookConnect(source: string): Promise<boolean>;
  disconnectFromFacebook(): void;
  /** The network lets apps read a player's data for some time only. */
  isDataAccessExpired(): Promise<boolean>;
  /** Asks the player to renew that. */
  reauthorizeDataAccess(): Promise<boolean>;
}
