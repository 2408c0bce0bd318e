import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import type { ImageProps, ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { BetterTouchableOpacity } from '../../controls/BetterTouchableOpacity';
import { featurePart } from '../../featurePart';
import type { AnchorHandle } from './AnchorHandle';

export interface DynamicThumbnailProps {
  /** The address of a picture, or the id of a package or a product. */
  assetUrl?: string | undefined;
  forceUsePackageThumbnail?: boolean | undefined;
  /** Where the thumbnail stands. */
  context?: string | undefined;
  resizeMode?: ImageProps['resizeMode'];
  style?: StyleProp<ImageStyle>;
}

/** The picture of something to buy or to win: the economy brings it. */
export const DynamicThumbnail = featurePart<DynamicThumbnailProps>('DynamicThumbnail');

interface DynamicWrappedThumbnailProps extends Omit<DynamicThumbnailProps, 'context' | 'style'> {
  productThumbnailContext?: string | undefined;
  onPressed?: (() => unknown) | undefined;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<AnchorHandle> | undefined;
}

/** A product's thumbnail that a tooltip can point at. */
export const DynamicWrappedThumbnail = observer(
  ({ productThumbnailContext, onPressed, style, ref, ...thumbnailProps }: DynamicWrappedThumbnailProps) => {
    useImperativeHandle(ref, () => ({ executeTooltip: () => onPressed?.() }));
    return (
      <BetterTouchableOpacity activeOpacity={0.5} debounceDuration={1000} onPress={() => onPressed?.()} style={style}>
        <DynamicThumbnail {...thumbnailProps} context={productThumbnailContext} />
      </BetterTouchableOpacity>
    );
  },
);
