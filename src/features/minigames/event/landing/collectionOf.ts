import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { CollectionModel } from '@/features/collections';
import type { MinigameEvent } from '../../models/MinigameEvent';

/** The collection that stands on an event’s page, for which its stages pay coins. Observable. */
export function collectionOf({ collectionsId = '', isComplete }: MinigameEvent): CollectionModel | undefined {
  const collection = DependencyContainer.get(DomainStoreTypes.Collections).getCollectionById(String(collectionsId));
  return collection?.isActive && !isComplete ? collection : undefined;
}

/** The player has not been told yet what it has to do with the event. Until then its banner is large. */
export const isBannerNew = (event: MinigameEvent): boolean =>
  collectionOf(event) !== undefined &&
  !DependencyContainer.get(ScreenStoreTypes.MinigameEvents).hasSeenCollectionsFTUETooltip;
