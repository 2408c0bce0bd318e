import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { onItsOwn } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { isBoxAssetName } from '../boxes/boxProducts';
import { getBoxTitle } from '../boxes/tierBoxes';

/** What so many of a product are called: "Coins", "Word finder". */
export function nameOfProduct(id: string, count: number): string {
  if (isBoxAssetName(id)) return getBoxTitle(id);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  if (economyStore.isProductCustomTile(id)) {
    const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
    return customTilesStore.nameOfTileset(id);
  }
  const product = economyStore.getOrAddCoinProduct(id);
  const name = count === 1 ? product.localizedProductNameSingular : product.localizedProductName;
  // The texts name what the server has not named, and know its plural.
  return onItsOwn((product.client_configs && name) || loc(id, { count, defaultValue: product.product_name }));
}
