import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { ClaimableItemModel } from '@/features/economy';
import { AchievementTaxonomy } from '../AchievementTaxonomy';

const kTag = 'AchievementScreenStore claimAchievementOverflow';

/** Claims at once, and without a dialog, the rewards that are too many to be shown one by one. */
export class RewardOverflow {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly achievementsStore = inject(DomainStoreTypes.Achievements),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  private get limit(): number {
    return this.configStore.getNumber('AchievementCompletionPopupLimit');
  }

  readonly claimAchievementOverflow = async (): Promise<void> => {
    const items = this.economyStore.rewards.unclaimedAchievements.slice(this.limit);
    if (items.length === 0) return;
    this.loggingService.leaveBreadcrumb('Handling Claim Achievement Overflow');
    const isSamePlayer = samePlayer();
    const stale = this.filterStaleAchievements(items);
    if (stale.size > 0 && !(await this.achievementsStore.fetchAchievementProgress(stale))) {
      const staleAchievementIds = [...stale].join();
      this.loggingService.leaveBreadcrumb('Fetching Achievement Progress', { staleAchievementIds });
      return this.loggingService.error(kTag, 'Error fetching achievements progress for claim overflow');
    }
    if (!isSamePlayer()) return;
    const achievementIds = items.map(({ data }) => Number(data.achievement_id));
    await this.claimAllOverflowAchievementsForClaimIds(
      items.map(({ id }) => id),
      achievementIds,
    );
  };

  /** Those whose tier is reached here already: their progress is from before. */
  private filterStaleAchievements(items: readonly ClaimableItemModel[]): ReadonlySet<number> {
    const stale = items.filter(({ data }) => {
      const tiers = this.achievementsStore.getAchievement(Number(data.achievement_id))?.tiers ?? [];
      return tiers[Number(data.achievement_tier_index) - 1]?.isCompleted === true;
    });
    return new Set(stale.map(({ data }) => Number(data.achievement_id)));
  }

  private async claimAllOverflowAchievementsForClaimIds(
    claimIds: readonly number[],
    achievementIds: readonly number[],
  ): Promise<void> {
    try {
      // The other kind of claim does not tell the player’s level and pages.
      await this.economyStore.extendedClaimClaimableInventoryItems(claimIds);
    } catch {
      return AchievementTaxonomy.trackClaimAchievementError(achievementIds, claimIds, 'complete');
    }
    AchievementTaxonomy.trackBackgroundClaimedAchievement(achievementIds, claimIds, this.limit);
  }
}
