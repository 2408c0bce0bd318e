import { compareStructural, reaction, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SeasonRewardType } from '@/features/challenges';
import type { SeasonPassStore } from '../../stores/SeasonPassStore';

type Store = Pick<
  SeasonPassStore,
  | 'currentSeasonPassChallenge'
  | 'fetchInventoryOnTimeout'
  | 'hasClaimedCurrentSeasonInitialFreeReward'
  | 'hasVIPForCurrentSeason'
  | 'sortedLevelClaimableByRewardType'
  | 'vipPurchasedAtEarliestFreeClaimableLevel'
>;

/** The VIP side comes from this device, another one or the web shop, or with a payment whose answer got lost. */
export class VipArrival {
  constructor(private readonly store: Store) {}

  follow(): void {
    reaction(
      () => ({
        player: DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.id,
        season: this.store.currentSeasonPassChallenge?.id,
        hasVip: this.store.hasVIPForCurrentSeason,
      }),
      (now, before) => {
        const isNew = now.hasVip && !before.hasVip && now.season === before.season && now.player === before.player;
        if (!isNew) return;
        this.markVipPurchasedAtEarliestFreeClaimable();
        this.store.fetchInventoryOnTimeout();
      },
      { name: 'SeasonPassStore.hasVIPForCurrentSeason', equals: compareStructural },
    );
  }

  /** VIP rewards of lower levels come first now. The free reward that was next can still be had before them. */
  readonly markVipPurchasedAtEarliestFreeClaimable = (): void => {
    const [next] = this.store.sortedLevelClaimableByRewardType(SeasonRewardType.Free);
    const level = this.store.hasClaimedCurrentSeasonInitialFreeReward ? next?.data.level : 0;
    if (level !== undefined) runInAction(() => (this.store.vipPurchasedAtEarliestFreeClaimableLevel = level));
  };
}
