import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, Image, type ImageProps, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import { getProductImage } from './productImages';

/** Where a product is shown. One picture serves all places. */
export enum ProductThumbnailContext {
  Inventory = 'Inventory',
  MysteryBoxRewards = 'MysteryBoxRewards',
  BundleContents = 'BundleContents',
}

interface ProductThumbnailProps {
  productIdentifier: string;
  context?: ProductThumbnailContext | string | undefined;
  resizeMode?: ImageProps['resizeMode'];
  style?: StyleProp<ImageStyle>;
  /** Rewards fly to the picture, and from it. */
  ref?: Ref<HostInstance> | undefined;
}

/** The picture of a product, as large as its box: the app's own, the server's, or a gift for what has none. */
export const ProductThumbnail = observer(
  ({ productIdentifier, resizeMode = 'contain', style, ref }: ProductThumbnailProps) => {
    const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
    const tileSets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    const paint =
      tileSets?.getStaticDataForTileset(productIdentifier) && tileSets.getTilesetDooberURL(productIdentifier);
    const address = productMap.get(productIdentifier)?.imageSource || paint;
    const source = getProductImage(productIdentifier) ?? (address ? { uri: address } : Images.icon_incentivized_gift);
    return (
      <Image
        ref={ref}
        source={getFastImageSourceWithWebCacheControl(source)}
        resizeMode={resizeMode}
        style={[styles.whole, style]}
      />
    );
  },
);

const styles = StyleSheet.create({ whole: { width: '100%', height: '100%' } });
