import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';

export const AdXUpSellFeatureTaxonomy = {
  bannerAdsXConfirm: 'banner_ads_x_confirm',
  bannerAdsXUpsell: 'banner_ads_x_upsell',
  iapQuickHits: 'iap_quick_hits',
} as const;
const { bannerAdsXConfirm, bannerAdsXUpsell, iapQuickHits } = AdXUpSellFeatureTaxonomy;

const step = (kingdom: string, phylum: string) => (packageId?: string) => {
  const { adsFreePackageId, XButtonImageURI } = DependencyContainer.get(ScreenStoreTypes.AdsXUpsell);
  const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
  count({
    counter: iapQuickHits,
    kingdom,
    phylum,
    ...(currentRoute && { class: currentRoute }),
    family: packageId ?? adsFreePackageId,
    genus: XButtonImageURI,
  });
};

/** What players do with the offer behind the banner's cross. */
export class AdsXUpsellTaxonomy {
  static trackAdXUpsellDialogView = step(Taxonomy.view, bannerAdsXUpsell);
  static trackAdXUpsellDialogClick = step(Taxonomy.click, bannerAdsXUpsell);
  static trackAdXUpsellDialogDismiss = step(Taxonomy.dismiss, bannerAdsXUpsell);
  static trackAdXUpsellConfirmDialogView = step(Taxonomy.view, bannerAdsXConfirm);
}
