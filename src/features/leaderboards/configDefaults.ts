import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  LeaderboardsCurrentDataFreshnessIntervalInSec: 60,
  LeaderboardsPreviousDataFreshnessIntervalInSec: 3600,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
