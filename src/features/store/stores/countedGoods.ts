import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CoinProductType, type PackageProductInstanceModel } from '@/features/economy';
import { nameOfProduct } from '@/features/rewards';

const { Badge, Durable, ProfileFrame, StackingExpiry, Sticker, Tileset } = CoinProductType;
/** Players have one of each, so that no number stands before its name. */
const singles: readonly unknown[] = [Badge, Durable, ProfileFrame, Sticker];

/** "5 word finders", "30 days without ads", "20 iris paint"; a frame has a name of its own. */
export function countedGoods({ product, quantity }: PackageProductInstanceModel): string {
  const { product_identifier: id, product_type: type } = product;
  if (quantity === 1 && singles.includes(type)) return nameOfProduct(id, quantity);
  const isTime = type === StackingExpiry;
  if (isTime && DependencyContainer.get(DomainStoreTypes.Economy).isProductNoAds(id)) {
    const duration = TimeUtils.getLocalizedLongTimeIntervalText(quantity * kSecondInMillis);
    return sprintf(loc('lrm3_bundle_description_no_ads_single'), duration);
  }
  const amount = isTime ? TimeUtils.getLocalizedTimeRemainingText(quantity * kSecondInMillis) : numberText(quantity);
  const name = type === Tileset ? product.localizedProductName : nameOfProduct(id, quantity);
  // The server writes its own as they stand: "40 Orbit coins".
  return `${amount} ${product.client_configs ? name : afterNumber(name)}`;
}
