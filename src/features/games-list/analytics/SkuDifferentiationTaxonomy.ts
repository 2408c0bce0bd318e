import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';

const count = (kingdom: string, control: string): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: 'sku_differentiation',
    kingdom,
    phylum: Taxonomy.gamesList,
    class: control,
  });

/** Counts what only some editions have on the games list. */
export class SkuDifferentiationTaxonomy {
  static trackCreateButtonCellView = () => count(Taxonomy.view, 'create_game_button');
  static trackCreateButtonCellClick = () => count(Taxonomy.click, 'create_game_button');
}
