import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const count = (words: Omit<CountRecord, 'counter'>) =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({ counter: 'sku_migration', ...words });

/** How players take the invitation to the current edition. `type` is a word of `SKUMigrationPromptType`. */
export class SkuMigrationTaxonomy {
  static trackPromptView = (type: string | undefined) => count({ kingdom: Taxonomy.view, class: type });
  static trackPromptClick = (type: string) => count({ kingdom: Taxonomy.click, class: type, phylum: 'CTA' });
  static trackLatestSkuInstalled = () => count({ kingdom: 'install' });
}
