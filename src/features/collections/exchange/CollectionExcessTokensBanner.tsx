/*
 * Draws a strip 46 points high: the collection's own picture stretched over all of it, with one
 * line of heading text on top. The picture comes first among the children, so the text is painted
 * over it. The text colour follows the collection's theme through inkOn.
 */
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import { CollectionPicture } from '../cards/CollectionPicture';
import { inkOn } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';

/** Heads what the screen says of coins left over. */
export const CollectionExcessTokensBanner = ({ collection }: { collection: CollectionModel }) => (
  <View style={styles.row}>
    <CollectionPicture
      collection={collection}
      name="banner_collection_items_section"
      resizeMode="stretch"
      style={styles.ground}
    />
    <FittingText
      role="heading"
      numberOfLines={1}
      minimumFontScale={0.8}
      style={[styles.title, { color: inkOn(collection.collectionThemeConfig.theme) }]}
    >
      {loc('collection_excess_tokens_header')}
    </FittingText>
  </View>
);

/**
 * The ground is placed absolutely and takes no room, so the title alone is centred in the row.
 */
const styles = StyleSheet.create({
  row: { height: 46, marginTop: 8, paddingHorizontal: 16, justifyContent: 'center' },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 24 },
});
