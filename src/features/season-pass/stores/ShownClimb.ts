import { action, compareStructural } from 'mobx';
import { DomainStoreTypes, follow, inject } from '@/core/container';
import type { SeasonPassAnimationHelper } from '../path/SeasonPassAnimationHelper';

interface Kept {
  previousProgressLevel: number;
  previousProgressSeason: number | undefined;
  readonly seasonPassAnimationHelper: SeasonPassAnimationHelper;
}

/** How much of the player's climb the path has shown. */
export class ShownClimb {
  constructor(
    private readonly kept: Kept,
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
  ) {}

  follow(): void {
    this.kept.seasonPassAnimationHelper.stopAllAnimations(this.kept.previousProgressLevel);
    follow(
      'SeasonPassUIStore.shownLevel',
      () => {
        const season = this.seasonPassStore.currentSeasonPassChallenge;
        return season && { id: season.id, level: season.level, shown: this.kept.previousProgressSeason };
      },
      season => season && this.forgetOlderClimbs(season),
      { equals: compareStructural },
    );
  }

  /** In a season that this device has not shown yet the path begins where the player is. */
  @action private forgetOlderClimbs({ id, level }: { readonly id: number; readonly level: number }): void {
    const { kept } = this;
    if (id === kept.previousProgressSeason && level >= kept.previousProgressLevel) return;
    kept.previousProgressSeason = id;
    kept.previousProgressLevel = level;
    kept.seasonPassAnimationHelper.stopAllAnimations(level);
  }

  readonly updatePreviousProgressLevel = action((level: number): void => {
    this.kept.previousProgressLevel = level;
  });

  /** Shows the levels that the path has not shown. The path calls this when nothing covers it. */
  readonly startSeasonPassProgressAnimation = action((): void => {
    const { currentUnlockLevel: level, rewardsWithoutBonus } = this.seasonPassStore;
    const { previousProgressLevel, seasonPassAnimationHelper } = this.kept;
    if (previousProgressLevel < level && level < rewardsWithoutBonus.length) {
      seasonPassAnimationHelper.startSeasonPassProgressAnimation(previousProgressLevel);
    }
    this.kept.previousProgressLevel = level;
  });
}
