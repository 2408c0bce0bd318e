import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { CollectionModel } from '../models/CollectionModel';

/** The collections that have given more than this device knows. Observable. */
export function idsUnlockedElsewhere(collections: Iterable<CollectionModel>): string {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const tilesets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
  const isHere = (id: string) => economyStore.hasProduct(id) || tilesets?.isTilesetOwned(id);
  const isBehind = ({ items }: CollectionModel) =>
    items.some(({ product_identifier: id, unlocked }) => !unlocked && isHere(id));
  return [...collections]
    .filter(isBehind)
    .map(({ id }) => id)
    .join();
}
