/** Where the store offers the season pass, as analytics say it. The season knows further places. */
export const SeasonPassOfferOrigin = {
  AfterAdAdsFreeUpsell: 'after_ad_ads_free_upsell',
  AdsXUpsell: 'ads_x_upsell',
  StoreOfferCell: 'store_offer_cell',
} as const;
export type SeasonPassOfferOrigin = (typeof SeasonPassOfferOrigin)[keyof typeof SeasonPassOfferOrigin];
