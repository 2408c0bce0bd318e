import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { kDayInMillis, kHourInSeconds } from '@/core/time/TimeConstants';

export const configDefaults = {
  /** The app asks for changes no more often. */
  CollectionIdsDataFreshnessIntervalInSec: kHourInSeconds,
  /** Between two offers of things for which the coins suffice. */
  CollectionItemUnlockableDialogCooldownMs: kDayInMillis,
  /** Between two reminders. */
  CollectionReminderDialogCooldownMs: 3 * kDayInMillis,
  /** A collection is about to end when fewer days are left. */
  CollectionReminderOverlayDaysCount: 3,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
