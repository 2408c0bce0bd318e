/*
 * Lists the player's collections as a section of the inventory and starts a fetch of their session
 * data on mounting. Each collection is wrapped in an item of the shape that the section takes, and
 * drawn as a card. With no available collections the section draws nothing.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventorySection } from '@/features/inventory';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { CollectionModel } from '../models/CollectionModel';
import '../texts/collectionTexts';
import { CollectionInventoryCard } from './CollectionInventoryCard';

/** An opened collection has been seen; a look at its card is not enough. */
const shown = new WeakMap<CollectionModel, { readonly collection: CollectionModel; markViewed(): void }>();
/**
 * Hands out the same wrapper for the same collection at every render, so the identity of items
 * stays stable. The wrapper refers back to its key, yet a WeakMap lets both go once nothing else
 * holds the collection.
 */
const shownAs = (collection: CollectionModel) => {
  const item = shown.get(collection) ?? { collection, markViewed() {} };
  shown.set(collection, item);
  return item;
};

/** The player's collections, in the inventory. */
export default observer(function CollectionsInventorySection() {
  const { collectionsToDisplay, numberOfAvailableCollections, numberOfUnviewedCollections } = DependencyContainer.get(
    DomainStoreTypes.Collections,
  );
  // Must stay above the early return: hooks have to run at every render, and the fetch is wanted
  // even while there is nothing to show.
  useMountEffect(
    () => void DependencyContainer.get(DomainStoreTypes.Collections).fetchActiveCollectionsCurrentSessionData(),
  );
  if (numberOfAvailableCollections === 0) return null;
  return (
    <InventorySection
      title={loc('inventory_collections_header_title')}
      items={collectionsToDisplay.map(shownAs)}
      ownedItemsLength={numberOfAvailableCollections}
      badgeNumber={numberOfUnviewedCollections}
      badgeKey={NotificationBadgeKey.GamesListProfileInventoryCollections}
      renderItem={({ collection }) => <CollectionInventoryCard model={collection} />}
      keyExtractor={({ collection }) => collection.id}
    />
  );
});
