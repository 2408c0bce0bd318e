import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { type SeasonLevelReward, type SeasonReward, SeasonRewardType } from '@/features/challenges';
import { isLevelOptimisticallyUnlocked } from '../models/isLevelOptimisticallyUnlocked';
import { SeasonPassRewardStatus as Status } from '../models/SeasonPassRewardStatus';
import type { AwaitedRewards } from './AwaitedRewards';

interface Question {
  readonly reward: SeasonReward;
  /** The lowest levels that hold something to claim. */
  readonly earliestLevelFree?: number | undefined;
  readonly earliestLevelVip?: number | undefined;
}

/** How each reward of the season stands to the player. Levels are claimed from the lowest one on. */
export class RewardStates {
  constructor(
    private readonly isAwaited: AwaitedRewards['isAwaited'],
    /** In whatever order. */
    private readonly canClaimAll: () => boolean,
    private readonly store = inject(DomainStoreTypes.SeasonPass),
  ) {}

  readonly rewardStatus = ({ reward, earliestLevelFree, earliestLevelVip }: Question): Status => {
    const { currentUnlockLevel, hasVIPForCurrentSeason } = this.store;
    const { isVip, level, type } = reward;
    if (this.canClaimAll() && this.store.isRewardClaimable(reward)) return Status.Claimable;
    if (isVip && !hasVIPForCurrentSeason) return Status.Locked;
    if (level > currentUnlockLevel) return Status.Locked;
    if (type === SeasonRewardType.Free && level === 0 && !this.hasFirstReward) return Status.Claimable;
    if (this.isAwaited(level, isVip)) return Status.Unlocked;
    if (type === SeasonRewardType.Free) {
      const isVipBefore = hasVIPForCurrentSeason && earliestLevelVip !== undefined && earliestLevelVip < level;
      const isNext = isVipBefore ? level === this.store.vipPurchasedAtEarliestFreeClaimableLevel : this.isOpen(level);
      return this.statusAt(level, earliestLevelFree, isNext);
    }
    if (type !== SeasonRewardType.VIP) return Status.Locked;
    const isFreeBefore = earliestLevelFree !== undefined && earliestLevelFree < level;
    return this.statusAt(level, earliestLevelVip, !isFreeBefore && this.isOpen(level));
  };

  private statusAt(level: number, earliest: number | undefined, isNext: boolean): Status {
    if (earliest === undefined) return this.isUnconfirmed(level) ? Status.Unlocked : Status.Claimed;
    if (level !== earliest) return level < earliest ? Status.Claimed : Status.Unlocked;
    return isNext ? Status.Claimable : Status.Unlocked;
  }

  /** Reached, but to be had only after earlier ones. What has yet to arrive waits for nothing else. */
  readonly isBehindOthers = (reward: SeasonReward, status: Status): boolean =>
    status === Status.Unlocked && !this.isUnconfirmed(reward.level) && !this.isAwaited(reward.level, reward.isVip);

  /** The server has yet to hear that it is reached: its rewards do not wait yet. */
  private isUnconfirmed(level: number): boolean {
    const record = this.store.currentSeasonPassChallenge?.personalChallengeModel;
    return record !== undefined && isLevelOptimisticallyUnlocked(level, record.serverLevel, record.level);
  }

  /** The first level's gift comes before all others. */
  private isOpen(level: number): boolean {
    return level === 0 || this.hasFirstReward;
  }

  /** A season without a first gift keeps nobody waiting for it. */
  get hasFirstReward(): boolean {
    return this.store.hasClaimedCurrentSeasonInitialFreeReward || !this.store.rewards[0]?.rewardFree;
  }

  @computed get earliestClaimableLevelFree(): number | undefined {
    return this.store.sortedLevelClaimableByRewardType(SeasonRewardType.Free)[0]?.data.level;
  }
  @computed get earliestClaimableLevelVip(): number | undefined {
    return this.store.sortedLevelClaimableByRewardType(SeasonRewardType.VIP)[0]?.data.level;
  }

  private statusNow(reward: SeasonReward): Status {
    const { earliestClaimableLevelFree: earliestLevelFree, earliestClaimableLevelVip: earliestLevelVip } = this;
    return this.rewardStatus({ reward, earliestLevelFree, earliestLevelVip });
  }

  /** The first level with something to claim, or -1. */
  @computed get currentHighlightedLevel(): number {
    const isClaimable = (reward: SeasonReward | undefined) =>
      reward !== undefined && this.statusNow(reward) === Status.Claimable;
    return this.store.rewards.findIndex(
      ({ rewardFree, rewardVip }) => isClaimable(rewardFree) || isClaimable(rewardVip),
    );
  }

  /** The first regular level that has yet to pay the product. */
  readonly findLevelToPay = (productId: string): SeasonLevelReward | undefined => {
    const isToPay = (reward: SeasonReward | undefined) =>
      this.store.findCoinProductInPackage(productId, reward?.packageModel) !== undefined &&
      this.statusNow(reward!) !== Status.Claimed;
    return this.store.rewardsWithoutBonus.find(
      ({ rewardFree, rewardVip }) => isToPay(rewardFree) || isToPay(rewardVip),
    );
  };

  get hasClaimableRewards(): boolean {
    return (
      this.store.hasActiveChallenge && (!this.hasFirstReward || this.store.currentSeasonRewardClaimables.length > 0)
    );
  }
  get hasRewardsWithoutBonus(): boolean {
    const { currentSeasonClaimablesWithoutBonus, hasActiveChallenge } = this.store;
    return hasActiveChallenge && (!this.hasFirstReward || currentSeasonClaimablesWithoutBonus.length > 0);
  }

  /** How many levels have something to claim. */
  @computed get unclaimedCurrentSeasonTierCount(): number {
    const levels = new Set(this.store.currentSeasonRewardClaimables.map(({ data }) => data.level));
    if (!this.hasFirstReward) levels.add(0);
    return levels.size;
  }
}
