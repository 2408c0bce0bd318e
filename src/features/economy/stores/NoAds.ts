import { computed } from 'mobx';
import { kStoreTempNoBannerAdsProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, inject } from '@/core/container';
import type { InventoryItemModel } from '../models/InventoryItemModel';
import type { EconomyStore } from './EconomyStore';
import { isRunning } from './isRunning';

/** Knows which ads the player is spared: all of them until the player's goods are known. */
export class NoAds {
  constructor(
    private readonly store: EconomyStore,
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  @computed get hasNoAds(): boolean {
    return !this.isPlayerKnown || this.noAdProducts.some(isRunning);
  }

  @computed get hasNoBannerAds(): boolean {
    const item = this.store.inventoryItemMap.get(kStoreTempNoBannerAdsProductId);
    return this.hasNoAds || (item !== undefined && isRunning(item));
  }

  @computed get hasPermanentNoAds(): boolean {
    return this.isPlayerKnown && this.noAdProducts.some(item => isRunning(item) && !item.expires);
  }

  private get noAdProducts(): InventoryItemModel[] {
    const { inventoryItemMap, isProductNoAds } = this.store;
    return [...inventoryItemMap.values()].filter(item => isProductNoAds(item.product_identifier));
  }

  private get isPlayerKnown(): boolean {
    return this.store.initialized && this.userStore.loggedInUser !== null;
  }
}
