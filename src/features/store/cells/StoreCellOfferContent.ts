import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { numberText } from '@/core/text/numberText';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { uniqueId } from '@/core/utils/identifiers';
import { CoinProductType, type PackageProductInstanceModel } from '@/features/economy';

/** One thing among the contents of a bundle. */
export class StoreCellOfferContent {
  readonly bundleContentId = uniqueId();

  constructor(readonly packageModel: PackageProductInstanceModel) {}

  /** How much of it there is; nothing where one is all. */
  get badgeText(): string | null {
    const { product, quantity } = this.packageModel;
    if (DependencyContainer.get(DomainStoreTypes.Economy).isProductNoAds(product.product_identifier)) {
      return LocUtils.getStringFromTimeInterval(quantity * kSecondInMillis);
    }
    if (product.product_type === CoinProductType.Tileset) return null;
    return numberText(quantity);
  }
}

const kMostContents = 6;

/** What players get from a package. Its cooldown is left out. */
export function offerContentsOf(products: readonly PackageProductInstanceModel[]): readonly StoreCellOfferContent[] {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  return products
    .filter(({ product, quantity }) => quantity > 0 && !economyStore.isProductCooldown(product.product_identifier))
    .slice(0, kMostContents)
    .map(each => new StoreCellOfferContent(each));
}
