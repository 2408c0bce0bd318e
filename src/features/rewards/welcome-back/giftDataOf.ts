/*
 * Turns the answer to a grant into the data the gift dialogs show. Coins and power-ups become
 * normal rewards and tiles become special ones, which get a page of their own.
 */
import type { EconomyStore, GrantAnswer } from '@/features/economy';
import { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { MysteryBoxTileReward } from '../models/MysteryBoxTileReward';

/** What the dialogs of a gift show of the server's answer: coins, power-ups and paint. */
export function giftDataOf(
  { package_products = [] }: GrantAnswer,
  economyStore: EconomyStore,
  coinBalanceBefore: number,
): MysteryBoxRewardsData {
  const isNormal = (productId: string) =>
    economyStore.isProductCoinType(productId) ||
    economyStore.isProductPowerup(productId) ||
    economyStore.isProductGuildsDailyPuzzlePowerup(productId);
  const gift = new MysteryBoxRewardsData();
  gift.coinBalanceBefore = coinBalanceBefore;
  // Products of other kinds are left out of the display. An answer without a product list gives a
  // gift with no rewards, not an error.
  for (const { product_identifier: productIdentifier, quantity: grantedCount } of package_products) {
    if (isNormal(productIdentifier)) gift.normalRewards.push({ productIdentifier, grantedCount });
    else if (economyStore.isProductCustomTile(productIdentifier)) {
      gift.specialRewards.push(new MysteryBoxTileReward(productIdentifier, grantedCount));
    }
  }
  return gift;
}
