import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import {
  CollectionItemUnlockableDialog,
  type CollectionModel,
  CollectionsUnlockAvailableOverlayActionSource,
  CollectionUnlockAvailableOverlay,
} from '@/features/collections';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { FromSourceTaxonomy } from '../../taxonomy/words';

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** A stage may have paid coins of a collection that suffice for something. Answers whether the player has gone there. */
export async function offerCollection(event: MinigameEvent, stage: number, isHere: () => boolean): Promise<boolean> {
  const screens = DependencyContainer.find(ScreenStoreTypes.Collections);
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const [coinId] = events.getCollectionTokenIdsFromReward(events.getMinigameStageReward(event.challengeId, stage));
  const collection = screens?.getActiveCollectionByCollectionCoinIdentifier(coinId);
  const balance = screens?.collectionCoinBalanceById(coinId) ?? 0;
  if (!screens || !collection || balance === 0) return false;
  const isWanted = DependencyContainer.get(DomainStoreTypes.Collections).isCollectionUnlockPriorityEnabled
    ? await offerAll(collection, balance)
    : await offerNext(collection, balance, event);
  if (!isWanted || !isHere()) return false;
  DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
  // The way back leads to the event’s page.
  void screens.displayCollection(collection, false, event);
  MinigameEventsTaxonomy.trackOpenCollections(FromSourceTaxonomy.fromMinigameLanding, event.eventIdAndStageForTaxonomy);
  return true;
}

async function offerAll(collection: CollectionModel, balance: number): Promise<boolean> {
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  const items = screens.unlockableItemsAvailable(collection, balance);
  if (items.length === 0 || !screens.shouldShowUnlockOverlay(collection)) return false;
  const dialog = dialogs().show<boolean>(() => (
    <CollectionUnlockAvailableOverlay
      unlockableItems={items}
      actionSource={CollectionsUnlockAvailableOverlayActionSource.memoryMatch}
      collectionId={collection.id}
    />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}

/** Each thing is offered until the player has gone to see it. */
async function offerNext(collection: CollectionModel, balance: number, event: MinigameEvent): Promise<boolean> {
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  const item = collection.items.find(
    ({ cost, product_identifier, unlocked }) =>
      !unlocked && !around.hasSeenCollectionId(product_identifier) && (cost?.cost ?? Infinity) <= balance,
  );
  if (!item) return false;
  const dialog = dialogs().show<boolean>(() => (
    <CollectionItemUnlockableDialog
      collection={collection}
      collectionTokenBalance={balance}
      bannerLottie={event.bannerLottie}
      preventNavigationOnDismiss
    />
  ));
  await dialog.whenDismissed;
  if (dialog.result === true) around.addSeenCollectionId(item.product_identifier);
  return dialog.result === true;
}
