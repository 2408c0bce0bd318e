/** Why players are asked about the social network again. */
export enum FacebookReconnectionType {
  /** The account was connected once. */
  Reconnect = 'reconnect',
  /** The app may not read the player's data there any more. */
  DataReauthorization = 'data_reauthorization',
}
