import { observable } from 'mobx';
import { isObject } from '@/core/utils/isObject';
import { lazyObservable, Model, raw, serialisable } from '@/core/model';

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

/** So much is given for so many coins, or fewer. */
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
