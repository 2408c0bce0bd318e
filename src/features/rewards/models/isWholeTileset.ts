import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** All tiles of a set at once, in place of paint for some of them. */
export function isWholeTileset(id: string, count: number): boolean {
  const tilesets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
  const { collection_target } = tilesets?.getUserDataForTileset(id) ?? tilesets?.getStaticDataForTileset(id) ?? {};
  return collection_target !== undefined && count >= collection_target;
}
