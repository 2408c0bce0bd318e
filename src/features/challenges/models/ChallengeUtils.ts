import { action } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { takeFields } from '@/core/model';
import { recordsOf } from '@/core/utils/isObject';
import type { ChallengeModel } from './ChallengeModel';
import type { IChallengeResponse, RewardsRecord } from './ChallengeRecord';
import type { ChallengeRewardsModel, CollectionCoinChallegeRewardModel } from './ChallengeRewardsModel';

/** Names one goal of one challenge: the same for their models as for the server's records of them. */
export const getChallengeGoalKey = (challenge: { readonly id: number }, goal: { readonly index: number }): string =>
  `${challenge.id}:${goal.index}`;

/** Copies what records say of rewards. */
export class ChallengeUtils {
  /** Those of the challenge, and those of each goal to the goal in the same place. */
  static updateChallengeRewardsFromResponse(challenge: ChallengeModel, record: Partial<IChallengeResponse>): void {
    ChallengeUtils.updateChallengeRewards(challenge.rewards, record.rewards);
    if (!Array.isArray(record.progress)) return;
    for (const [index, goal] of challenge.progress.entries()) {
      ChallengeUtils.updateChallengeRewards(goal.rewards, record.progress[index]?.rewards);
    }
  }

  /** What the record does not mention stays. */
  static readonly updateChallengeRewards = action(
    (rewards: ChallengeRewardsModel, record: RewardsRecord | null | undefined): void => {
      if (!record) return;
      const { badges, claimables, collection_coins, packages, personal_points } = record;
      const badgeStore = badges && DependencyContainer.find(DomainStoreTypes.Badge);
      for (const badge of recordsOf(badges)) badgeStore?.updateBadge(badge);
      takeFields(rewards, {
        badgeIds: badges && recordsOf(badges).map(({ badge_id }) => badge_id),
        claimables: claimables && recordsOf(claimables).map(({ id }) => id),
        collection_coins: collection_coins && Object.entries(collection_coins).map(collectionCoin),
        packages: packages && recordsOf(packages).map(({ id }) => id),
        personal_points: personal_points || undefined,
      });
    },
  );
}

const collectionCoin = ([id, amount]: [string, number]): CollectionCoinChallegeRewardModel => ({
  collection_coin_product_identifier: id,
  amount,
});
