import type { PackageModel } from '@/features/economy';

/** The passes of a season that lets players choose. The free one is never bought. */
export const SeasonPassBundleType = { AdsFree: 'ads_free', Basic: 'basic', Free: 'free' } as const;
export type SeasonPassBundleType = (typeof SeasonPassBundleType)[keyof typeof SeasonPassBundleType];

/** Stands among the packages for the free choice. */
export const kSeasonPassFreeBundle = 'free_bundle';
/** What a pass holds that takes the ads away. */
export const kSeasonPassBundleAdsFreeProduct = 'season_pass_ads_free';

/** "ads_free" ends like "free": the longer name goes first. */
export function getPassBundleTypeFromPackageId(packageId: string): SeasonPassBundleType {
  const { AdsFree, Basic, Free } = SeasonPassBundleType;
  return [AdsFree, Basic].find(type => packageId.endsWith(type)) ?? Free;
}

export const takesAdsAway = ({ package_products }: PackageModel): boolean =>
  package_products.some(
    ({ product, quantity }) => quantity > 0 && product.product_identifier === kSeasonPassBundleAdsFreeProduct,
  );
