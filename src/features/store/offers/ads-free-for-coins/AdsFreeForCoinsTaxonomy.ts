import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** The package that takes the ads away for coins. */
export const kAdsFreeForCoinsPackage = 'no_ads_hour';

export const FeatureTaxonomy = { adsFreeForCoins: 'ads_free_for_coins', moveTypeClassic: 'classic_mode' } as const;

const countOffer = (kingdom: string, phylum: string, value: number, genus?: string) =>
  count({
    counter: FeatureTaxonomy.adsFreeForCoins,
    kingdom,
    phylum,
    class: kAdsFreeForCoinsPackage,
    ...(genus && { genus }),
    value,
  });

/** What players do with the offer. `value` is how many coins they have. */
export class AdsFreeForCoinsTaxonomy {
  static trackDialogView = (phylum: string, value: number) => countOffer(Taxonomy.view, phylum, value);
  static trackBuyPackage = (phylum: string, value: number, cancelled = false) =>
    countOffer(cancelled ? Taxonomy.cancel : Taxonomy.success, phylum, value);
  static trackBuyError = (phylum: string, genus: string, value: number) =>
    countOffer(Taxonomy.failure, phylum, value, genus);
}
