/** Why players are asked about the social network again. */
export const FacebookReconnectionType = {
  /** The account was connected once. */
  Reconnect: 'reconnect',
  /** The app may not read the player's data there any more. */
  DataReauthorization: 'data_reauthorization',
} as const;
export type FacebookReconnectionType = (typeof FacebookReconnectionType)[keyof typeof FacebookReconnectionType];
