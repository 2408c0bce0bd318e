import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

export const AfterAdOffersFeatureTaxonomy = {
  afterAdOffer: 'after_ad_offer',
  dd_disabled: 'dd_disabled',
  dd_enabled: 'dd_enabled',
  purchase: 'purchase',
} as const;
const words = AfterAdOffersFeatureTaxonomy;

const offers = () => DependencyContainer.get(ScreenStoreTypes.AfterAdOffers);

const count = (
  phylum: string,
  offerId: string,
  packageId?: string,
  more: { value?: number; attribute?: string } = {},
) =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: Taxonomy.flows,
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
    count(Taxonomy.view, offerId, packageId, taxonomyPredictionsEnabled ? prediction : {});
  }

  static trackAfterAdOfferClick = (offerId: string, packageId?: string) => count(Taxonomy.click, offerId, packageId);
  static trackAfterAdOfferDismiss = (offerId: string, packageId?: string) =>
    count(Taxonomy.dismiss, offerId, packageId);
  static trackAfterAdOfferPurchase = (offerId: string, packageId?: string) => count(words.purchase, offerId, packageId);
}
