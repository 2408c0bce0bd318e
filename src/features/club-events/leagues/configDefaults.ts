import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';

/** In seconds. When a week is almost over, boards are asked for more often. */
export const configDefaults = {
  GuildsLeaderboardAlmostOverThresholdInSec: 3600,
  GuildsLeaderboardAlmostOverFreshnessIntervalInSec: clamped(15, 5),
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
