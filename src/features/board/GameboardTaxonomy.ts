import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** Counts how the native board is supplied with data. */
export class GameboardTaxonomy {
  static trackDataCacheSendAll = (gameId?: number, family?: GameType) => count('send_all', gameId, family);
  static trackDataCacheFailedToSendAll = (gameId?: number, family?: GameType) =>
    count('failed_to_send_all', gameId, family);
  static trackDataCacheMissingGame = (gameId?: number, family?: GameType) => count('missing_game', gameId, family);
}

const count = (what: string, gameId = 0, family?: GameType): void =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({
    counter: Taxonomy.flows,
    kingdom: Taxonomy.gameboard,
    phylum: 'data_cache',
    class: what,
    ...(family && { family }),
    attribute: String(gameId),
  });
