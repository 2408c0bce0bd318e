/*
 * Builds made-up rewards from product ids through the same store method that real grants use, so
 * the dialogs can be seen without a claim.
 */
import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';

const few = [
  ids.kStoreCoinProductId,
  ids.kStoreHeatMapProductId,
  ids.kStoreHindsightProductId,
  ids.kStoreSwapPlusProductId,
];

/** For developers: rewards that nobody is given, three of each. */
export function sampleRewards(
  goods: readonly string[] = few,
  special: Readonly<Record<string, number>> = { tileset_iris: 5, [ids.kMysteryBoxDooberProductId]: 5 },
): MysteryBoxRewardsData {
  const rewards = new MysteryBoxRewardsData();
  // The special amounts are spread last, so they win where an id is in both.
  DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsDataWithoutUserSync(rewards, {
    ...Object.fromEntries(goods.map(id => [id, 3])),
    ...special,
  });
  return rewards;
}
