import type { ReactElement } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { numberText } from '@/core/text/numberText';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { uniqueId } from '@/core/utils/identifiers';
import { CoinProductType, type PackageProductInstanceModel } from '@/features/economy';

/** What a package brings besides its products. Its owner draws it. */
export interface DrawnGoods {
  readonly name: string;
  readonly description: string;
  readonly count: number;
  readonly picture: ReactElement;
}

/** One thing among the contents of a bundle. */
export class StoreCellOfferContent {
  readonly bundleContentId = uniqueId();

  constructor(readonly goods: PackageProductInstanceModel | DrawnGoods) {}

  /** How much of it there is; nothing where one is all. */
  get badgeText(): string | null {
    if ('picture' in this.goods) return this.goods.count > 1 ? numberText(this.goods.count) : null;
    const { product, quantity } = this.goods;
    if (DependencyContainer.get(DomainStoreTypes.Economy).isProductNoAds(product.product_identifier)) {
      return LocUtils.getStringFromTimeInterval(quantity * kSecondInMillis);
    }
    if (product.product_type === CoinProductType.Tileset) return null;
    return numberText(quantity);
  }
}

/** What players get from a package. Its cooldown is left out. */
export function offerContentsOf(products: readonly PackageProductInstanceModel[]): readonly StoreCellOfferContent[] {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  return products
    .filter(({ product, quantity }) => quantity > 0 && !economyStore.isProductCooldown(product.product_identifier))
    .map(each => new StoreCellOfferContent(each));
}
