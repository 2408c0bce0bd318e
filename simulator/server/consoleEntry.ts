/** A line of the simulator's console. Services add kinds of their own. */
export type ConsoleEntry = ConsoleLine & {
  readonly id: number;
  readonly kind: 'request' | 'server' | 'analytics' | 'log' | 'metrics' | 'socket' | (string & {});
  /** The lines of a batch, one for each of its records. */
  readonly records?: readonly ConsoleLine[];
};

export type ConsoleLine = {
  /** The server's clock, in milliseconds. */
  readonly time: number;
  readonly kind: string;
  readonly title: string;
  readonly details?: unknown;
  /** Requests have one. */
  readonly status?: number;
  readonly duration?: number;
  /** The device that caused it, where that is known. */
  readonly device?: string;
};
