import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PackageModel } from '@/features/economy';
import './texts/offerTexts';

/** In seconds: for how long a package takes the ads away. */
function adsFreeSecondsOf({ package_products }: PackageModel): number {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  return package_products
    .filter(({ product }) => economyStore.isProductNoAds(product.product_identifier))
    .reduce((sum, { quantity }) => sum + quantity, 0);
}

/** Time without ads says what it is worth; everything else is called as in the store. */
export function describeOffer(packageModel: PackageModel): { readonly title: string; readonly message: string | null } {
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const seconds = adsFreeSecondsOf(packageModel);
  const duration = TimeUtils.getLocalizedLongTimeIntervalText(seconds * kSecondInMillis);
  const adsFree = seconds > 0 ? sprintf(loc('ads_free_offer_title'), duration) : null;
  if (adsFree && packageModel.package_products.length === 1) {
    return { title: adsFree, message: loc('ads_free_offer_message') };
  }
  const { product_identifier: id = '' } = packageModel.firstProduct ?? {};
  return {
    title: storeScreenStore.nameForPackage(packageModel),
    message:
      adsFree ??
      storeScreenStore.descriptionForPackage(packageModel, false) ??
      storeScreenStore.getDescriptionForProduct(id),
  };
}
