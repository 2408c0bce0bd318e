/*
 * Offers things that the player's coins suffice for and reports what the player does with the
 * offer. The collection is looked up by its id, and if the store has none, the overlay draws
 * nothing and dismisses itself. Otherwise OfferOverlay shows the things, and its button sets the
 * dialog's result before the collection is opened.
 */
import { observer } from 'mobx-react-lite';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { CollectionsUnlockAvailableOverlayActionSource, FeatureTaxonomy } from '../taxonomy/words';
import { OfferOverlay } from './OfferOverlay';

export interface CollectionUnlockAvailableOverlayProps {
  /** Three at most. */
  unlockableItems: readonly CollectionItemModel[];
  /**
   * Goes into each report, and decides whether the button opens the collection itself.
   */
  actionSource: CollectionsUnlockAvailableOverlayActionSource;
  collectionId: string;
}

/** The coins suffice for something. The dialog's result is true when the player wants to see the collection. */
export const CollectionUnlockAvailableOverlay = observer(function CollectionUnlockAvailableOverlay({
  actionSource,
  collectionId,
  unlockableItems,
}: CollectionUnlockAvailableOverlayProps) {
  const controller = useDialogController();
  const collection = DependencyContainer.get(DomainStoreTypes.Collections).getCollectionById(collectionId);
  const track = (kingdom: string) =>
    CollectionsTaxonomy.trackCollectionUnlockAvailableOverlay(
      collectionId,
      kingdom,
      unlockableItems.length,
      unlockableItems,
      actionSource,
    );
  useMountEffect(() => {
    // Keeps the server's time of this showing, even when the collection turns out to be gone.
    DependencyContainer.get(ScreenStoreTypes.Collections).setItemUnlockableDialogDisplayedTimestamp(
      TimeUtils.serverTime,
    );
    track(Taxonomy.view);
    // The server has taken it back.
    if (!collection) void controller?.dismiss();
  });
  // Has to stay below the hooks, which React needs in the same order at each render.
  if (!collection) return null;
  const goThere = () => {
    // Set whatever the source, so that after memoryMatch, where nothing is opened here, the caller
    // can still learn the player's wish.
    controller?.setResult(true);
    track(FeatureTaxonomy.click_cta);
    // Minigames lead there themselves, and back.
    if (actionSource !== CollectionsUnlockAvailableOverlayActionSource.memoryMatch)
      void DependencyContainer.get(ScreenStoreTypes.Collections).displayCollection(collection);
  };
  return (
    <OfferOverlay
      collection={collection}
      items={unlockableItems}
      actionSource={actionSource}
      onPress={goThere}
      onClosePress={() => track(Taxonomy.close)}
    />
  );
});
export default CollectionUnlockAvailableOverlay;
