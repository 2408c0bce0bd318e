import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CoinProductType, type PackageProductInstanceModel } from '@/features/economy';

/** "5 word finders", "30 days without ads"; a frame has a name of its own. */
export function nameOfGoods({ product, quantity }: PackageProductInstanceModel): string {
  const { product_identifier: id, product_type: type } = product;
  if (type === CoinProductType.ProfileFrame) return product.localizedProductName;
  const isTime = type === CoinProductType.StackingExpiry;
  if (isTime && DependencyContainer.get(DomainStoreTypes.Economy).isProductNoAds(id)) {
    const duration = TimeUtils.getLocalizedLongTimeIntervalText(quantity * kSecondInMillis);
    return sprintf(loc('lrm3_bundle_description_no_ads_single'), duration);
  }
  const amount = isTime ? TimeUtils.getLocalizedTimeRemainingText(quantity * kSecondInMillis) : numberText(quantity);
  return `${amount} ${afterNumber(loc(id, { count: quantity }))}`;
}
