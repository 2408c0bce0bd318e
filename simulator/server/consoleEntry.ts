/** One line of the simulator's console. Services add kinds of their own. */
export type ConsoleEntry = {
  readonly id: number;
  /** The server's clock, in milliseconds. */
  readonly time: number;
  readonly kind: 'request' | 'server' | 'analytics' | 'log' | 'metrics' | 'socket' | (string & {});
  readonly title: string;
  readonly details?: unknown;
  /** Of a request. */
  readonly status?: number;
  readonly duration?: number;
  /** The device that caused it, where that is known. */
  readonly device?: string;
};
