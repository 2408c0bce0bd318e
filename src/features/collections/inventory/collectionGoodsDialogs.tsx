/*
 * Holds two dialogs for goods that come from collections: one for goods still locked, with a
 * button that leads to the collection, and one for goods already owned. The earnable goods import
 * this module only when a dialog is to be shown.
 */
import type { ReactElement } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { CoinProductModel } from '@/features/economy';
import {
  BasicInventoryDialog,
  type GoodsDialog,
  LockedPicture,
  nameOfGoods,
  OwnedGoodsDialog,
} from '@/features/inventory';
import type { CollectionModel } from '../models/CollectionModel';
import '../texts/collectionTexts';

/** Says in which collection the goods are, and leads there. Settles when the player has read that. */
export async function showGoodsToUnlock(
  collection: CollectionModel,
  product: CoinProductModel,
  picture: ReactElement,
): Promise<void> {
  // Not awaited, so the button's handler returns at once while the collection opens.
  const showCollection = () =>
    void DependencyContainer.get(ScreenStoreTypes.Collections).displayCollection(collection, true);
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <BasicInventoryDialog
      title={nameOfGoods(product)}
      message={sprintf(loc('collection_goods_to_earn'), collection.localizedCollectionName)}
      middleContent={<LockedPicture>{picture}</LockedPicture>}
      buttonText={loc('collection_goods_show')}
      onPress={showCollection}
    />
  ));
  // The caller's promise stays pending for as long as the dialog stands, however it is closed.
  await dialog.whenDismissed;
}

/** Goods that the player has from a collection. */
const CollectionGoodsDialog = (props: Parameters<GoodsDialog['draw']>[0]) => (
  <OwnedGoodsDialog {...props} subtitle={loc('collection_goods_owned')} />
);
/**
 * The subtitle comes after the spread props, so it wins over one that the caller passes.
 */
export default CollectionGoodsDialog;
