import type { CollectionsStore } from '../stores/CollectionsStore';
import { CollectionsTaxonomy } from './CollectionsTaxonomy';

/** Once a day: what the player has of each running collection, and has made of those that are over. */
export function trackCollectionsSessionStat(store: CollectionsStore): void {
  const { activeCollections, expiredCollections } = store;
  const complete = expiredCollections.filter(({ isCapstoneUnlocked }) => isCapstoneUnlocked).length;
  for (const { collection_coins } of activeCollections.values()) {
    const balance = store.collectionCoinBalance(collection_coins[0]);
    CollectionsTaxonomy.trackSessionStat(balance, expiredCollections.length, complete);
  }
}
