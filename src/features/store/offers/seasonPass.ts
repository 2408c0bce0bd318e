/** Where an offer of the season pass was opened, as the analytics say it. */
export const SeasonPassPurchaseDialogTaxonomy = {
  AfterAdAdsFreeUpsell: 'after_ad_ads_free_upsell',
  AdsXUpsell: 'ads_x_upsell',
  StoreOfferCell: 'store_offer_cell',
} as const;
export type SeasonPassPurchaseDialogTaxonomy =
  (typeof SeasonPassPurchaseDialogTaxonomy)[keyof typeof SeasonPassPurchaseDialogTaxonomy];
