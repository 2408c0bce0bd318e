import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const FeatureTaxonomy = {
  activated: 'activated',
  classic: 'classic',
  watch: 'watch',
  watchToEarnPowerups: 'w2e_powerup',
  watchToEarnPowerupsPrompt: 'w2e_prompt',
  wordFinder: 'word_finder',
} as const;
const words = FeatureTaxonomy;

const count = (record: Pick<CountRecord, 'kingdom' | 'phylum' | 'genus' | 'value'>): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: words.watchToEarnPowerups,
    class: words.classic,
    family: words.wordFinder,
    ...record,
  });

/** What players make of the offer. Values are the films that they have seen there today. */
export class WatchToEarnPowerupsTaxonomy {
  static readonly watch = words.watch;

  static trackWatchToEarnPowerupsTooltipShown = (value: number) =>
    count({ kingdom: Taxonomy.view, phylum: words.watchToEarnPowerupsPrompt, value });

  static trackWatchToEarnPowerupsTooltipPlayerResponse = (kingdom: string, choice: boolean, value: number) =>
    count({ kingdom, phylum: words.watchToEarnPowerupsPrompt, genus: String(choice), value });

  static trackWatchToEarnPowerupsVisionGranted = (value: number) => count({ kingdom: words.activated, value });
}
