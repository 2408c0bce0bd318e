/*
 * Filters the unclaimed items of the economy store down to those of the running season. Everything
 * starts from `own`, which the getters narrow by level and by bonus, and the methods by track,
 * range or reward. While the mock store is enabled, it supplies the items instead. The getters are
 * computed, so they follow the observables they read.
 */
import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { SeasonRewardType, type SeasonReward } from '@/features/challenges';
import type { ClaimableItemModel } from '@/features/economy';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';

type Claimables = readonly ClaimableItemModel[];

/**
 * An item without a level is never reached and sorts last.
 */
const levelOf = ({ data }: ClaimableItemModel): number => data.level ?? Infinity;
const isBonus = ({ data }: ClaimableItemModel): boolean => Boolean(data.bonus_level);

/** Which rewards of the running season wait. */
export class SeasonClaimables {
  constructor(
    private readonly currentSeason: () => PersonalDooberEventChallengeModel | null,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  /** The rewards of the running season, whatever their level. */
  @computed private get own(): Claimables {
    // Mock items are taken as they are, with no check of the season's id.
    if (this.seasonPassMockStore.isEnabled) return this.seasonPassMockStore.waitingClaimables;
    const id = this.currentSeason()?.id;
    // Without a season nothing waits. `Number` is needed because `===` would not match an id held
    // as text.
    return id === undefined
      ? []
      : this.economyStore.rewards.unclaimedSeasonPassItems.filter(({ data }) => Number(data.challenge_id) === id);
  }

  /** The rewards of a level that is reached, and of bonus levels. */
  @computed get currentSeasonRewardClaimables(): Claimables {
    // Together these are the items of the two getters below: a bonus item counts whatever its
    // level, any other once it is reached.
    return this.own.filter(item => isBonus(item) || this.isReached(item));
  }
  @computed get currentSeasonClaimablesWithoutBonus(): Claimables {
    return this.own.filter(item => !isBonus(item) && this.isReached(item));
  }
  @computed get currentSeasonBonusClaimables(): Claimables {
    return this.own.filter(isBonus);
  }

  private isReached(item: ClaimableItemModel): boolean {
    // On level 5, an item of level 5 is reached and one of 6 is not. Without a season the limit is
    // -1, so even level 0 stays out.
    return levelOf(item) <= (this.currentSeason()?.level ?? -1);
  }

  /** Those of one track by level. A bonus track holds those of both. */
  readonly sortedLevelClaimableByRewardType = (type: SeasonRewardType): Claimables => {
    if (this.seasonPassMockStore.isEnabled) return this.seasonPassMockStore.sortedLevelClaimableByRewardType(type);
    const isWanted = (item: ClaimableItemModel): boolean => {
      // A bonus item with `vip` set belongs here and to the bonus types, while the free track
      // leaves out every bonus item. Whether the level is reached plays no part.
      if (type === SeasonRewardType.VIP) return Boolean(item.data.vip);
      if (type === SeasonRewardType.BonusFree || type === SeasonRewardType.BonusVIP) return isBonus(item);
      return !item.data.vip && !isBonus(item);
    };
    // `filter` gives a new array, so sorting in place leaves the cached `own` untouched.
    return this.own.filter(isWanted).sort((one, other) => levelOf(one) - levelOf(other));
  };

  /** From one level to another, both included. */
  readonly getCurrentSeasonRewardClaimablesInRange = (from: number, to: number): Claimables =>
    this.own.filter(item => !isBonus(item) && levelOf(item) >= from && levelOf(item) <= to);

  /**
   * Matches by identity: the reward must be the very object that the season returns for the item,
   * as an equal copy finds nothing.
   */
  readonly getClaimableForReward = (reward: SeasonReward): ClaimableItemModel | undefined =>
    this.own.find(item => this.currentSeason()?.getRewardForClaimable(item) === reward);

  /**
   * An arrow property keeps `this`, so `sortByClaimableStatus` can hand it straight to `filter`.
   */
  readonly isRewardClaimable = (reward: SeasonReward): boolean => this.getClaimableForReward(reward) !== undefined;

  /** Keeps their order. */
  readonly sortByClaimableStatus = (rewards: readonly SeasonReward[]) => ({
    claimables: rewards.filter(this.isRewardClaimable),
    nonClaimables: rewards.filter(reward => !this.isRewardClaimable(reward)),
  });
}
