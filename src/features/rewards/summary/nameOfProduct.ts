import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { onItsOwn } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';

/** What so many of a product are called: "Coins", "Word finder". */
export function nameOfProduct(id: string, count: number): string {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  if (economyStore.isProductCustomTile(id)) {
    const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
    return customTilesStore.nameOfTileset(id);
  }
  const product = economyStore.getOrAddCoinProduct(id);
  if (!product.client_configs) return onItsOwn(loc(id, { count }));
  return onItsOwn(count === 1 ? product.localizedProductNameSingular : product.localizedProductName);
}
