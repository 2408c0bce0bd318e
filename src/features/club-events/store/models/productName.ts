import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { nameOfGoods } from '@/features/inventory';
import { getBoxTitle, isBoxAssetName } from '@/features/rewards';

/** What a thing from the store is called. Nothing where the app does not know it. */
export function productName(productId: string, thumbnail?: string): string | undefined {
  if (isBoxAssetName(thumbnail)) return getBoxTitle(thumbnail);
  const product = DependencyContainer.get(DomainStoreTypes.Economy).productMap.get(productId);
  return product && nameOfGoods(product);
}
