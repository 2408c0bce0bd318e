import { DomainStoreTypes, lazyInject } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import type { GameListOOSType } from './models/gameFetches';

export const GameFeatureTaxonomy = {
  oos: 'out_of_sync',
  missingMoves: 'missing_moves',
  unrecoverableGames: 'unrecoverable_games',
} as const;

/** Counts how often the games of the server and those of the device disagree. */
export class GameTaxonomy {
  @lazyInject(DomainStoreTypes.Analytics) private accessor analyticsStore!: AnalyticsStore;

  trackGamesOOS(phylum: GameListOOSType, section: string, gameId: number, family: string): void {
    this.count(phylum, gameId, family, section);
  }

  trackGamesWithMissingMoves(gameId: number, family: string): void {
    this.count(GameFeatureTaxonomy.missingMoves, gameId, family);
  }

  trackGamesUnrecoverable(gameId: number, family: string): void {
    this.count(GameFeatureTaxonomy.unrecoverableGames, gameId, family);
  }

  private count(phylum: string, gameId: number, family: string, section = ''): void {
    this.analyticsStore.count({
      counter: GameFeatureTaxonomy.oos,
      kingdom: Taxonomy.gamesList,
      phylum,
      class: section,
      family,
      genus: '',
      attribute: String(gameId),
    });
  }
}
