import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const fab = 'fab';
const createGameScreen = 'create_game_screen';
const animation = 'animation';

const count = (kingdom: string, phylum: string, item?: string): void => {
  const record = { counter: Taxonomy.flows, kingdom, phylum, ...(item !== undefined && { class: item }) };
  DependencyContainer.get(DomainStoreTypes.Analytics).count(record);
};

/** What players do with home's floating button and the list of cards behind it. */
export class FabTaxonomy {
  static trackFabOpen = () => count(fab, Taxonomy.viewed);
  static trackFabItemClick = (item: string) => count(fab, Taxonomy.clicked, item);
  static trackFabCreateGameButtonPressed = (playNow: boolean) => count(fab, playNow ? 'play_now' : 'cancel');
  static trackFabAnimationPop = () => count(fab, animation);
  /** The cards in their order, joined by "-". */
  static trackFabListViewed = (order: string) => count(createGameScreen, Taxonomy.viewed, order);
  static trackFabListClicked = (item: string) => count(createGameScreen, Taxonomy.clicked, item);
}
