import { action, computed, runInAction } from 'mobx';
import {
  kGuildsCoin,
  kGuildsDailyPuzzlePowerupProductIds,
  kSoloChallengeTokenProductId,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { DateUtils } from '@/core/time/DateUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { recordsOf } from '@/core/utils/isObject';
import { CoinProductType } from '../models/CoinProductType';
import type { InventoryRecord, ReceivedProduct } from '../models/economyAnswers';
import { InventoryItemModel, type InventoryItemRecord } from '../models/InventoryItemModel';
import type { EconomyStore } from './EconomyStore';
import { isRunning } from './isRunning';
import { powerupIds } from './ProductKinds';

/** Have an item also when none is left: their counts are always on show. */
const alwaysPresent = [
  ...powerupIds,
  ...kGuildsDailyPuzzlePowerupProductIds,
  kGuildsCoin,
  kSoloChallengeTokenProductId,
];

/** Changes the player's coins and goods. */
export class Purse {
  /** Another object with each balance: an answer that was asked for before the last one is late. */
  private latestBalance = {};

  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  // Coins

  get coinCap(): number {
    return this.configStore.getNumber('CoinCap');
  }

  /** Every answer with a balance leads here. What is no number would break all that shows one, and would be kept. */
  @action readonly updateCoinBalance = (told: number): void => {
    const balance = Number.parseFloat(String(told));
    if (!Number.isFinite(balance)) return this.loggingService.warn('EconomyStore', `This is no balance: ${told}`);
    this.store.records.noteChange();
    this.latestBalance = {};
    this.store.coinBalance = balance;
    this.store.isBalanceKnown = true;
  };

  /** The server has taken the price of something, and says what is left. Campaigns hear of the price. */
  readonly takeCoinsLeft = (balance: number): void => {
    const price = this.store.coinBalance - balance;
    if (price > 0) DependencyContainer.find(DomainStoreTypes.InstallTracker)?.coinsSpent(price);
    this.updateCoinBalance(balance);
  };

  readonly incrementCoinBalance = (amount: number): void => this.updateCoinBalance(this.store.coinBalance + amount);

  /** The board has spent coins, and the server has yet to answer it. */
  readonly locallyDecrementCoins = ({ amount }: { readonly amount: number }): void => {
    const tag = 'EconomyStore locallyDecrementCoins';
    const { coinBalance } = this.store;
    if (!(amount >= 0)) return this.loggingService.error(tag, `Invalid amount to decrement ${amount}`);
    if (amount <= coinBalance) return this.updateCoinBalance(coinBalance - amount);
    return this.loggingService.error(tag, `The balance is ${coinBalance}, the amount to decrement ${amount}`);
  };

  readonly updateFromCasualGameUsePowerup = ({ coin_balance }: { readonly coin_balance?: number }): void => {
    if (coin_balance !== undefined) this.takeCoinsLeft(coin_balance);
  };

  readonly syncCoins = async (): Promise<void> => {
    const { latestBalance } = this;
    try {
      const answer = await this.economyService.fetchCoinBalance();
      if (answer && latestBalance === this.latestBalance) this.updateCoinBalance(answer.coin_balance);
    } catch (error) {
      this.loggingService.warn('EconomyStore syncCoins', error);
    }
  };

  // Goods

  readonly hasProduct = (productId: string): boolean => (this.store.inventoryItemMap.get(productId)?.uses ?? 0) > 0;

  /** The board's power-ups, also those of which none is left. */
  @computed get powerupInventory(): InventoryItemModel[] {
    return powerupIds.flatMap(id => this.store.inventoryItemMap.get(id) ?? []);
  }

  @action private getOrAddInventoryItem(productId: string): InventoryItemModel {
    const { inventoryItemMap } = this.store;
    const known = inventoryItemMap.get(productId);
    if (known) return known;
    const added = new InventoryItemModel();
    added.product_identifier = productId;
    inventoryItemMap.set(productId, added);
    return added;
  }

  /** Sets how much the player holds of a currency other than coins. */
  @action readonly updateBalance = (productId: string, balance: number): void => {
    this.store.records.noteChange();
    this.getOrAddInventoryItem(productId).uses = balance;
  };

  readonly updateSoloChallengeTokens = (tokens: number): void =>
    this.updateBalance(kSoloChallengeTokenProductId, tokens);

  /** Takes a piece off; false when there is none. Also the board's own event. */
  readonly locallyDecrementInventoryItem = ({
    product_identifier,
  }: {
    readonly product_identifier: string;
  }): boolean => {
    const item = this.store.inventoryItemMap.get(product_identifier);
    if (!item || item.uses <= 0) return false;
    this.store.records.noteChange();
    runInAction(() => (item.uses -= 1));
    return true;
  };

  // What the server tells

  /** Replaces all goods. */
  @action updateInventoryItems(items: NonNullable<InventoryRecord['inventory_items']>): void {
    const { inventoryItemMap, isProductCustomTile } = this.store;
    for (const productId of inventoryItemMap.keys()) {
      const isGone = !Object.hasOwn(items, productId) && !alwaysPresent.includes(productId);
      if (isGone) inventoryItemMap.delete(productId);
    }
    for (const [productId, item] of Object.entries(items)) {
      if (!isProductCustomTile(productId)) this.updateInventory(productId, item);
    }
    for (const productId of alwaysPresent) if (!Object.hasOwn(items, productId)) this.updateBalance(productId, 0);
  }

  /** Takes over what the server says of an item: without an end it lasts, and without a number there are as many as before. */
  @action updateInventory(productId: string, { uses, expires, created_at }: InventoryItemRecord): void {
    const item = this.getOrAddInventoryItem(productId);
    item.uses = Number(uses ?? item.uses) || 0;
    item.expires = expires ?? undefined;
    item.created_at = created_at;
  }

  /** Adds what the player has received, of any kind. Tile sets are the tile store's, which hears the same answers. */
  @action updateInventoryWithPackageProducts(products: readonly ReceivedProduct[] = []): void {
    for (const { product_type, product_identifier, quantity } of recordsOf(products)) {
      if (product_type === CoinProductType.Coin) this.incrementCoinBalance(quantity);
      else if (product_type !== CoinProductType.Tileset) this.addToItem(product_identifier, quantity, product_type);
    }
  }

  @action addToItem(productId: string, quantity: number, type = this.store.productMap.get(productId)?.product_type) {
    if (this.store.isProductEnergy(productId)) return;
    this.store.records.noteChange();
    const item = this.getOrAddInventoryItem(productId);
    if (type === CoinProductType.StackingExpiry) this.prolong(item, quantity);
    else item.uses += quantity;
  }

  /** Only the server knows the new end for certain: until it tells, the duration is put behind what is left. */
  private prolong(item: InventoryItemModel, seconds: number): void {
    this.store.refreshInventory();
    if (isRunning(item) && !item.expires) return;
    const start = isRunning(item) ? Date.parse(item.expires!) : TimeUtils.serverTime;
    item.uses = Math.max(item.uses, 1);
    item.expires = DateUtils.isoText(start + seconds * kSecondInMillis);
  }
}
