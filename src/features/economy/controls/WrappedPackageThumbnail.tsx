/*
 * Wraps a package's picture in a button and gives its owner a handle that triggers the same action
 * from code.
 */
import { type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import PackageThumbnail, { type PackageThumbnailProps } from './PackageThumbnail';

interface WrappedPackageThumbnailProps extends Pick<PackageThumbnailProps, 'packageModel'> {
  onPressed?: (() => unknown) | undefined;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<AnchorHandle> | undefined;
}

/** A package's picture to press, which a tooltip can point at. */
export const WrappedPackageThumbnail = ({ packageModel, onPressed, style, ref }: WrappedPackageThumbnailProps) => {
  // Without a dependency list the handle is renewed on each render, so it calls the latest
  // onPressed. It calls it directly, not through the button and its debounce of 1000 ms.
  useImperativeHandle(ref, () => ({ executeTooltip: () => onPressed?.() }));
  return (
    <BetterTouchableOpacity activeOpacity={0.5} debounceDuration={1000} onPress={() => onPressed?.()} style={style}>
      <PackageThumbnail packageModel={packageModel} />
    </BetterTouchableOpacity>
  );
};
