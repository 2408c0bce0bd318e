import { action, computed, observable, runInAction } from 'mobx';
import {
  kGuildsCoin,
  kGuildsDailyPuzzlePowerupProductIds,
  kSoloChallengeTokenProductId,
  kStoreTempNoBannerAdsProductId,
} from '@/core/catalogue/productIds';
import { ServerCopy } from '@/core/life-cycle/ServerCopy';
import { mapAsArray, object, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CoinProductType } from '../models/CoinProductType';
import type { InventoryRecord, ReceivedProduct } from '../models/economyAnswers';
import { InventoryItemModel, type InventoryItemRecord } from '../models/InventoryItemModel';
import { EconomyProducts, powerupIds } from './EconomyProducts';

/** Have an item also when none is left: their counts are always on show. */
const alwaysPresent = [
  ...powerupIds,
  ...kGuildsDailyPuzzlePowerupProductIds,
  kGuildsCoin,
  kSoloChallengeTokenProductId,
];

/** The second chapter of the economy store: the player's coins and goods. */
export abstract class EconomyHoldings extends EconomyProducts {
  @serialisable() @observable accessor coinBalance = 0;
  /** False until the server has told it for the first time. */
  @serialisable() @observable accessor isBalanceKnown = false;

  /** By product. Tile sets have no item: their progress is the tile store's. */
  @serialisable(mapAsArray(object(InventoryItemModel), 'product_identifier'))
  readonly inventoryItemMap = observable.map<string, InventoryItemModel>([], { deep: false });

  get coinCap(): number {
    return this.configStore.getNumber('CoinCap');
  }

  protected readonly serverCopy = new ServerCopy({
    fetch: () => this.fetchRecord(),
    isChanging: () => this.isDealing,
    isWanted: () => this.userStore.loggedInUser !== null,
    onFailure: error => this.loggingService.error('EconomyStore fetchRecord', error),
  });
  private changes = 0;

  protected abstract fetchRecord(): Promise<void>;
  protected abstract readonly isDealing: boolean;

  protected noteChange(): void {
    this.serverCopy.noteChange();
    this.changes += 1;
  }

  /** The last call wins. */
  @action updateCoinBalance(balance: number): void {
    this.noteChange();
    this.coinBalance = balance;
    this.isBalanceKnown = true;
  }

  incrementCoinBalance(amount: number): void {
    this.updateCoinBalance(this.coinBalance + amount);
  }

  /** The board has spent coins, and the server has yet to answer it. */
  readonly locallyDecrementCoins = ({ amount }: { readonly amount: number }): void => {
    const tag = 'EconomyStore locallyDecrementCoins';
    if (!(amount >= 0)) return this.loggingService.error(tag, `Invalid amount to decrement ${amount}`);
    if (amount <= this.coinBalance) return this.updateCoinBalance(this.coinBalance - amount);
    return this.loggingService.error(tag, `The balance is ${this.coinBalance}, the amount to decrement ${amount}`);
  };

  async syncCoins(): Promise<void> {
    const { changes } = this;
    try {
      const answer = await this.economyService.fetchCoinBalance();
      // A late answer says what was.
      if (answer && changes === this.changes) this.updateCoinBalance(answer.coin_balance);
    } catch (error) {
      this.loggingService.warn('EconomyStore syncCoins', error);
    }
  }

  @action getOrAddInventoryItem(productId: string): InventoryItemModel {
    const known = this.inventoryItemMap.get(productId);
    if (known) return known;
    const added = new InventoryItemModel();
    added.product_identifier = productId;
    this.inventoryItemMap.set(productId, added);
    return added;
  }

  /** Sets how much the player holds of a currency other than coins. */
  @action updateBalance(productId: string, balance: number): void {
    this.noteChange();
    this.getOrAddInventoryItem(productId).uses = balance;
  }

  updateSoloChallengeTokens(tokens: number): void {
    this.updateBalance(kSoloChallengeTokenProductId, tokens);
  }

  updateFromCasualGameUsePowerup({ coin_balance }: { readonly coin_balance?: number }): void {
    if (coin_balance !== undefined) this.updateCoinBalance(coin_balance);
  }

  /** Takes over what the server says of an item: without an end it lasts. */
  @action updateInventory(productId: string, { uses, expires, created_at }: InventoryItemRecord): void {
    const item = this.getOrAddInventoryItem(productId);
    item.uses = Number(uses) || 0;
    item.expires = expires ?? undefined;
    item.created_at = created_at;
  }

  @action updateInventoryItems(items: NonNullable<InventoryRecord['inventory_items']>): void {
    for (const productId of this.inventoryItemMap.keys()) {
      const isGone = !Object.hasOwn(items, productId) && !alwaysPresent.includes(productId);
      if (isGone) this.inventoryItemMap.delete(productId);
    }
    for (const [productId, item] of Object.entries(items)) {
      if (!this.isProductCustomTile(productId)) this.updateInventory(productId, item);
    }
    for (const productId of alwaysPresent) if (!Object.hasOwn(items, productId)) this.updateBalance(productId, 0);
  }

  /** Takes a piece off; false when there is none. Also the board's own event. */
  readonly locallyDecrementInventoryItem = ({
    product_identifier,
  }: {
    readonly product_identifier: string;
  }): boolean => {
    const item = this.inventoryItemMap.get(product_identifier);
    if (!item || item.uses <= 0) return false;
    this.noteChange();
    runInAction(() => (item.uses -= 1));
    return true;
  };

  hasProduct(productId: string): boolean {
    return (this.inventoryItemMap.get(productId)?.uses ?? 0) > 0;
  }

  /** The board's power-ups, also those of which none is left. */
  @computed get powerupInventory(): InventoryItemModel[] {
    return powerupIds.flatMap(id => this.inventoryItemMap.get(id) ?? []);
  }

  /** Adds what the player has received, of any kind. Tile sets are the tile store's, which hears the same answers. */
  @action updateInventoryWithPackageProducts(products: readonly ReceivedProduct[] = []): void {
    for (const { product_type, product_identifier, quantity } of products) {
      if (product_type === CoinProductType.Coin) this.incrementCoinBalance(quantity);
      else if (product_type !== CoinProductType.Tileset) this.addToItem(product_identifier, quantity, product_type);
    }
  }

  @action addToItem(productId: string, quantity: number, type = this.productMap.get(productId)?.product_type) {
    if (this.isProductEnergy(productId)) return;
    this.noteChange();
    const item = this.getOrAddInventoryItem(productId);
    if (type === CoinProductType.StackingExpiry) this.prolong(item, quantity);
    else item.uses += quantity;
  }

  /** Only the server knows the new end for certain: until it tells, the duration is put behind what is left. */
  private prolong(item: InventoryItemModel, seconds: number): void {
    this.refreshInventory();
    if (this.isRunning(item) && !item.expires) return;
    const start = this.isRunning(item) ? Date.parse(item.expires!) : TimeUtils.serverTime;
    item.uses = Math.max(item.uses, 1);
    item.expires = new Date(start + seconds * kSecondInMillis).toISOString();
  }

  /** Has the server tell all that the player holds, now or when nothing changes hands any more. */
  refreshInventory(): void {
    this.serverCopy.refresh();
  }

  /** Whether the server is still to tell what the last change has brought. */
  get isRecordDue(): boolean {
    return this.serverCopy.isBehind;
  }

  /** What observes it runs again when the item ends. */
  static isItemExpired({ expires }: Pick<InventoryItemModel, 'expires'>): boolean {
    return Boolean(expires) && TimeUtils.timeUntil(Date.parse(expires!)) === 0;
  }

  protected readonly isRunning = (item: InventoryItemModel): boolean =>
    item.uses > 0 && !EconomyHoldings.isItemExpired(item);

  get noAdProducts(): InventoryItemModel[] {
    return [...this.inventoryItemMap.values()].filter(item => this.isProductNoAds(item.product_identifier));
  }

  /** True as well until the player's inventory is known. */
  @computed get hasNoAds(): boolean {
    return !this.isPlayerKnown || this.noAdProducts.some(this.isRunning);
  }

  @computed get hasNoBannerAds(): boolean {
    const item = this.inventoryItemMap.get(kStoreTempNoBannerAdsProductId);
    return this.hasNoAds || (item !== undefined && this.isRunning(item));
  }

  @computed get hasPermanentNoAds(): boolean {
    return this.isPlayerKnown && this.noAdProducts.some(item => this.isRunning(item) && !item.expires);
  }

  private get isPlayerKnown(): boolean {
    return this.initialized && this.userStore.loggedInUser !== null;
  }
}
