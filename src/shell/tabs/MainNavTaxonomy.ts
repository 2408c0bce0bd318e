import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { NavigationRouteName } from '../navigation/NavigationRouteName';

const FeatureTaxonomy = {
  gameList: 'home_tab',
  social: 'friends_tab',
  store: 'store_tab',
  mainNavUpdate: 'main_nav_update',
} as const;

/** The tabs whose presses are counted. */
const phyla: Partial<Record<NavigationRouteName, string>> = {
  [NavigationRouteName.GameList]: FeatureTaxonomy.gameList,
  [NavigationRouteName.Social]: FeatureTaxonomy.social,
  [NavigationRouteName.Store]: FeatureTaxonomy.store,
};

export class MainNavTaxonomy {
  static trackMainNavButtonClick = (phylum: string): void =>
    count({
      counter: FeatureTaxonomy.mainNavUpdate,
      kingdom: Taxonomy.click,
      phylum,
    });

  static trackTabPress(route: NavigationRouteName): void {
    const phylum = phyla[route];
    if (phylum) MainNavTaxonomy.trackMainNavButtonClick(phylum);
  }
}
