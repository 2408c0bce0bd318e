import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';

/** Counts followed links, in the words that each brings along. */
export class DeepLinkTaxonomy {
  constructor(private readonly analyticsStore: AnalyticsStore) {}

  trackDeepLink(parameters: DeepLinkParameters): void {
    const { qv_action, qv_user_id } = parameters;
    this.analyticsStore.count({
      counter: parameters.qv_counter ?? Taxonomy.flows,
      kingdom: parameters.qv_kingdom ?? Taxonomy.deeplink,
      phylum: parameters.qv_phylum ?? qv_action,
      class: parameters.qv_class,
      family: parameters.qv_family,
      genus: parameters.qv_genus,
      value: parameters.qv_value ?? qv_user_id,
      attribute: parameters.qv_milestone,
    });
  }
}
