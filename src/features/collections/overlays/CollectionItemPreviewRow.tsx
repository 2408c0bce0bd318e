/*
 * Draws a row of small previews that the collections screen store makes, asked for by kind. With
 * capstoneLayout the tileset is not asked for and the prize goes in after the first preview, so
 * that with two previews it stands in the middle.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { CollectionModel } from '../models/CollectionModel';

interface CollectionItemPreviewRowProps {
  collectionModel: CollectionModel;
  /** The prize stands in the middle, and larger. */
  capstoneLayout?: boolean;
}

const kItem = 64;
const kCapstone = 88;

/** Some of what a collection gives, one of each kind. */
export const CollectionItemPreviewRow = observer(function CollectionItemPreviewRow({
  capstoneLayout = false,
  collectionModel: collection,
}: CollectionItemPreviewRowProps) {
  const { collectionItemPreview, collectionItemPreviews } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const { elements, ids } = collectionItemPreviews({
    collection,
    numProfileFrames: 1,
    numStickers: 1,
    numTilesets: capstoneLayout ? 0 : 1,
    fillEmpty: true,
    previewSize: kItem,
  });
  // The first is split off so that the prize can go between it and the rest. Keys are taken from
  // ids at the same index, so both lists must keep the same order.
  const [first, ...others] = elements.map((element, index) => <View key={ids[index]}>{element}</View>);
  return (
    <View style={styles.row}>
      {first}
      {capstoneLayout && collection.capstone && collectionItemPreview(collection.capstone, kCapstone)}
      {others}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 18 },
});
