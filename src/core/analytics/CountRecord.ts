import type { TrackMethod } from './TrackMethod';

/** One thing that happened, in words from the coarse to the fine. Words that do not apply are left out. */
export type CountRecord = {
  readonly counter: string;
  readonly kingdom?: string;
  /** Null is sent, where the tables expect to hear of nothing. */
  readonly phylum?: string | null;
  readonly class?: string | null;
  readonly family?: string | false;
  readonly genus?: string | null;
  /** How many, how much or which. */
  readonly value?: number | string;
  readonly attribute?: string | null;
};

/** What a helper is given that counts under a counter of its own. */
export type CountWords = Omit<CountRecord, 'counter'>;

/** A record of any kind as it travels. */
export type StampedRecord = {
  readonly [field: string]: unknown;
  /** Seconds on the server's clock. */
  readonly clientDeviceTs: number;
  readonly tallyoEvent: TrackMethod;
};
