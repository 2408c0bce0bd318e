import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

export const AfterAdOffersFeatureTaxonomy = {
  afterAdOffer: 'after_ad_offer',
  dd_disabled: 'dd_disabled',
  dd_enabled: 'dd_enabled',
  purchase: 'purchase',
} as const;
const words = AfterAdOffersFeatureTaxonomy;

const offers = () => DependencyContainer.get(ScreenStoreTypes.AfterAdOffers).config;

const countOffer = (
  phylum: string,
  offerId: string,
  packageId?: string,
  more: { value?: number; attribute?: string } = {},
) =>
  countFlow({
    kingdom: words.afterAdOffer,
    phylum,
    class: offerId,
    family: offers().taxonomyPredictionsEnabled ? words.dd_enabled : words.dd_disabled,
    ...(packageId !== undefined && { genus: packageId }),
    ...more,
  });

/** What players do with the offers after ads. */
export class AfterAdOffersTaxonomy {
  static trackAfterAdOfferView(offerId: string, packageId?: string): void {
    const { taxonomyPredictionsEnabled, taxonomyPrioritiesList } = offers();
    const value = offers().getTaxonomyCooldown(offerId);
    const prediction = { attribute: taxonomyPrioritiesList, ...(value !== undefined && { value }) };
    countOffer(Taxonomy.view, offerId, packageId, taxonomyPredictionsEnabled ? prediction : {});
  }

  static trackAfterAdOfferClick = (offerId: string, packageId?: string) =>
    countOffer(Taxonomy.click, offerId, packageId);
  static trackAfterAdOfferDismiss = (offerId: string, packageId?: string) =>
    countOffer(Taxonomy.dismiss, offerId, packageId);
  static trackAfterAdOfferPurchase = (offerId: string, packageId?: string) =>
    countOffer(words.purchase, offerId, packageId);
}
