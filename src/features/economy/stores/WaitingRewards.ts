import { action, computed } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { ClaimableItemModel, type ClaimableRecord } from '../models/ClaimableItemModel';
import { ClaimableInventoryUpdatedEvent, ClaimType } from '../models/ClaimType';
import type { EconomyStore } from './EconomyStore';

/** Tells which rewards wait for the player. */
export class WaitingRewards {
  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  @computed get claimableItems(): readonly ClaimableItemModel[] {
    return [...this.store.claimableItemMap.values(), ...this.store.unseenRewards.waiting];
  }

  get unclaimedBackfillItem(): ClaimableItemModel | null {
    return this.firstOf(ClaimType.AchievementBackfill);
  }
  get unclaimedLevelRewardBackfillItem(): ClaimableItemModel | null {
    return this.firstOf(ClaimType.AchievementLevelBackfill);
  }
  get unclaimedReferralItem(): ClaimableItemModel | null {
    return this.firstOf(ClaimType.ReferralsReward);
  }
  @computed get unclaimedLevelUps(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.AchievementLevelUp);
  }
  /** The rewards of levels: of those that were just reached, and of those that came with games of old. */
  @computed get unclaimedAchievementRewardsItems(): readonly ClaimableItemModel[] {
    return [...this.allOf(ClaimType.AchievementLevelUpReward), ...this.allOf(ClaimType.AchievementLevelBackfill)];
  }
  @computed get unclaimedAchievements(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.AchievementComplete);
  }
  @computed get unclaimedSeasonPassItems(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.SeasonPass);
  }
  @computed get unclaimedTieredReferralsItems(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.TieredReferrals);
  }
  @computed get unclaimedPersonalGoalItems(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.PersonalGoals);
  }
  @computed get unclaimedPersonalDooberEventItems(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.PersonalDooberEventChallenge);
  }
  /** Rewards of videos whose package is known. */
  @computed get unclaimedW2ERewards(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.WatchToEarn).filter(({ data }) => this.store.getPackageModel(data.package_identifier));
  }

  /** Rewards in certain packages from one source: a `ClaimType`, or a challenge's type, "::" and its id. */
  getUnclaimedClaimableItemById(packageIds: readonly string[], source: string): ClaimableItemModel[] {
    return this.allOf(source).filter(({ data }) => packageIds.includes(data.package_identifier ?? ''));
  }

  private allOf(type: string): ClaimableItemModel[] {
    return this.claimableItems.filter(({ data }) => data.claim_type === type);
  }

  private firstOf(type: ClaimType): ClaimableItemModel | null {
    return this.claimableItems.find(({ data }) => data.claim_type === type) ?? null;
  }

  /** Replaces all by what the server tells. */
  @action updateClaimableItems(records: readonly ClaimableRecord[]): void {
    if (!Array.isArray(records)) return;
    const { claimableItemMap } = this.store;
    const kept = new Set<number>();
    for (const record of records) {
      if (record?.id && record.data) kept.add(this.updateClaimable(record));
      else this.loggingService.warn('EconomyStore', 'Claimable item response data is null');
    }
    for (const id of claimableItemMap.keys()) if (!kept.has(id)) claimableItemMap.delete(id);
    this.eventEmitterService.emit(ClaimableInventoryUpdatedEvent);
  }

  /** For rewards that a message has announced before the next record. */
  addClaimableInventoryItem(record: ClaimableRecord): void {
    this.store.records.noteChange();
    this.updateClaimable(record);
  }

  @action private updateClaimable(record: ClaimableRecord): number {
    const { claimableItemMap } = this.store;
    const item = claimableItemMap.get(record.id) ?? new ClaimableItemModel();
    item.update(record);
    claimableItemMap.set(record.id, item);
    return record.id;
  }
}
