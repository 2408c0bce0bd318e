import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { SeasonReward } from '@/features/challenges';

/** The next level below the rows in view that gives something exclusive: what players climb for. */
export class ExclusivePreview {
  constructor(
    private readonly path: { readonly currentTopVisibleLevel: number },
    private readonly store = inject(DomainStoreTypes.SeasonPass),
  ) {}

  @computed get currentExclusivePreview(): { readonly level: number; readonly rewards: SeasonReward[] } | null {
    const { currentSeasonPassChallenge, currentUnlockLevel, exclusiveLevels, rewards } = this.store;
    if (!currentSeasonPassChallenge || !exclusiveLevels) return null;
    const start = Math.max(this.path.currentTopVisibleLevel + 2, 1);
    const isAhead = (level: number) => level > start && level > currentUnlockLevel && level < rewards.length;
    const nextFree = exclusiveLevels.freeLevels.find(isAhead) ?? Infinity;
    const nextVip = exclusiveLevels.vipLevels.find(isAhead) ?? Infinity;
    const levelReward = rewards[Math.min(nextFree, nextVip)];
    if (!levelReward) return null;
    const { level, rewardFree, rewardVip } = levelReward;
    const shown = [nextFree <= nextVip ? rewardFree : undefined, nextVip <= nextFree ? rewardVip : undefined];
    return { level, rewards: shown.filter(reward => reward !== undefined) };
  }
}
