export enum WhirraConnectionStatus {
  Disconnected = 'Disconnected',
  /** From the first step until the server has opened a session. */
  Connecting = 'Connecting',
  Connected = 'Connected',
  Disconnecting = 'Disconnecting',
}
