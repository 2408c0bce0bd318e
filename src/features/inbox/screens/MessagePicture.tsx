/*
 * Draws the thumbnail of an inbox message in layers: the ground, the picture, and the overlay for
 * expiry. `MessagePicture` chooses between the message's own picture and a usual one that follows
 * from its button. `OwnPicture` then finds out what kind of source the message names, and reports
 * one that it cannot read. The sizes go through a style cache, since a record may bring its own.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { getProductImage } from '@/features/economy';
import { TileLetter } from '@/features/tile-sets';
import { Bubble } from '@/ui/controls/Bubble';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { optimizeRemoteImageUriScale } from '@/ui/pictures/remoteSources';
import { StyleCache } from '@/ui/theme/StyleCache';
import { AccentColors } from '@/ui/theme/tokens';
import type { InboxMessageModel } from '../models/InboxMessageModel';
import { InboxMessageImageKey, kInboxTilesetPrefix } from '../models/inboxNames';

interface MessageProps {
  readonly message: InboxMessageModel;
}

/**
 * Pictures that ship with the app, by the key that a message names. A key that is not here gives
 * undefined, and `OwnPicture` goes on to the image URL.
 */
const ownPictures: ReadonlyMap<string, Picture> = new Map([
  [InboxMessageImageKey.FlashSoloChallengeThumbnail, Images.flash_sc_thumbnail],
  [InboxMessageImageKey.QPEThumbnail, Images.qpe_thumbnail],
  [InboxMessageImageKey.StreaksThumbnail, Images.streaks_thumbnail],
  [InboxMessageImageKey.WordWheelThumbnail, Images.word_wheel_thumbnail],
]);

/**
 * Width of the place, and the size of a picture whose record names none.
 */
const kSize = 76;
/** The pictures of the app stand on a back. */
const kHeight = 80;

/** What the message is about, over its ground, and below a sign that its time runs out. */
export const MessagePicture = observer(function MessagePicture({ message }: MessageProps) {
  const { backgroundImageUrl, imageUrl, localImageKey, record } = message;
  // An empty key and an empty URL both count as none. A message with just a ground gets no usual
  // picture on top of it, so the usual one is left for messages that bring neither.
  const hasOwn = Boolean(localImageKey || imageUrl);
  return (
    <View style={styles.place}>
      {backgroundImageUrl !== '' && (
        <RemoteImage uri={optimizeRemoteImageUriScale(backgroundImageUrl)} style={styles.ground} />
      )}
      {hasOwn && <OwnPicture message={message} />}
      {!hasOwn && !backgroundImageUrl && <UsualPicture message={message} />}
      {record.showExpiryOverlay && <Image source={Images.inbox_expiring_overlay_thumbnail} style={styles.overlay} />}
    </View>
  );
});

/**
 * Tries the sources in turn: a picture of the app, a letter tile, a remote image. The first that
 * fits is drawn, so a known local key wins over any URL.
 */
const OwnPicture = observer(function OwnPicture({ message }: MessageProps) {
  const { imageUrl, localImageKey, record } = message;
  const size = record.imageSize ?? kSize;
  const { picture } = styleCache.getOrCreateStyle(size);
  const own = ownPictures.get(localImageKey);
  if (own) return <Image source={own} style={styles.usual} />;
  // What follows the prefix is the id of the tile set. This has to be cut off here, as the tile
  // takes the bare id.
  if (imageUrl.startsWith(kInboxTilesetPrefix)) {
    return <TileLetter tileSize={size} customTilesetId={imageUrl.slice(kInboxTilesetPrefix.length)} />;
  }
  if (/^http/i.test(imageUrl)) {
    return <RemoteImage uri={optimizeRemoteImageUriScale(imageUrl)} resizeMode="contain" style={picture} />;
  }
  return <UnknownPicture imageUrl={imageUrl} />;
});

function UnknownPicture({ imageUrl }: { readonly imageUrl: string }) {
  // In an effect, so that the error is logged once for each URL and not at each drawing. The place
  // itself stays empty.
  useEffect(() => {
    const message = `InboxMessagesCell imageContent unrecognized imageUrl: ${imageUrl}`;
    DependencyContainer.get(ServiceTypes.Logging).error('InboxMessagesCell', message);
  }, [imageUrl]);
  return null;
}

/** Says what the button does. */
const UsualPicture = observer(function UsualPicture({ message: { record } }: MessageProps) {
  // The reward is asked first: a record with both a reward and a package shows the reward.
  if (record.ctaReward) return <Image source={Images.inbox_reward_thumbnail} style={styles.usual} />;
  if (!record.ctaIap) return <Image source={Images.inbox_generic_thumbnail} style={styles.usual} />;
  // Only the first product of the package is pictured. An unknown or empty package leaves `sold`
  // undefined, and then the plain sale thumbnail stands without goods or count.
  const [sold] =
    DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(record.ctaIap)?.package_products ?? [];
  const goods = getProductImage(sold?.product.product_identifier);
  // The count appears from two on: a quantity of 3 shows a bubble with 3, a quantity of 1 none.
  return (
    <>
      <Image source={Images.inbox_iap_thumbnail} style={styles.usual} />
      {goods && <Image source={goods} style={styles.goods} />}
      {sold && sold.quantity > 1 && <Bubble value={sold.quantity} fontSize={14} style={styles.count} />}
    </>
  );
});

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', width: kSize, height: kHeight },
  ground: { position: 'absolute', top: 0, width: kSize, height: kSize, borderRadius: 17 },
  usual: { width: kSize, height: kHeight },
  goods: { position: 'absolute', top: 10, width: 54, height: 54, resizeMode: 'contain' },
  count: { position: 'absolute', right: -4, bottom: 1, backgroundColor: AccentColors.azure },
  overlay: { position: 'absolute', top: 0, width: kSize, height: kHeight },
});

/**
 * One style sheet per size, held within the place: a size of 60 gives 60 by 60, a size of 100
 * gives 76 by 80.
 */
const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({ picture: { width: Math.min(size, kSize), height: Math.min(size, kHeight) } }),
);
