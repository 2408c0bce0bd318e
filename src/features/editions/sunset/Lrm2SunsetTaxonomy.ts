import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countSunset = (kingdom: string, place: string, hasLorimo3: boolean, value?: number) =>
  count({
    counter: 'lrm2_sunset',
    kingdom,
    phylum: place,
    class: hasLorimo3 ? 'installed' : 'not_installed',
    ...(value !== undefined && { value }),
  });

/** What players do at the end of `lrm2`. */
export class Lrm2SunsetTaxonomy {
  static trackBlockedAccessView = (hasLorimo3: boolean) => countSunset(Taxonomy.view, 'blocked_access', hasLorimo3);
  static trackBlockedAccessClick = (hasLorimo3: boolean) => countSunset(Taxonomy.click, 'blocked_access', hasLorimo3);
  static trackGamesListCellView = (hasLorimo3: boolean, secondsToSunset?: number) =>
    countSunset(Taxonomy.view, Taxonomy.gamesList, hasLorimo3, secondsToSunset);
  static trackGamesListCellClick = (hasLorimo3: boolean, secondsToSunset?: number) =>
    countSunset(Taxonomy.click, Taxonomy.gamesList, hasLorimo3, secondsToSunset);
}
