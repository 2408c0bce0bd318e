import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countCell = (words: CountWords) =>
  count({
    counter: 'one_click_pmm',
    phylum: Taxonomy.gamesList,
    ...words,
  });

/** How often players let an opponent be picked for them. */
export class PickMyMatchTaxonomy {
  static trackShown = () => countCell({ kingdom: Taxonomy.view });
  static trackClicked = (accountId: number | undefined, gameId: number) =>
    countCell({ kingdom: Taxonomy.click, class: String(accountId), attribute: String(gameId) });
}
