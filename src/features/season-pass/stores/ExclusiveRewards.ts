import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { SeasonLevelReward, SeasonReward } from '@/features/challenges';

interface Store {
  readonly isEnabled: boolean;
  readonly rewards: readonly SeasonLevelReward[];
  readonly currentSeasonPassChallenge: { readonly id: number } | null;
}

interface ExclusiveLevels {
  readonly freeLevels: readonly number[];
  readonly vipLevels: readonly number[];
}

/** Rewards that are to be had in this season alone. */
export class ExclusiveRewards {
  constructor(
    private readonly store: Store,
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  /** From 0, in order. What the season's own record says goes before the experiment. */
  @computed get exclusiveLevels(): ExclusiveLevels | null {
    const { currentSeasonPassChallenge, isEnabled, rewards } = this.store;
    if (!isEnabled || rewards.length === 0) return null;
    const levelsWith = (track: 'rewardFree' | 'rewardVip') =>
      rewards.filter(levelReward => levelReward[track]?.isExclusive).map(({ level }) => level);
    const marked = { freeLevels: levelsWith('rewardFree'), vipLevels: levelsWith('rewardVip') };
    if (marked.freeLevels.length + marked.vipLevels.length > 0) return marked;
    const seasons = this.seasonPassMockStore.isEnabled
      ? this.seasonPassMockStore.exclusiveRewards
      : this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass).getVariable('exclusive_rewards');
    const planned = seasons.find(({ challenge_id }) => challenge_id === currentSeasonPassChallenge?.id);
    return planned ? { freeLevels: planned.free, vipLevels: planned.vip } : null;
  }

  readonly isExclusiveReward = ({ isVip, level }: SeasonReward): boolean => {
    const levels = this.exclusiveLevels;
    return (isVip ? levels?.vipLevels : levels?.freeLevels)?.includes(level) ?? false;
  };
}
