import { action, computed, observable } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { kPowerupProductIdentifiers, kStoreTempNoBannerAdsProductId } from '@/core/catalogue/productIds';
import { mapAsArray, object, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { ClaimableItemModel } from '../models/ClaimableItemModel';
import { InventoryItemModel } from '../models/InventoryItemModel';
import { EconomyCatalogue } from './EconomyCatalogue';

/** What the player has: coins, goods, and rewards that wait. */
export abstract class EconomyHoldings extends EconomyCatalogue {
  @serialisable() @observable accessor coinBalance = 0;
  /** False until the server has told it for the first time. */
  @serialisable() @observable accessor isBalanceKnown = false;

  @serialisable(mapAsArray(object(InventoryItemModel), 'product_identifier'))
  readonly inventoryItemMap = observable.map<string, InventoryItemModel>([], { deep: false });

  @serialisable(mapAsArray(object(ClaimableItemModel), 'id'))
  readonly claimableItemMap = observable.map<number, ClaimableItemModel>([], { deep: false });

  private readonly coinBalanceObservable = new BridgeObservable(BridgeObservableNames.InventoryCoinBalance, 0);

  @action updateCoinBalance(balance: number): void {
    this.coinBalance = balance;
    this.isBalanceKnown = true;
    this.coinBalanceObservable.set(balance);
  }

  incrementCoinBalance(amount: number): void {
    this.updateCoinBalance(this.coinBalance + amount);
  }

  @action getOrAddInventoryItem(productId: string): InventoryItemModel {
    const known = this.inventoryItemMap.get(productId);
    if (known) return known;
    const added = InventoryItemModel.fromJson({ product_identifier: productId });
    this.inventoryItemMap.set(productId, added);
    return added;
  }

  /** Sets how much the player holds of a currency other than coins. */
  @action updateBalance(productId: string, balance: number): void {
    this.getOrAddInventoryItem(productId).uses = balance;
  }

  hasProduct(productId: string): boolean {
    return (this.inventoryItemMap.get(productId)?.uses ?? 0) > 0;
  }

  /** The board's power-ups, also those of which none is left. */
  @computed get powerupInventory(): InventoryItemModel[] {
    const ids = new Set(Object.values(kPowerupProductIdentifiers));
    return [...ids].flatMap(id => this.inventoryItemMap.get(id) ?? []);
  }

  @computed get claimableItems(): ClaimableItemModel[] {
    return [...this.claimableItemMap.values()];
  }

  static isItemExpired({ expires }: InventoryItemModel): boolean {
    return Boolean(expires) && Date.parse(expires!) < TimeUtils.serverNow(kSecondInMillis);
  }

  @computed get noAdProducts(): InventoryItemModel[] {
    return [...this.inventoryItemMap.values()].filter(item => this.isProductNoAds(item.product_identifier));
  }

  protected isRunning = (item: InventoryItemModel): boolean => item.uses > 0 && !EconomyHoldings.isItemExpired(item);

  protected get hasBannerRemoval(): boolean {
    const item = this.inventoryItemMap.get(kStoreTempNoBannerAdsProductId);
    return item !== undefined && this.isRunning(item);
  }
}
