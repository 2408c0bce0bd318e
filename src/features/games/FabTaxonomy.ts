import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const fab = 'fab';
const createGameScreen = 'create_game_screen';
const animation = 'animation';

const countFab = (kingdom: string, phylum: string, item?: string): void =>
  countFlow({ kingdom, phylum, ...(item !== undefined && { class: item }) });

/** What players do with home's floating button and the list of cards behind it. */
export class FabTaxonomy {
  static trackFabOpen = () => countFab(fab, Taxonomy.viewed);
  static trackFabItemClick = (item: string) => countFab(fab, Taxonomy.clicked, item);
  static trackFabCreateGameButtonPressed = (playNow: boolean) => countFab(fab, playNow ? 'play_now' : 'cancel');
  static trackFabAnimationPop = () => countFab(fab, animation);
  /** The cards in their order, joined by "-". */
  static trackFabListViewed = (order: string) => countFab(createGameScreen, Taxonomy.viewed, order);
  static trackFabListClicked = (item: string) => countFab(createGameScreen, Taxonomy.clicked, item);
}
