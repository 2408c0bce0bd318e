/*
 * Sends a press as a count of the flows counter to the analytics store handed to the constructor;
 * the public methods differ only in the kingdom they give.
 */
import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** Counts where players go from the top of home. */
export class HudTaxonomy {
  constructor(private readonly analyticsStore: AnalyticsStore) {}

  trackMainHudButtonClick(): void {
    this.count(Taxonomy.hud);
  }

  trackStoreButtonClick(): void {
    this.count(Taxonomy.store);
  }

  private count(kingdom: string): void {
    const record = { phylum: Taxonomy.profile, class: Taxonomy.clicked, genus: 'achievements_on' };
    this.analyticsStore.count({ counter: Taxonomy.flows, kingdom, ...record });
  }
}
