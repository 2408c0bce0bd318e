/*
 * Draws the goods of a bundle as a strip of small pictures with counts, each with its own tooltip.
 * BundleContents works out the width of the strip from the number of goods, Content finds the name
 * and description, and Picture draws the goods and takes the touch. The goods come in two shapes:
 * those with a ready picture bring their own texts, and those with a product have them looked up
 * by describe.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CoinProductType } from '@/features/economy';
import { nameOfProduct } from '@/features/rewards';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { useGoodsTooltip } from '../../controls/useGoodsTooltip';
import type { StoreCellOfferContent } from '../StoreCellOfferContent';

const kCellWidth = 54;
/**
 * Used both for the gap between cells and for the width of the strip; the two must agree or the
 * rows break in other places.
 */
const kGap = 7;
/** So many stand in two columns at most. */
const kFew = 4;

/**
 * How many pictures stand in a row, by how many there are, so that the rows are even. Without an entry they take the
 * whole width.
 */
const columns: Readonly<Record<number, number>> = { 2: 2, 3: 3, 4: 2, 5: 3, 6: 3, 7: 4, 8: 4 };

interface BundleContentsProps {
  offerContents: readonly StoreCellOfferContent[];
  /** On a card, not on velvet. */
  isOnPaper?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What a bundle holds. A touch on a picture tells what it is and does. */
export const BundleContents = observer(({ offerContents, isOnPaper = false, style }: BundleContentsProps) => {
  const perRow = columns[offerContents.length];
  // One gap more than the row needs, which leaves room for the padding of 3. Four goods give 2 *
  // 61 = 122: two cells need 54 + 7 + 54 + 3 = 118, and a third no longer fits. For a count
  // without an entry, such as 1 or 9, this is undefined and sets no limit.
  const maxWidth = perRow && perRow * (kCellWidth + kGap);
  return (
    <View style={[styles.strip, { maxWidth }, style]}>
      {offerContents.map(each => (
        <Content
          key={each.bundleContentId}
          content={each}
          isOnPaper={isOnPaper}
          isOneOfMany={offerContents.length > kFew}
        />
      ))}
    </View>
  );
});

interface ContentProps {
  content: StoreCellOfferContent;
  isOnPaper: boolean;
  /** Small phones, too, have room for three of them in a row. */
  isOneOfMany: boolean;
}

/**
 * A component for each item, so that each has its own tooltip hook; hooks cannot be called inside
 * the map above.
 */
const Content = observer(({ content, ...look }: ContentProps) => {
  const { name, description } = describe(content.goods);
  const { explain, tooltip } = useGoodsTooltip(name, description);
  return <PictureWithTooltip {...tooltip} {...look} label={name} content={content} onPress={explain} />;
});

interface PictureProps extends ContentProps {
  label: string;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

const Picture = observer(({ content, isOneOfMany, isOnPaper, label, onPress, ref }: PictureProps) => {
  // The handle fits the anchor type, but its executeTooltip does nothing. A touch goes through
  // onPress, which Content sets to explain.
  useImperativeHandle(ref, () => ({ executeTooltip: () => {} }));
  return (
    <BetterTouchableOpacity
      accessibilityLabel={label}
      debounceDuration={300}
      onPress={onPress}
      style={[styles.cell, isOneOfMany && styles.third, isOnPaper && styles.onPaper]}
    >
      {'picture' in content.goods ? (
        content.goods.picture
      ) : (
        <DynamicThumbnail assetUrl={content.goods.product.product_identifier} style={styles.picture} />
      )}
      {content.badgeText && (
        <BadgeBubble
          badgeKey={NotificationBadgeKey.StoreInventoryBar}
          value={content.badgeText}
          fontSize={12}
          style={styles.badge}
          textStyle={styles.count}
        />
      )}
    </BetterTouchableOpacity>
  );
});

/**
 * Wrapped once for the module. Wrapping during a render would make a new component type each time,
 * and React would mount the picture anew.
 */
const PictureWithTooltip = withTooltip(Picture);

function describe(goods: StoreCellOfferContent['goods']) {
  if ('picture' in goods) return goods;
  const { product, quantity } = goods;
  const { product_identifier: id, product_type } = product;
  if (product_type === CoinProductType.Tileset) {
    // The tile store may be absent here, hence find and the optional call; the name is then empty.
    const tileSets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    const name = tileSets?.nameOfTileset(id) ?? '';
    return { name, description: sprintf(loc('tile_store_tooltip'), name) };
  }
  const description = DependencyContainer.get(ScreenStoreTypes.Store).getDescriptionForProduct(id);
  // A result equal to the key itself counts as no text: for the id "abc", getting
  // "abc_description" back leaves the description undefined.
  const hasDescription = description !== `${id}_description`;
  return { name: nameOfProduct(id, quantity), description: hasDescription ? description : undefined };
}

/**
 * The padding of 3 and 4 in the strip matches how far a badge hangs over its cell. The width of
 * 30% lets three cells shrink together: with 140 to share, each is 42, and 3 * 42 + 2 * 7 is just
 * 140.
 */
const styles = StyleSheet.create({
  // The counts hang over the edges.
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: kGap, paddingRight: 3, paddingBottom: 4 },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kCellWidth,
    height: 42,
    borderRadius: 11,
    backgroundColor: NeutralColors.white + HexOpacity(0.17),
  },
  third: { width: '30%', maxWidth: kCellWidth },
  onPaper: { backgroundColor: NeutralColors.downFeather },
  picture: { width: 34, height: 32 },
  badge: {
    position: 'absolute',
    right: -3,
    bottom: -4,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    paddingBottom: 0,
    borderWidth: 1.5,
    borderRadius: 10,
    backgroundColor: AccentColors.azure,
  },
  count: { fontFamily: FontNames.museo700, lineHeight: 16 },
});
