import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** The number on the app's icon. */
export class AppBadgeTaxonomy {
  static trackStartupCount = (value: number | undefined): void =>
    count({
      counter: Taxonomy.status,
      kingdom: 'badge',
      phylum: Taxonomy.count,
      ...(value !== undefined && { value }),
    });
}
