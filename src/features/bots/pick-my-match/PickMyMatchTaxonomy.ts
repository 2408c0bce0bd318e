import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const count = (words: object) =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: 'one_click_pmm',
    phylum: Taxonomy.gamesList,
    ...words,
  });

/** How often players let an opponent be picked for them. */
export class PickMyMatchTaxonomy {
  static trackShown = () => count({ kingdom: Taxonomy.view });
  static trackClicked = (accountId: number | undefined, gameId: number) =>
    count({ kingdom: Taxonomy.click, class: String(accountId), attribute: String(gameId) });
}
