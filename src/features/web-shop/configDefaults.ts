import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';

export const configDefaults = {
  MercovaEnabled: true,
  /** The small store for coins leads there, too. */
  MercovaInMiniStore: true,
  /** How long after a visit to the shop each return to the app looks for new coins. */
  MercovaPurchaseCoinSyncEagerTimeInMs: kHourInMillis,
  MercovaPurchaseCheckIntervalInMs: clamped(5 * kMinuteInMillis, kMinuteInMillis),
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
