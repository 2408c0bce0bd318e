import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { SeasonReward } from '@/features/challenges';
import type { ClaimableItemModel } from '@/features/economy';
import type { RewardStates } from './RewardStates';

const levelOf = ({ data }: ClaimableItemModel): number => data.level ?? 0;

/** An exclusive reward before others, then the higher level, then the VIP side. */
const isBetter = (one: SeasonReward, other: SeasonReward, isExclusive: (reward: SeasonReward) => boolean): boolean => {
  if (isExclusive(one) !== isExclusive(other)) return isExclusive(one);
  return one.level === other.level ? one.isVip && !other.isVip : one.level > other.level;
};

/** Which levels have something to claim. They count from 0. */
export class WaitingLevels {
  constructor(
    private readonly states: RewardStates,
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  /** The gift that a season begins with waits as a level of its own. */
  @computed private get levels(): readonly number[] {
    const levels = this.store.currentSeasonClaimablesWithoutBonus.map(levelOf);
    if (this.isFirstRewardDue) levels.push(0);
    return [...new Set(levels)].sort((one, other) => one - other);
  }
  get isFirstRewardDue(): boolean {
    return this.store.hasActiveChallenge && !this.states.hasFirstReward;
  }

  /** -1 while only bonus rewards wait, or none. */
  get claimAllStartTier(): number {
    return this.levels[0] ?? -1;
  }
  get claimAllEndTier(): number {
    return this.levels.at(-1) ?? -1;
  }

  /** Those with a bonus, too, which have no row of their own. */
  get numTiersToClaim(): number {
    return this.levels.length + new Set(this.store.currentSeasonBonusClaimables.map(levelOf)).size;
  }
  /** Only here bonus rewards can be claimed. */
  get shouldShowClaimAll(): boolean {
    const { claimAllEnabled, currentSeasonBonusClaimables } = this.store;
    return currentSeasonBonusClaimables.length > 0 || (claimAllEnabled && this.levels.length > 1);
  }

  /** For home's card. None while an older season still owes something. */
  @computed get bestUnclaimedReward(): SeasonReward | null {
    const { currentSeasonPassChallenge: season, hasClaimedCurrentSeasonInitialFreeReward, rewards } = this.store;
    let best: SeasonReward | null = null;
    const { isEnabled: isMock, waitingClaimables } = this.seasonPassMockStore;
    for (const item of isMock ? waitingClaimables : this.economyStore.rewards.unclaimedSeasonPassItems) {
      if (Number(item.data.challenge_id) !== season?.id) return null;
      const reward = season.getRewardForClaimable(item);
      if (reward && (!best || isBetter(reward, best, this.store.isExclusiveReward))) best = reward;
    }
    if (best || hasClaimedCurrentSeasonInitialFreeReward) return best;
    return rewards[0]?.rewardFree ?? null;
  }
}
