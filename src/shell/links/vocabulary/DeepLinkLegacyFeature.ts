/** Links of an older kind name a feature and no action. */
export const DeepLinkLegacyFeature = {
  IncentivizedFbConnect: 'incentivized_fb_connect',
  Referrals: 'referrals',
  SkuMigration: 'sku_migration',
  TieredReferrals: 'tiered_referrals',
} as const;
export type DeepLinkLegacyFeature = (typeof DeepLinkLegacyFeature)[keyof typeof DeepLinkLegacyFeature];
