import { action, computed, observable, reaction, runInAction } from 'mobx';
import { list, mapAsArray, object, raw, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import { ClaimableItemModel, type ClaimableRecord } from '../models/ClaimableItemModel';
import { ClaimableInventoryUpdatedEvent, ClaimType } from '../models/ClaimType';
import type { InventoryRecord, UseParameters } from '../models/economyAnswers';
import { EconomyHoldings } from './EconomyHoldings';

/** The third chapter of the economy store: rewards that wait, and the records that tell all that the player has. */
export abstract class EconomyRewards extends EconomyHoldings {
  @serialisable(mapAsArray(object(ClaimableItemModel), 'id'))
  readonly claimableItemMap = observable.map<number, ClaimableItemModel>([], { deep: false });

  /** False until the server has told in this launch what the player holds. */
  @observable accessor hasFetchedInventorySinceColdLaunch = false;

  /** What the board has used without a network, oldest first. */
  @serialisable(list(raw())) readonly pendingInventoryUseRequests = observable.array<UseParameters>([], {
    deep: false,
  });

  /** Never fails; the answer is applied by then. */
  async fetchCurrentUserInventory(): Promise<void> {
    try {
      await this.economyService.fetchCurrentUserInventory();
    } catch (error) {
      this.loggingService.error('EconomyStore fetchCurrentUserInventory', error);
    }
  }

  /**
   * Replaces what the player has. A record that comes during a purchase, or was asked for before the last change, may know
   * of it or not: the app would count it twice, or give back what was just used. The server is then asked anew. Messages
   * come without having been asked for.
   */
  handleFetchCurrentUserInventoryResponse(record: InventoryRecord, askedAt?: number): void {
    const { coins, claimable_items, inventory_items } = record;
    const replace = () => {
      if (coins !== undefined) this.updateCoinBalance(coins);
      if (claimable_items) this.updateClaimableItems(claimable_items);
      if (inventory_items) this.updateInventoryItems(inventory_items);
    };
    if (!this.serverCopy.take(replace, askedAt)) return;
    this.noteRecord(record);
    if (!inventory_items || this.hasFetchedInventorySinceColdLaunch) return;
    runInAction(() => (this.hasFetchedInventorySinceColdLaunch = true));
    this.performInitialGrantIfRequired();
  }

  protected abstract performInitialGrantIfRequired(): void;

  /** Hears of each record that was taken over. */
  protected abstract noteRecord(record: InventoryRecord): void;

  protected override get isDealing(): boolean {
    return this.economyService.isDealing || this.pendingInventoryUseRequests.length > 0;
  }

  /** Whatever has changed hands, the server has the last word: answers get lost, and overtake each other. */
  protected awaitEndOfDealings(): void {
    reaction(
      () => this.isDealing,
      () => this.refreshInventory(),
      { name: 'EconomyStore.isDealing' },
    );
  }

  /** The answer is applied by its event. */
  protected override async fetchRecord(): Promise<void> {
    const record = await this.economyService.fetchCurrentUserInventory();
    if (record && !isObject(record)) throw new Error('The answer is no inventory');
  }

  override forgetPlayer(): void {
    this.economyService.forgetDealings();
    this.hasFetchedInventorySinceColdLaunch = false;
    this.serverCopy.forget();
  }

  @action updateClaimableItems(records: readonly ClaimableRecord[]): void {
    const kept = new Set<number>();
    for (const record of records) {
      if (record?.id && record.data) kept.add(this.updateClaimable(record));
      else this.loggingService.warn('EconomyStore', 'Claimable item response data is null');
    }
    for (const id of this.claimableItemMap.keys()) if (!kept.has(id)) this.claimableItemMap.delete(id);
    this.eventEmitterService.emit(ClaimableInventoryUpdatedEvent);
  }

  /** For rewards that a message has announced before the next record. */
  addClaimableInventoryItem(record: ClaimableRecord): void {
    this.noteChange();
    this.updateClaimable(record);
  }

  @action private updateClaimable(record: ClaimableRecord): number {
    const item = this.claimableItemMap.get(record.id) ?? new ClaimableItemModel();
    item.update(record);
    this.claimableItemMap.set(record.id, item);
    return record.id;
  }

  @computed get claimableItems(): readonly ClaimableItemModel[] {
    return [...this.claimableItemMap.values()];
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
  /** Of levels: of those that were just reached, and of those that came with games of old. */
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

  /** Rewards in certain packages from one source: a `ClaimType`, or a challenge's type, "::" and its id. */
  getUnclaimedClaimableItemById(packageIds: readonly string[], source: string): ClaimableItemModel[] {
    return this.allOf(source).filter(({ data }) => packageIds.includes(data.package_identifier ?? ''));
  }

  protected allOf(type: string): ClaimableItemModel[] {
    return this.claimableItems.filter(({ data }) => data.claim_type === type);
  }

  private firstOf(type: ClaimType): ClaimableItemModel | null {
    return this.claimableItems.find(({ data }) => data.claim_type === type) ?? null;
  }
}
