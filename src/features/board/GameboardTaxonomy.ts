/*
 * Both counters hand their outcome to countCache, so the events differ in class alone and stay
 * comparable.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { GameType } from '@/core/bridge/GameType';

/** Counts how the native board is supplied with data. */
export class GameboardTaxonomy {
  static trackDataCacheSendAll = (gameId?: number, family?: GameType) => countCache('send_all', gameId, family);
  static trackDataCacheFailedToSendAll = (gameId?: number, family?: GameType) =>
    countCache('failed_to_send_all', gameId, family);
}

/**
 * Without a game id the attribute is '0'. A missing family is left out of the event altogether,
 * not sent as undefined.
 */
const countCache = (what: string, gameId = 0, family?: GameType): void =>
  countFlow({
    kingdom: Taxonomy.gameboard,
    phylum: 'data_cache',
    class: what,
    ...(family && { family }),
    attribute: String(gameId),
  });
