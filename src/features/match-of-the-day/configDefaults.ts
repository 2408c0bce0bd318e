import type { ConfigValues } from '@/core/config/ConfigDefaults';
import { clamped } from '@/core/config/ConfigRule';

export const configDefaults = {
  /** After how many moves of the player the server gives the box. */
  MatchOfTheDayMovesForReward: clamped(5, 1),
  MatchOfTheDayRewardPackage: 'lrm3_mystery_box_bronze_01',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
