import { count, countFlow } from '@/core/analytics/count';
import type { CountRecord, CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { CarouselCellTaxonomy, GameListFeatureTaxonomy } from '@/features/games-list';

export const InGameEventsFeatureTaxonomy = { badged: 'badged', navbar: 'navbar', none: 'none' } as const;

const familyOf = (isBadged: boolean) =>
  isBadged ? InGameEventsFeatureTaxonomy.badged : InGameEventsFeatureTaxonomy.none;

/** Counts what players do on the Events tab. `value` is an event's place, from 1. */
export class InGameEventsTaxonomy {
  static trackInGameEventsOpen(badgeCount: number): void {
    countFlow({
      kingdom: InGameEventsFeatureTaxonomy.navbar,
      phylum: GameListFeatureTaxonomy.inGameEvents,
      class: Taxonomy.viewed,
      family: familyOf(badgeCount > 0),
      value: badgeCount,
    });
  }

  static getCellTaxonomyParameters(section: string, value: number, isClick: boolean, isBadged: boolean): CountRecord {
    return {
      counter: GameListFeatureTaxonomy.inGameEvents,
      kingdom: CarouselCellTaxonomy.getIdentifierFromSection(section),
      class: isClick ? Taxonomy.clicked : Taxonomy.viewed,
      family: familyOf(isBadged),
      value,
    };
  }

  static trackCellView(section: string, value: number, isBadged: boolean, words: Partial<CountWords> = {}): void {
    count({ ...InGameEventsTaxonomy.getCellTaxonomyParameters(section, value, false, isBadged), ...words });
  }
}
