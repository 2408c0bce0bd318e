import { reaction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { CatchUp } from '@/core/life-cycle/CatchUp';
import { ServerCopy } from '@/core/life-cycle/ServerCopy';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { isObject } from '@/core/utils/isObject';
import type { InventoryRecord } from '../models/economyAnswers';
import type { EconomyStore } from './EconomyStore';

const kPatience = 10 * kSecondInMillis;

/**
 * Has the server tell all that the player has. A record that comes during a purchase, or was asked for before the last
 * change, may know of it or not: the app would count it twice, or give back what was just used. The server is then asked
 * anew.
 */
export class InventoryRecords {
  private readonly serverCopy = new ServerCopy({
    fetch: () => this.fetchRecord(),
    isChanging: () => this.isDealing,
    isWanted: () => this.userStore.loggedInUser !== null,
    onFailure: error => this.loggingService.error('EconomyStore fetchRecord', error),
  });

  readonly catchUp = new CatchUp(() => this.fetchCurrentUserInventory());

  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.economyService.forgetDealings();
    this.serverCopy.forget();
    this.catchUp.forget();
  }

  private get isDealing(): boolean {
    return this.economyService.isDealing || this.store.pendingInventoryUseRequests.length > 0;
  }

  /** Whatever has changed hands, the server has the last word: answers get lost, and overtake each other. */
  awaitEndOfDealings(): void {
    // A sign-out ends them, too: then there is nothing to ask for.
    const refresh = () => this.userStore.loggedInUser && this.refreshInventory();
    reaction(() => this.isDealing, refresh, { name: 'EconomyStore.isDealing' });
  }

  /** The app has changed by itself what the player has. */
  noteChange(): void {
    this.serverCopy.noteChange();
  }

  readonly refreshInventory = (): void => this.serverCopy.refresh();

  get isRecordDue(): boolean {
    return this.serverCopy.isBehind;
  }

  readonly fetchCurrentUserInventory = async (): Promise<void> => {
    try {
      await this.economyService.fetchCurrentUserInventory();
    } catch (error) {
      this.loggingService.error('EconomyStore fetchCurrentUserInventory', error);
    }
  };

  /** The answer is applied by its event. */
  private async fetchRecord(): Promise<void> {
    const record = await this.economyService.fetchCurrentUserInventory();
    if (record && !isObject(record)) throw new Error('The answer is no inventory');
  }

  /** Fails where the server does not tell. What it says during a purchase can't be trusted: then the next record counts. */
  async learn(): Promise<void> {
    await this.fetchRecord();
    const { inventory } = this.store;
    if (!(await comesTrue(() => inventory.isKnown, kPatience))) throw new Error('No inventory has come');
  }

  /** Replaces what the player has. Messages come without having been asked for. */
  handleFetchCurrentUserInventoryResponse(record: InventoryRecord, askedAt?: number): void {
    const { store } = this;
    const { coins, claimable_items, inventory_items } = record;
    const replace = () => {
      if (coins !== undefined) store.updateCoinBalance(coins);
      if (claimable_items) store.rewards.updateClaimableItems(claimable_items);
      if (inventory_items) store.purse.updateInventoryItems(inventory_items);
    };
    if (!this.serverCopy.take(replace, askedAt)) return;
    store.packageOrders.noteBalance(coins);
    if (inventory_items && askedAt !== undefined) this.catchUp.note(askedAt);
    if (!inventory_items || store.inventory.isKnown) return;
    store.inventory.take();
    store.grants.performInitialGrantIfRequired();
  }
}
