import type { AnimationObject } from 'lottie-react-native';
import { useState } from 'react';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { TimeUtils } from '@/core/time/TimeUtils';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { OfferOverlay } from './OfferOverlay';

export interface CollectionItemUnlockableDialogProps {
  collection: CollectionModel;
  /** The player's coins of it. */
  collectionTokenBalance: number;
  /** Without them, whatever the coins suffice for. */
  unlockableItems?: readonly CollectionItemModel[] | undefined;
  /** Unfolds above it all, with some words on it. */
  bannerLottie?: AnimationObject | undefined;
  /** The caller opens the collection, by the dialog's result. */
  preventNavigationOnDismiss?: boolean | undefined;
}

const kMostCards = 3;

/** The same offer where it has no priority. The dialog's result is true when the player wants to see the collection. */
export function CollectionItemUnlockableDialog({
  bannerLottie,
  collection,
  collectionTokenBalance: balance,
  preventNavigationOnDismiss = false,
  unlockableItems,
}: CollectionItemUnlockableDialogProps) {
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  const controller = useDialogController();
  const [items] = useState(
    () => unlockableItems?.slice(0, kMostCards) ?? screens.unlockableItemsAvailable(collection, balance),
  );
  const track = (kingdom: string) =>
    CollectionsTaxonomy.trackCollectionUnlockAvailableOverlayInteraction(collection.id, kingdom);
  useMountEffect(() => {
    screens.setItemUnlockableDialogDisplayedTimestamp(TimeUtils.serverTime);
    track(Taxonomy.view);
  });
  const goThere = () => {
    controller?.setResult(true);
    track(Taxonomy.click);
    if (!preventNavigationOnDismiss) void screens.displayCollection(collection);
  };
  return (
    <OfferOverlay
      collection={collection}
      items={items}
      {...(bannerLottie && { bannerLottie, bannerText: loc('collection_item_unlockable_dialog_title_banner') })}
      onPress={goThere}
    />
  );
}
export default CollectionItemUnlockableDialog;
