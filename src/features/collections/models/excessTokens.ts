import { observable } from 'mobx';
import { kStoreCoinProductId, kStoreHindsightProductId, kStoreWordFinderProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import { lazyObservable, Model, raw, serialisable } from '@/core/model';
import { CoinProductType } from '@/features/economy';
import type { LeaderboardReward } from '@/features/leaderboards';

/** What the coins of a complete collection can be exchanged for. Texts end in these words. */
export const CollectionExcessTokensRewardType = {
  COINS: 'coins',
  HINDSIGHT: 'hindsight',
  PAINT: 'paint',
  WORDFINDER: 'wordfinder',
} as const;
export type CollectionExcessTokensRewardType =
  (typeof CollectionExcessTokensRewardType)[keyof typeof CollectionExcessTokensRewardType];

/** One of the offers. */
export class CollectionExcessTokensRewardModel {
  /** The player has chosen it. */
  @observable accessor selected = false;

  constructor(
    readonly rewardType: CollectionExcessTokensRewardType,
    readonly quantity: number | undefined,
  ) {}
}

/** By the economy's name. Paint goes to the tiles that rewards add to. */
export function productIdOf(rewardType: CollectionExcessTokensRewardType): string {
  const tilesets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
  return {
    [CollectionExcessTokensRewardType.COINS]: kStoreCoinProductId,
    [CollectionExcessTokensRewardType.HINDSIGHT]: kStoreHindsightProductId,
    [CollectionExcessTokensRewardType.PAINT]: tilesets?.currentInProgressTileset?.tileset_id ?? '',
    [CollectionExcessTokensRewardType.WORDFINDER]: kStoreWordFinderProductId,
  }[rewardType];
}

/** What an offer has promised, in the form of the server's answer. */
export function grantOf({ quantity = 0, rewardType }: CollectionExcessTokensRewardModel): LeaderboardReward {
  const product_identifier = productIdOf(rewardType);
  const { product_type } = DependencyContainer.get(DomainStoreTypes.Economy).getOrAddCoinProduct(product_identifier);
  const isKnown = quantity > 0 && product_identifier !== '';
  return {
    coin_products: isKnown
      ? [{ product_identifier, product_type: product_type ?? CoinProductType.Consumable, quantity }]
      : [],
  };
}

/** What is given for a number of coins, or fewer. */
export interface RewardThreshold {
  readonly excess_tokens_upper_threshold: number;
  readonly quantity: number;
}
export type Thresholds = readonly RewardThreshold[] | undefined;

/** The rates, as a document on the server has them. */
export class ExcessTokenRewardsConfigModel extends Model {
  @serialisable(raw()) @lazyObservable accessor coins: Thresholds;
  @serialisable(raw()) @lazyObservable accessor hindsight: Thresholds;
  @serialisable(raw()) @lazyObservable accessor paint: Thresholds;
  @serialisable(raw()) @lazyObservable accessor wordfinder: Thresholds;

  constructor(rates?: object) {
    super();
    if (!isObject(rates)) return;
    const { coins, hindsight, paint, wordfinder } = rates as Readonly<Record<string, Thresholds>>;
    Object.assign(this, { coins, hindsight, paint, wordfinder });
  }
}
