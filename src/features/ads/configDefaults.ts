import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';
import { kHourInMillis } from '@/core/time/TimeConstants';

/** The configuration that ads read. */
export const configDefaults = {
  /** Coins for a film when the server has no further step: as many as for the last one. */
  W2EFallbackCoinReward: clamped(25, 1),
  /** The slot from which each edition gets its films. */
  LorimoFreeTavoRewardedAdName: 'lrm1_rewarded',
  NewLorimoLrm2TavoRewardedAdName: 'lrm2_rewarded',
  TavoRewardedAdName: 'lrm3_rewarded',
  /** Which offers the offerwall shows. */
  TapjoyPlacementId: 'main_store',
  /** How long after a visit to the offerwall the app looks for coins when the player returns. */
  TapjoyRewardCheckTimeMillis: 24 * kHourInMillis,
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
