import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  LeaderboardsCurrentDataFreshnessIntervalInSec: 60,
  LeaderboardsPreviousDataFreshnessIntervalInSec: 3600,
  HubixLeaderboardFreshnessIntervalInSec: 60,
  /** The notice at a week's end comes no earlier in the day, by the device's clock. */
  LeaderboardRollOverNotifHour: 9,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
