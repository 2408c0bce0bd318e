import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { type ClaimableItemModel, PackageUtils } from '@/features/economy';
import type { MysteryBoxRewardsData } from '@/features/rewards';
import type { ClaimedGoods } from '../rewards/readClaim';

type Claimables = readonly ClaimableItemModel[];

/** Once they are claimed, the server has said what was in them. */
function sourcesOf({ claimResponse }: MysteryBoxRewardsData, claimables: Claimables) {
  if (claimResponse) {
    const entries = Object.values(claimResponse).flat();
    return entries.map(({ data, package: contents }) => ({
      isVip: data?.vip === true,
      ids: Object.keys(contents ?? {}),
    }));
  }
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  return claimables.map(({ data }) => {
    const { package_identifier: id = '', vip } = data;
    const contents = PackageUtils.createProductMap(economyStore.getPackageModel(id)) ?? {};
    return { isVip: vip === true, ids: [id, ...Object.keys(contents)] };
  });
}

/** What a season has left for the player, that of the VIP side first. */
export function goodsLeft(rewards: MysteryBoxRewardsData, claimables: Claimables): readonly ClaimedGoods[] {
  const sources = sourcesOf(rewards, claimables);
  const comesFrom = (id: string, side: boolean) => sources.some(({ ids, isVip }) => isVip === side && ids.includes(id));
  return [...rewards.normalRewards, ...rewards.specialRewards]
    .map(({ dooberFastImageSource, grantedCount, productIdentifier }) => ({
      productIdentifier,
      grantedCount,
      dooberFastImageSource,
      isVip: comesFrom(productIdentifier, true) && !comesFrom(productIdentifier, false),
      rewardLevel: undefined,
      packageIdentifier: undefined,
    }))
    .sort((one, other) => Number(other.isVip) - Number(one.isVip));
}
