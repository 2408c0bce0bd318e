import type { PackageModel } from '@/features/economy';

/** Where an offer of the season pass was opened, as the analytics say it. */
export const SeasonPassPurchaseDialogTaxonomy = {
  AfterAdAdsFreeUpsell: 'after_ad_ads_free_upsell',
  AdsXUpsell: 'ads_x_upsell',
  StoreOfferCell: 'store_offer_cell',
} as const;
export type SeasonPassPurchaseDialogTaxonomy =
  (typeof SeasonPassPurchaseDialogTaxonomy)[keyof typeof SeasonPassPurchaseDialogTaxonomy];

declare module '@/core/container/Token' {
  interface Expected {
    offers: {
      SeasonPassStore: {
        readonly isEnabled: boolean;
        readonly hasActiveChallenge: boolean;
        readonly isPremiumAdsFreeEnabled: boolean;
        readonly hasVIPForCurrentSeason: boolean;
        readonly vipPackage?: PackageModel | undefined;
        readonly adsFreePassBundlePackage?: PackageModel | undefined;
      };
      SeasonPassUIStore: {
        readonly isAdsFreeUpsellDisplayable: boolean;
        purchaseVIP(origin: string, flag?: undefined, onSuccess?: () => unknown): Promise<unknown>;
        purchasePassBundle(packageId: string, origin: string): Promise<unknown>;
        showVIPUnlockDialog(origin: string): unknown;
      };
    };
  }
}
