import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { snakeCase } from '@/core/utils/snakeCase';
import type { GameModel } from '@/features/games';

/** What comes of the games that were begun together. */
export class MultiOpponentSelectorTaxonomy {
  static trackGameCreationStatus(
    createType: GameCreateType,
    userType: string,
    userId: number,
    game: GameModel | undefined,
  ): void {
    count({
      counter: Taxonomy.newGameCreationsClient,
      kingdom: snakeCase(GameCreateType[createType]),
      phylum: game ? Taxonomy.succeeded : Taxonomy.failed,
      genus: userType,
      value: game?.opponent?.id ?? userId,
      ...(game && { family: game.language, attribute: String(game.id) }),
    });
  }
}
