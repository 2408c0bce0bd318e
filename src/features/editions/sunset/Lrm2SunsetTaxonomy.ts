import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const count = (kingdom: string, place: string, hasLorimo3: boolean, value?: number) =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: 'lrm2_sunset',
    kingdom,
    phylum: place,
    class: hasLorimo3 ? 'installed' : 'not_installed',
    ...(value !== undefined && { value }),
  });

/** What players do at the end of `lrm2`. */
export class Lrm2SunsetTaxonomy {
  static trackBlockedAccessView = (hasLorimo3: boolean) => count(Taxonomy.view, 'blocked_access', hasLorimo3);
  static trackBlockedAccessClick = (hasLorimo3: boolean) => count(Taxonomy.click, 'blocked_access', hasLorimo3);
  static trackGamesListCellView = (hasLorimo3: boolean, secondsToSunset?: number) =>
    count(Taxonomy.view, Taxonomy.gamesList, hasLorimo3, secondsToSunset);
  static trackGamesListCellClick = (hasLorimo3: boolean, secondsToSunset?: number) =>
    count(Taxonomy.click, Taxonomy.gamesList, hasLorimo3, secondsToSunset);
}
