import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** The package that takes the ads away for coins. */
export const kAdsFreeForCoinsPackage = 'no_ads_hour';

export const FeatureTaxonomy = { adsFreeForCoins: 'ads_free_for_coins', moveTypeClassic: 'classic_mode' } as const;

const count = (kingdom: string, phylum: string, value: number, genus?: string) =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: FeatureTaxonomy.adsFreeForCoins,
    kingdom,
    phylum,
    class: kAdsFreeForCoinsPackage,
    ...(genus && { genus }),
    value,
  });

/** What players do with the offer. `value` is how many coins they have. */
export class AdsFreeForCoinsTaxonomy {
  static trackDialogView = (phylum: string, value: number) => count(Taxonomy.view, phylum, value);
  static trackBuyPackage = (phylum: string, value: number, cancelled = false) =>
    count(cancelled ? Taxonomy.cancel : Taxonomy.success, phylum, value);
  static trackBuyError = (phylum: string, genus: string, value: number) =>
    count(Taxonomy.failure, phylum, value, genus);
}
