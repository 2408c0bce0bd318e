import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { CollectionModel } from '../models/CollectionModel';

/** What the player has, and this device takes for locked: things behind the ids of their collections. Observable. */
export function thingsUnlockedElsewhere(collections: Iterable<CollectionModel>): string {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const tilesets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
  const isHere = (id: string) => economyStore.hasProduct(id) || tilesets?.isTilesetOwned(id);
  return [...collections]
    .flatMap(({ id, items }) =>
      items.flatMap(({ product_identifier: thing, unlocked }) => (!unlocked && isHere(thing) ? `${id} ${thing}` : [])),
    )
    .join();
}

export const collectionsOf = (things: string): string[] => [
  ...new Set(things.split(',').flatMap(thing => thing.split(' ')[0] || [])),
];
