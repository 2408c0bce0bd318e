import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { CoinProductType } from '@/features/economy';
import { TileLetter } from '@/features/tile-sets';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { Avatar } from '@/ui/players/Avatar';
import type { CollectionItemModel } from '../models/CollectionItemModel';

interface CollectionItemPreviewProps {
  item: CollectionItemModel;
  /** In points. */
  size: number;
}

/** Beside its frame. */
const kAvatarShare = 0.9;

/** The prize has its collection's letter, any other tile the first one of its own name. */
function letterOf(
  { cost, tilesetPreviewLetter: letter, tilesetPreviewPointValue: value }: CollectionItemModel,
  name: string,
) {
  const own = cost ? name.charAt(0).toLocaleUpperCase() : '';
  return own === '' || own === letter ? { letter, value } : { letter: own, value: 1 };
}

/** A thing as the player will see it: a tile with its letter, their own picture in a frame, a sticker. */
export const CollectionItemPreview = observer(function CollectionItemPreview({
  item,
  size,
}: CollectionItemPreviewProps) {
  const { getLocalizedNameForItem, onPreviewItemLoaded } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const product = DependencyContainer.get(DomainStoreTypes.Economy).productMap.get(item.product_identifier);
  const uri = product?.imageSource ?? '';
  const noteLoaded = () => onPreviewItemLoaded(item.product_identifier);
  if (item.product_type === CoinProductType.Tileset) {
    return (
      <TileLetter
        tileSize={size}
        customTilesetId={item.product_identifier}
        {...letterOf(item, getLocalizedNameForItem(item))}
        onImageLoadEnd={noteLoaded}
      />
    );
  }
  if (item.product_type === CoinProductType.ProfileFrame) {
    return (
      <View style={[styles.frame, { width: size, height: size }]}>
        <Avatar
          user={loggedInUser}
          size={size * kAvatarShare}
          includeFrame={false}
          includePresence={false}
          customFrameUri={uri ? { uri } : undefined}
          onFrameImageLoaded={noteLoaded}
          onFrameImageError={noteLoaded}
        />
      </View>
    );
  }
  return (
    <RemoteImage
      // A picture that has no address yet comes later.
      key={uri}
      uri={uri}
      resizeMode="contain"
      onLoadEnd={uri ? noteLoaded : undefined}
      style={{ width: size, height: size }}
    />
  );
});

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });
