/*
 * Listens for claims made through the event emitter and carries their results into achievements
 * and the economy. Each claim's id is remembered, then its items mark tiers as complete and may
 * add rewards for levels as new claimable items. The ids last until the player is forgotten.
 */
import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { isObject } from '@/core/utils/isObject';
import { type ClaimableData, ClaimType } from '@/features/economy';
import type { AchievementModel } from '../models/AchievementModel';

interface ClaimedItem {
  readonly data?: ClaimableData;
  /** Rewards of levels that the claim has brought, by their ids. */
  readonly level_up?: readonly LevelUp[];
}
/**
 * One record may hold several rewards, each under its own id.
 */
type LevelUp = Readonly<Record<string, { readonly data?: ClaimableData }>>;

/** What claimed items change. */
interface Achievements {
  getAchievement(id: number): AchievementModel | undefined;
  toLevel(packageId: string): number;
}

/** Takes over what claims tell of achievements, wherever in the app they were made. */
export class ClaimedAchievements {
  /** Ids of claims of this launch: news of a reward may come after it. */
  private readonly ids = new Set<number>();

  constructor(
    private readonly achievements: Achievements,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {}

  listen(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixInventoryItemsClaim, this.handleClaim);
    // The extended claim wraps its items in an answer, while the plain claim passes them bare.
    // Unwrapping here lets both share one handler.
    this.eventEmitterService.addListener(
      PyxoEvent.PostHubixInventoryItemsExtendedClaim,
      (answer?: { readonly claimable_items?: unknown } | null) => this.handleClaim(answer?.claimable_items),
    );
  }

  forgetPlayer(): void {
    this.ids.clear();
  }

  readonly wasClaimed = (id: number): boolean => this.ids.has(id);

  private readonly handleClaim = (claimed: unknown): void => {
    if (!isObject(claimed)) return;
    for (const [id, items] of Object.entries(claimed)) {
      // Object keys are texts, so "12" becomes 12 to match the numbers wasClaimed is asked for.
      // The id is kept even if its items turn out malformed.
      this.ids.add(Number(id));
      // One action for all items of a claim, so observers react once to the whole.
      if (Array.isArray(items)) runInAction(() => (items as readonly ClaimedItem[]).forEach(this.takeOver));
      else this.loggingService.error('AchievementsStore claimableData is not an array', items);
    }
  };

  private readonly takeOver = (item: ClaimedItem): void => {
    const { achievement_id, achievement_tier_index } = item?.data ?? {};
    if (achievement_id && achievement_tier_index)
      this.achievements.getAchievement(Number(achievement_id))?.markTierComplete(Number(achievement_tier_index));
    // Runs even when no tier was marked, since rewards for levels don't depend on it.
    this.handleAchievementCompleteItemClaim(item);
  };

  /** Levels that were reached leave rewards of their own. */
  readonly handleAchievementCompleteItemClaim = (item: ClaimedItem): void => {
    if (item?.data?.claim_type !== ClaimType.AchievementComplete || !Array.isArray(item.level_up)) return;
    // Flattens the records into pairs: one with ids 5 and 6 and another with 7 give three rewards.
    const rewards = (item.level_up as readonly LevelUp[]).filter(isObject).flatMap(Object.entries<LevelUp[string]>);
    for (const [id, { data }] of rewards) {
      if (!data) continue;
      // A level sent by the server wins; the package is looked up only where that is null or
      // absent.
      const granting_level = data.granting_level ?? this.achievements.toLevel(data.package_identifier ?? '');
      this.economyStore.rewards.addClaimableInventoryItem({ id: Number(id), data: { ...data, granting_level } });
    }
  };
}
