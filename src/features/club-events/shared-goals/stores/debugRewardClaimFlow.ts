/*
 * Builds the claim for the current milestone from what the device already holds. The milestone's
 * rewards become coin products, named from the economy's product map, and the last milestone adds
 * the made-up box as package products. Besides returning the claim it raises the season pass
 * progress, and that comes after the check, so a refused claim changes nothing.
 */
import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { MilestoneClaim } from '../models/sharedGoal';
import type { Milestones } from './Milestones';

/** Made up, for the last milestone. */
const inBox: Readonly<Record<string, number>> = {
  [ids.kStoreCoinProductId]: 3,
  [ids.kStoreHeatMapProductId]: 3,
  [ids.kStoreHindsightProductId]: 3,
  [ids.kStoreSwapPlusProductId]: 3,
  [ids.kStoreTileBoostPowerupProductId]: 3,
  [ids.kStoreWordFinderProductId]: 3,
  [ids.kGuildsCoin]: 5,
  [ids.kQuickPlayEventsEnergyProductId]: 5,
};

/** For developers: claims a milestone on this device alone. Fails where there is nothing to claim. */
export function debugRewardClaimFlow({
  all,
  completedAt,
  currentIndex: index,
  isEligible,
}: Milestones): MilestoneClaim {
  // With four milestones, index 3 is the last and gets the box, while index 4 has no entry and
  // throws.
  const milestone = all[index];
  if (!milestone || !isEligible(index)) throw new Error('There is nothing to claim');
  const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  const updated_at = TimeUtils.serverDateString;
  const keys = milestone.rewards[ids.kPGLDooberProductId]?.quantity;
  // A milestone without this reward, or with a quantity of 0, leaves the season pass alone, and so
  // does a missing season pass store.
  if (keys) DependencyContainer.find(DomainStoreTypes.SeasonPass)?.optimisticallyAddToProgress(keys);
  return {
    coin_products: Object.entries(milestone.rewards).map(([product_identifier, { quantity }]) => {
      const { product_name = '', product_type = '' } = productMap.get(product_identifier) ?? {};
      return { product_identifier, product_name, product_type, quantity, updated_at };
    }),
    package_products:
      index < all.length - 1
        ? []
        : Object.entries(inBox).map(([product_identifier, quantity]) => ({
            product_identifier,
            product_name: '',
            product_type: '',
            quantity,
            updated_at,
          })),
    package_thumbnail: 'mystery_box_bronze_04',
    reward_package: 'lrm3_guild_mb_roll_reward',
    last_claimed_milestone_completion_timestamp: completedAt(index)!,
  };
}
