import { RetryPolicy } from '@/core/servers/RetryPolicy';

export type RetrySettings = {
  readonly retries: number;
  /** In milliseconds, before retry 1, 2, … */
  readonly delay: (retry: number) => number;
};

/** Until the remote configuration has been read. */
export const kRNChallengeExponentialBackoffInitialDurationInMsDefault = 500;
export const kRNChallengeExponentialRetryCountDefault = 3;

/** What each `RetryPolicy` means in numbers. */
export class RetrySettingsTable {
  readonly maxExponentialRetries = 5;
  exponentialBackoffInitialDurationInMs = kRNChallengeExponentialBackoffInitialDurationInMsDefault;
  exponentialRetryCount = kRNChallengeExponentialRetryCountDefault;

  retrySettingsForPolicy(policy = RetryPolicy.None): RetrySettings {
    switch (policy) {
      case RetryPolicy.Once:
        return { retries: 1, delay: () => 0 };
      case RetryPolicy.Exponential:
        return { retries: this.maxExponentialRetries, delay: exponentialDelay };
      case RetryPolicy.CustomExponential:
        return { retries: this.exponentialRetryCount, delay: this.customExponentialDelay };
      default:
        return kNoRetries;
    }
  }

  readonly customExponentialDelay = (retry = 1): number =>
    2 ** Math.max(0, retry - 1) * this.exponentialBackoffInitialDurationInMs;
}

const kNoRetries: RetrySettings = { retries: 0, delay: () => 0 };

/** Doubles from 200 ms on; the random part keeps a thousand devices from coming back together. */
export const exponentialDelay = (retry: number): number => 2 ** retry * 100 * (1 + Math.random() * 0.2);
