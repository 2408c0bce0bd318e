/*
 * Binds an observable purse in place of the economy store. `held` gives both the product list and
 * the starting stock; afterwards `addToPurse` and `setShopOpen` change the purse itself, and
 * controls that observe it follow.
 */
import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import * as ids from '@/core/catalogue/productIds';
import type { EconomyStore } from '@/features/economy';
import { soloSeriesEnergy } from '@/features/economy/slots';

/**
 * The order matters: the first five entries make up `powerupInventory`.
 */
const held: [productId: string, uses: number][] = [
  [ids.kStoreWordFinderProductId, 3],
  [ids.kStoreHindsightProductId, 2],
  [ids.kStoreHeatMapProductId, 120],
  [ids.kStoreSwapPlusProductId, 0],
  [ids.kStoreTileBoostPowerupProductId, 1],
  [ids.kStoreForesightPowerupProductId, 4],
  [ids.kGuildsCoin, 85],
  ['sample_shells', 40],
];

/** A purse that buttons of the gallery fill and empty. */
const purse = observable({
  coinBalance: 1250,
  isReadyForIAP: true,
  productMap: new Map(held.map(([product_identifier]) => [product_identifier, { product_identifier }])),
  inventoryItemMap: new Map(
    held.map(([product_identifier, uses]) => [product_identifier, { product_identifier, uses }]),
  ),
  // Looks the items up in the map rather than in `held`, whose numbers are only the starting
  // stock.
  get powerupInventory() {
    return held.slice(0, 5).map(([id]) => this.inventoryItemMap.get(id));
  },
  getPackageModel: () => undefined,
  isProductNoAds: (id: string) => id === ids.kStoreNoAdsProductId,
});

export const addToPurse = (productId: string, quantity: number): void =>
  runInAction(() => {
    // A product with 0 uses still has an item and is filled up: 0 plus 2 gives 2. An id without an
    // item adds to the coins instead. A negative quantity takes away, with no lower limit.
    const item = purse.inventoryItemMap.get(productId);
    if (item) item.uses += quantity;
    else purse.coinBalance += quantity;
  });

export const setShopOpen = (isOpen: boolean): void => runInAction(() => void (purse.isReadyForIAP = isOpen));

export function bindPurse(): void {
  // The check keeps a second call from registering another source.
  if (soloSeriesEnergy.isEmpty) soloSeriesEnergy.register(() => 12);
  DependencyContainer.override(DomainStoreTypes.Economy, purse as unknown as EconomyStore)
    .override(DomainStoreTypes.TileBoost, { enabled: true })
    .override(DomainStoreTypes.GuildsDailyPuzzle, { isEnabled: true });
}
