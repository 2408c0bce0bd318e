import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { GameListOOSType } from './models/gameFetches';

export const GameFeatureTaxonomy = {
  oos: 'out_of_sync',
  missingMoves: 'missing_moves',
  unrecoverableGames: 'unrecoverable_games',
} as const;

/** Counts how often the games of the server and those of the device disagree. */
export class GameTaxonomy {
  static trackGamesOOS(phylum: GameListOOSType, section: string, gameId: number, family: string): void {
    this.countOutOfStep(phylum, gameId, family, section);
  }

  static trackGamesWithMissingMoves(gameId: number, family: string): void {
    this.countOutOfStep(GameFeatureTaxonomy.missingMoves, gameId, family);
  }

  static trackGamesUnrecoverable(gameId: number, family: string): void {
    this.countOutOfStep(GameFeatureTaxonomy.unrecoverableGames, gameId, family);
  }

  private static countOutOfStep(phylum: string, gameId: number, family: string, section = ''): void {
    count({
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
