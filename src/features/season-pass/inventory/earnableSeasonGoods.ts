import { computed, type IComputedValue } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { SeasonReward } from '@/features/challenges';
import type { CoinProductType } from '@/features/economy';
import { EarnableCategory, type EarnableGoods, type EarnableSource } from '@/features/inventory';

const store = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);

function goodsOf(reward: SeasonReward): readonly EarnableGoods[] {
  const product = reward.packageModel?.firstProduct;
  if (!product) return [];
  return [
    {
      product,
      isClaimable: store()?.isRewardClaimable(reward) === true,
      timeLeft: () => store()?.timeLeftInCurrentSeason ?? 0,
      show: async picture => {
        const { showGoodsToEarn } = await loadedWithTexts(import('./seasonGoodsDialogs'));
        await showGoodsToEarn(reward, picture);
      },
    },
  ];
}

/** By kind: counts of what is new ask all the time, and a season has many levels. */
const lists = new Map<CoinProductType, IComputedValue<readonly EarnableGoods[]>>();

function listOf(type: CoinProductType): IComputedValue<readonly EarnableGoods[]> {
  const list = lists.get(type) ?? computed(() => store()?.sortedRewardsByRewardType(type).flatMap(goodsOf) ?? []);
  lists.set(type, list);
  return list;
}

/** What the levels of the running season give, until it ends. */
export const earnableSeasonGoods: EarnableSource = {
  name: 'season_pass',
  category: EarnableCategory.LimitedTime,
  goods: type => (store()?.runningSeason ? listOf(type).get() : []),
};
