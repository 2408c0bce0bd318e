import type { ConfigValues } from './config/ConfigDefaults';
import { numberMap } from './config/configMaps';
import { clamped } from './config/ConfigRule';
import { kMinuteInSeconds } from './time/TimeConstants';

/** The configuration that this room reads. */
export const configDefaults = {
  /** Experiments that the crash reporter files with each report. */
  BugsnagExperiments: [] as readonly string[],
  /** Whether players keep their state only on each device. */
  DisableStorageService: false,
  /** Player ids. */
  LogServiceAllowListedPlids: [] as readonly number[],
  /** How many of a hundred players send the logs of a source. */
  LogServiceSampleRates: numberMap({}),
  OptimizationPreAuthFreshnessIntervalInSec: 15 * kMinuteInSeconds,
  OptimizationWarmLaunchFreshnessIntervalInSec: 15 * kMinuteInSeconds,
  RNChallengeExponentialBackoffInitialDurationInMs: clamped(500, 100, 10_000),
  RNChallengeExponentialRetryCount: clamped(3, 0, 10),
  RNChallengeUseExponentialRetry: false,
  /** Analytics records that fill a batch, and how many wait at most. */
  TallyoCacheLength: clamped(15, 1, 1000),
  TallyoQueueLength: clamped(100, 1, 10_000),
};

declare module './config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
