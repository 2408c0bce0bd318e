import { count } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countMigration = (words: CountWords) => count({ counter: 'sku_migration', ...words });

/** How players take the invitation to the current edition. `type` is a word of `SKUMigrationPromptType`. */
export class SkuMigrationTaxonomy {
  static trackPromptView = (type: string | undefined) => countMigration({ kingdom: Taxonomy.view, class: type });
  static trackPromptClick = (type: string) => countMigration({ kingdom: Taxonomy.click, class: type, phylum: 'CTA' });
  static trackLatestSkuInstalled = () => countMigration({ kingdom: 'install' });
}
