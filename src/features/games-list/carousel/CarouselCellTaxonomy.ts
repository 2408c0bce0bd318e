import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameListFeatureTaxonomy as words } from '../GameListTaxonomy';

/** The sections whose analytics call them something else than they are called in the code. */
const identifiers: ReadonlyMap<string, string> = new Map([
  ['LightningRound', words.teamVsTeam],
  ['Referrals', words.referrals],
  ['WOTD', words.wotd],
  ['SoloChallenge', words.soloSeries],
  ['FlashSoloChallenge', words.flashSoloSeries],
  ['DooberEvents', words.event_cell],
  ['FlashEvents', words.flashEvents],
  ['CasualGameEvents', words.casualGame],
  ['Offers', words.offers],
  ['WatchToEarn', words.watchToEarn],
  ['WordHunt', words.wordHunt],
  ['MemoryMatch', words.memoryMatch],
]);

/** Counts what players do with the features' cells in the carousel and on the events tab. */
export class CarouselCellTaxonomy {
  /** Without a record it counts nothing. */
  static track(record: CountRecord | undefined): void {
    if (record) count(record);
  }

  static getFeatureCarouselCellClickTaxonomyParameters(section: string, genus?: string): CountRecord {
    return {
      counter: Taxonomy.flows,
      kingdom: words.featureCarousel,
      phylum: CarouselCellTaxonomy.getIdentifierFromSection(section),
      class: Taxonomy.clicked,
      ...(genus !== undefined && { genus }),
    };
  }

  static getIdentifierFromSection = (section: string): string => identifiers.get(section) ?? section;
}
