import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const FeatureTaxonomy = {
  activated: 'activated',
  classic: 'classic',
  watch: 'watch',
  watchToEarnPowerups: 'w2e_powerup',
  watchToEarnPowerupsPrompt: 'w2e_prompt',
  wordFinder: 'word_finder',
} as const;
const words = FeatureTaxonomy;

const countPrompt = (record: Pick<CountRecord, 'kingdom' | 'phylum' | 'genus' | 'value'>): void =>
  count({
    counter: words.watchToEarnPowerups,
    class: words.classic,
    family: words.wordFinder,
    ...record,
  });

/** What players make of the offer. Values are the films that they have seen there today. */
export class WatchToEarnPowerupsTaxonomy {
  static readonly watch = words.watch;

  static trackWatchToEarnPowerupsTooltipShown = (value: number) =>
    countPrompt({ kingdom: Taxonomy.view, phylum: words.watchToEarnPowerupsPrompt, value });

  static trackWatchToEarnPowerupsTooltipPlayerResponse = (kingdom: string, choice: boolean, value: number) =>
    countPrompt({ kingdom, phylum: words.watchToEarnPowerupsPrompt, genus: String(choice), value });

  static trackWatchToEarnPowerupsVisionGranted = (value: number) => countPrompt({ kingdom: words.activated, value });
}
