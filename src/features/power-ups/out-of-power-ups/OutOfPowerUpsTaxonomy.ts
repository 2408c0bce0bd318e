import { count } from '@/core/analytics/count';
import type { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameType } from '@/core/bridge/GameType';
import {
  kStoreHindsightProductId,
  kStoreSwapPlusProductId,
  kStoreWordFinderProductId,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

export const OutOfPowerUpsFeatureTaxonomy = {
  boostMiniStore: 'boost_ministore',
  boostsUpsellPrompt: 'boosts_upsell_prompt',
  iapQuickHits: 'iap_quick_hits',
} as const;
const words = OutOfPowerUpsFeatureTaxonomy;

type Deed = typeof Taxonomy.view | typeof Taxonomy.click | typeof Taxonomy.close;

const families: Readonly<Record<string, string>> = {
  [kStoreHindsightProductId]: 'hindsight',
  [kStoreWordFinderProductId]: 'word_clue',
  [kStoreSwapPlusProductId]: 'swap_plus',
};

const countOffer = (phylum: string, kingdom: Deed, gameType: GameType, productId: string, packageId = ''): void =>
  count({
    counter: words.iapQuickHits,
    kingdom,
    phylum,
    class: gameType === GameType.SoloSeries ? 'sochal_gameboard' : 'pvp_gameboard',
    family: families[productId] ?? 'word_radar',
    genus: packageId,
    value: DependencyContainer.get(DomainStoreTypes.Economy).coinBalance,
  });

/** Counts what players do with the offer, and in the small store behind it. */
export class OutOfPowerUpsTaxonomy {
  static trackUpsellDialog = (kingdom: Deed, gameType: GameType, productId: string): void =>
    countOffer(words.boostsUpsellPrompt, kingdom, gameType, productId);

  static trackBoostMinistore = (kingdom: Deed, gameType: GameType, productId: string, packageId?: string): void =>
    countOffer(words.boostMiniStore, kingdom, gameType, productId, packageId);
}
