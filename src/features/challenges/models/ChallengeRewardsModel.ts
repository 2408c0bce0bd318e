import { alias, lazyObservable, list, Model, raw, serialisable } from '@/core/model';
import { findBadge, type RewardBadge } from '../neighbours';

/** An amount of the coins that fill up a collection. */
export interface CollectionCoinChallegeRewardModel {
  readonly collection_coin_product_identifier: string;
  readonly amount: number;
}

/** What a challenge or one of its goals gives. */
export class ChallengeRewardsModel extends Model {
  /** Ids of packages, as those of `claimables`: none is the id of a reward that waits. */
  @serialisable(list()) @lazyObservable accessor packages: readonly string[] = [];
  @serialisable(list()) @lazyObservable accessor claimables: readonly string[] = [];
  @serialisable(alias('badges', list())) @lazyObservable accessor badgeIds: readonly number[] = [];
  @serialisable() @lazyObservable accessor personal_points: number | undefined;
  @serialisable(raw()) @lazyObservable accessor collection_coins:
    | readonly CollectionCoinChallegeRewardModel[]
    | undefined;

  get badges(): readonly RewardBadge[] {
    return this.badgeIds.flatMap(id => findBadge(id) ?? []);
  }
}
