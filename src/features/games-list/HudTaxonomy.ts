import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countPress = (kingdom: string): void =>
  countFlow({ kingdom, phylum: Taxonomy.profile, class: Taxonomy.clicked, genus: 'achievements_on' });

/** Counts where players go from the top of home. */
export class HudTaxonomy {
  static trackMainHudButtonClick = (): void => countPress(Taxonomy.hud);
  static trackStoreButtonClick = (): void => countPress(Taxonomy.store);
}
