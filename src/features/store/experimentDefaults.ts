import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { OfferRecord } from './models/OfferModel';
import type { StoreTag } from './models/StoreTagModel';
import { StoreTabType } from './models/StoreTabType';

type ByName<Value> = Readonly<Record<string, Value>>;

/** How much more coins a dollar buys than in the smallest pack. */
const coinTags = { medium: '+10%', large: '+19%', xlarge: '+32%', xxlarge: '+40%', xxxlarge: '+51%' };
const coinPrefixes = [
  'com.vantrel.lrm2.coin.',
  'com.vantrel.newlorimo.coin.',
  'com.vantrel.lorimo3.coin.',
  'com.vantrel.lrm3.coin.',
];
const storeTags: ByName<StoreTag> = Object.fromEntries(
  coinPrefixes.flatMap(prefix =>
    Object.entries(coinTags).map(([size, en]) => [`${prefix}pack_coins_${size}`, { badge_text: { en } }]),
  ),
);

export const experimentDefaults = {
  [ColdLaunchOptimizations.StoreTabUpdates]: {
    /** One list in place of the tabs. */
    enabled: false,
    powerups_enabled: true,
    remove_powerups_enabled: false,
    max_powerups_to_show: 99,
    best_offers: [] as readonly string[],
    section_sort: ['best_offers', 'premium_offers', 'coin_packs', 'powerups'] as readonly string[],
    /** How the ids of the coin packs in the small store end. */
    ministore_ordering: ['pack_coins_small', 'pack_coins_medium', 'pack_coins_large'] as readonly string[],
    /** By power-up: the ids of the packages in its small store, where it is not the first three. */
    ministore_powerup_packages: {} as ByName<readonly string[]>,
    /** By tab: the ids of its sections. Those that it does not name come first: bundles and offers. */
    subtab_order: { [StoreTabType.Premiums]: ['tab_2_tab_sub_1', 'tab_2_tab_sub_2', 'mercova'] } as ByName<
      readonly string[]
    >,
    /** By section: the ids of its packages. */
    package_order: {} as ByName<readonly string[]>,
  },
  [ColdLaunchOptimizations.StoreTags]: storeTags,
  [WarmLaunchOptimizations.Bundles]: {
    enabled: true,
    bundle_a_enabled: true,
    bundle_b_enabled: true,
    default_tab: 0,
  },
  [WarmLaunchOptimizations.Offers]: {
    enabled: true,
    bucket_id: '',
    priority_store: [] as readonly string[],
    priority_feature_carousel: [] as readonly string[],
    config_data: {} as { readonly packages?: readonly OfferRecord[] },
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
