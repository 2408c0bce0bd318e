/*
 * Chooses and draws the picture for a store item, with an optional lock and count on top. The
 * thumbnail passes its props on to ItemPicture, which tests for a box by the asset name and then
 * branches on the item's kind. Stickers and frames are looked up in their stores by product id,
 * and what no branch claims is drawn from that id by DynamicThumbnail.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import { getPackageImage, RewardsCountBadge } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { isBoxAssetName } from '@/features/rewards';
import { Sticker } from '@/features/stickers';
import { TileLetter } from '@/features/tile-sets';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { kindOfItem, StoreItemKind } from '../models/itemKinds';
import { productName } from '../models/productName';
import type { StoreItemRecord } from '../models/storeItems';

/**
 * Value and type share one name, so a position added here widens the type by itself.
 */
export const LockPosition = { BottomRight: 'BottomRight', Center: 'Center' } as const;
export type LockPosition = (typeof LockPosition)[keyof typeof LockPosition];

interface ThumbnailProps {
  item: Pick<StoreItemRecord, 'product_identifier' | 'quantity' | 'thumbnail'>;
  unlocked: boolean;
  purchased: boolean;
  /** Without it there is no lock. */
  lockPosition?: LockPosition;
  /** The style of the picture. */
  style?: StyleProp<ImageStyle>;
  /**
   * For frames, which style does not reach; 74 when left out.
   */
  avatarSize?: number;
  /**
   * For letter tiles, which style does not reach either.
   */
  tileSize?: number;
  itemImageContainerStyle?: StyleProp<ViewStyle>;
  showQuantity?: boolean;
}

const kAvatarSize = 74;
const kTileSize = 80;
const kLargeTileSize = 108;

/** A thing from the clubs' store. */
export const GuildsStoreItemThumbnail = observer(function GuildsStoreItemThumbnail(props: ThumbnailProps) {
  const { item, itemImageContainerStyle, lockPosition, purchased, showQuantity = false, unlocked } = props;
  const { quantity } = item;
  const isCounted = kindOf(item) === StoreItemKind.Counted;
  // The corner lock doubles as the sign of a large picture: it also picks the larger badge and the
  // larger default tile, even when no lock is drawn.
  const isLarge = lockPosition === LockPosition.BottomRight;
  return (
    <View style={[styles.place, itemImageContainerStyle]}>
      <ItemPicture {...props} />
      {!unlocked && !purchased && lockPosition && (
        <Image
          source={Images.icon_lock_goldframe}
          resizeMode="contain"
          style={[styles.lock, isLarge && styles.inCorner]}
        />
      )}
      {showQuantity && isCounted && quantity !== undefined && (
        <RewardsCountBadge
          count={numberText(quantity)}
          badgeStyle={isLarge ? styles.largeBadge : styles.badge}
          badgeTextStyle={isLarge ? styles.largeCount : styles.count}
        />
      )}
    </View>
  );
});

/**
 * The thumbnail's item promises three fields, while kindOfItem is given a cost and a currency too.
 * They stand after the spread and win over those in a caller's full record, so the kind found here
 * ignores the real price.
 */
const kindOf = (item: ThumbnailProps['item']) => kindOfItem({ ...item, cost: 0, currency_product_identifier: '' });

const ItemPicture = observer(function ItemPicture({ avatarSize, item, lockPosition, style, tileSize }: ThumbnailProps) {
  const { product_identifier: id, thumbnail } = item;
  // Comes before the kind, so a box asset name decides the picture whatever the kind would be.
  if (isBoxAssetName(thumbnail))
    return <Image source={getPackageImage(thumbnail)} resizeMode="contain" style={[styles.picture, style]} />;
  const kind = kindOf(item);
  if (kind === StoreItemKind.Sticker) {
    const sticker = DependencyContainer.get(DomainStoreTypes.Stickers).getStickerFromId(id);
    // A sticker that is unknown or has no image yet falls back to the general sticker picture.
    return sticker?.imageUrl ? (
      <Sticker sticker={sticker} style={[styles.picture, style]} />
    ) : (
      <Image source={Images.btn_stickers} resizeMode="contain" style={[styles.picture, style]} />
    );
  }
  if (kind === StoreItemKind.Frame) {
    const product = DependencyContainer.get(DomainStoreTypes.Economy).productMap.get(id);
    // A frame missing from the product map draws nothing, but the lock and badge around it are
    // decided separately.
    return product ? <FramedPlayer goods={product} size={avatarSize ?? kAvatarSize} /> : null;
  }
  if (kind === StoreItemKind.Tileset) {
    // A tileSize of 36 gives 36. Without one, a corner lock gives 108, and a centred lock or none
    // gives 80.
    const size = tileSize ?? (lockPosition === LockPosition.BottomRight ? kLargeTileSize : kTileSize);
    return <TileLetter customTilesetId={id} letter={productName(id)?.charAt(0)} value={1} tileSize={size} />;
  }
  return <DynamicThumbnail assetUrl={id} style={[styles.picture, style]} />;
});

/**
 * The absolute lock has no offsets of its own, so the alignment of place centres it until inCorner
 * moves it 4 points past the corner.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: 80, height: 80 },
  lock: { position: 'absolute', width: 35, height: 35 },
  inCorner: { right: -4, bottom: -4 },
  badge: { bottom: -4, left: 'auto', right: -6, height: 20, minWidth: 20, padding: 3, borderRadius: 10 },
  count: { fontSize: 13, lineHeight: 15 },
  largeBadge: { bottom: 4, left: 'auto', right: 0, height: 30, minWidth: 30, padding: 4, borderRadius: 15 },
  largeCount: { fontSize: 18, lineHeight: 21 },
});
