/** How the realtime channel behaves, as the remote configuration says. Changes apply from the next connection on. */
export interface WhirraFlavor {
  /** The whole address of the server. */
  readonly hostname: string;
  /** Seconds between two signs of life. */
  readonly pingTimeInterval: number;
  /** The n-th attempt to reconnect waits this many seconds to the power of n, or a little less. */
  readonly reconnectDelay: number;
  readonly maxReconnectAttempts: number;
}
