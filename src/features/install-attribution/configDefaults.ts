import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';
import { kMinuteInSeconds } from '@/core/time/TimeConstants';

/** The configuration that this feature reads. */
export const configDefaults = {
  /** Told to the ad network when the server cannot say what the installation is worth. */
  ConversionValueErrorValue: clamped(0, 0, 63),
  ConversionValuePollingEnabled: true,
  ConversionValuePollingIntervalInSec: clamped(5 * kMinuteInSeconds, 30),
  /** How long after the installation the ad network still listens. */
  ConversionValueWindowInDays: clamped(3, 0),
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
