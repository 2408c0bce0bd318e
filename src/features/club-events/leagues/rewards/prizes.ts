/*
 * Turns the rewards of a rank, a record by product id, into an ordered list of prizes, and finds
 * the picture and the name of a prize.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { getPackageImage, getProductImage } from '@/features/economy';
import { getBoxTitle, isBoxAssetName } from '@/features/rewards';
import type { RankReward, RankRewards } from '../models/GuildsLeaderboardRewardConfigModel';

export interface Prize extends RankReward {
  readonly productId: string;
}

export const isBox = ({ roll_definition }: RankReward): boolean => roll_definition !== undefined;

/** Boxes first. */
export function prizesIn(rewards: RankRewards | undefined): readonly Prize[] {
  // The id is written last, so the record's key wins over a field of that name in the reward.
  // Missing rewards give an empty list.
  const prizes = Object.entries(rewards ?? {}).map(([productId, reward]) => ({ ...reward, productId }));
  // Filtering twice keeps the given order within both groups: coins, box, gems becomes box, coins,
  // gems.
  return [...prizes.filter(isBox), ...prizes.filter(prize => !isBox(prize))];
}

/**
 * Products that are not boxes try the picture of their own id first, and fall back on the
 * thumbnail.
 */
export const pictureOf = ({ productId, thumbnail }: Prize) =>
  isBoxAssetName(thumbnail) ? getPackageImage(thumbnail) : (getProductImage(productId) ?? getPackageImage(thumbnail));

/** "60 club coins", or what the box is called. */
export function nameOfPrize({ productId, quantity = 1, thumbnail }: Prize): string {
  // Returns before the economy store is asked, so that no coin product is looked up or added for a
  // box. The quantity is left out of its name.
  if (isBoxAssetName(thumbnail)) return getBoxTitle(thumbnail);
  const { client_configs, localizedProductName } = DependencyContainer.get(
    DomainStoreTypes.Economy,
  ).getOrAddCoinProduct(productId);
  const name = client_configs ? localizedProductName : afterNumber(loc(productId, { count: quantity }));
  return `${numberText(quantity)} ${name}`;
}
