/*
 * Shows how an unlocking turned out. Success gets a dialog in the collection's look, where the
 * player can use the new thing at once or leave it for later, and the caller receives a promise to
 * wait for its closing. Failure gets a plain dialog with one of two messages. The show functions
 * can be called from outside React, since they fetch the dialog store themselves.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { Rays } from '@/ui/layout/Rays';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { CollectionsBaseDialogWithBackgroundImage } from './CollectionsBaseDialogWithBackgroundImage';
import { ItemPurpose, ItemStage, stageHeightOf } from './ItemStage';

interface CollectionUnlockSuccessDialogProps {
  collection: CollectionModel;
  item: CollectionItemModel;
}

/** What has just been unlocked, in all its glory. */
export const CollectionUnlockSuccessDialog = observer(function CollectionUnlockSuccessDialog({
  collection,
  item,
}: CollectionUnlockSuccessDialogProps) {
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  // Handed to the store along with the thing, so that the store can deal with this dialog when the
  // thing is put to use.
  const controller = useDialogController();
  // Returns a handler, so choose(true) in the markup below does nothing until the button is
  // pressed. Both answers are tracked, but only true reaches the store; "later" changes nothing
  // about the thing.
  const choose = (isUsed: boolean) => () => {
    CollectionsTaxonomy.trackUnlockSuccessOverlayCTAClick(collection.id, item.product_type, isUsed);
    if (isUsed) screens.onUnlockedItemCTAPress(item, controller);
  };
  // The rays come before the thing, so they are painted behind it, and their wrapper is positioned
  // absolutely, so they do not add to the height that stageHeightOf announces.
  return (
    <CollectionsBaseDialogWithBackgroundImage
      collection={collection}
      topOverflowContent={
        <View style={styles.stage}>
          <View style={styles.rays}>
            <Rays radius={kRays} count={18} opacity={0.5} />
          </View>
          <ItemStage item={item} />
        </View>
      }
      topOverflowContentHeight={stageHeightOf(item)}
      title={sprintf(loc('collection_unlocked_title'), screens.getLocalizedNameForItem(item))}
      renderContent={<ItemPurpose item={item} />}
      buttonText={loc('collection_dialog_equip')}
      onPress={choose(true)}
      secondaryButtonText={loc('collection_unlocked_later')}
      onPressSecondary={choose(false)}
    />
  );
});

/** Settles when the player has closed it. */
export function showUnlockSuccess(collection: CollectionModel, item: CollectionItemModel): Promise<void> {
  // The promise carries no answer: it tells that the dialog is gone, not which button was pressed.
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return dialogs.show(() => <CollectionUnlockSuccessDialog collection={collection} item={item} />).whenDismissed;
}

/** The collection may have ended while its things were on screen. */
export function showUnlockError(isOver: boolean): void {
  // Only the message depends on isOver; title and button are the same in both cases. It takes no
  // collection, hence the standard dialog and not the one in the collection's colours.
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('collections_item_unlock_generic_error_title')}
      message={loc(isOver ? 'collection_dialog_ended' : 'collections_item_unlock_generic_error_message')}
      buttonText={loc('collections_item_unlock_generic_error_cta')}
    />
  ));
}

/**
 * A radius, so the rays span 340 points and reach well past the stage, which is 124 high at most.
 */
const kRays = 170;

/**
 * The rays ignore touches, because they spread over a larger area than the thing itself.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center' },
  rays: { position: 'absolute', pointerEvents: 'none' },
});
