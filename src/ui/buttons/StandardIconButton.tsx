import type { ComponentProps, Ref } from 'react';
import { Animated, StyleSheet, type HostInstance, type ImageSourcePropType } from 'react-native';
import { StyleCache } from '../theme/StyleCache';
import {
  StandardGradientButton,
  standardButtonColours,
  type StandardGradientButtonProps,
} from './StandardGradientButton';

export interface StandardIconButtonProps extends Omit<
  StandardGradientButtonProps,
  'minWidth' | 'maxWidth' | 'fixedWidth' | 'paddingHorizontal' | 'ref' | 'children'
> {
  width: number;
  source: ImageSourcePropType;
  /** As large as the button unless given. */
  iconHeight?: number | undefined;
  iconWidth?: number | undefined;
  /** Moves the icon to the right and down. */
  iconXOffset?: number | undefined;
  iconYOffset?: number | undefined;
  /** Moves the icon within the button, in place of the offsets. */
  iconStyle?: ComponentProps<typeof Animated.Image>['style'];
  /** The icon, to fly things to or from it. */
  ref?: Ref<HostInstance> | undefined;
}

/** A standard button with an icon in its text colour. */
export function StandardIconButton({
  width,
  source,
  iconHeight,
  iconWidth,
  iconXOffset = 0,
  iconYOffset = 0,
  iconStyle,
  ref,
  ...props
}: StandardIconButtonProps) {
  const { icon } = styleCache.getOrCreateStyle(iconHeight, iconWidth, iconXOffset, iconYOffset);
  return (
    <StandardGradientButton {...props} minWidth={width} maxWidth={width} paddingHorizontal={0}>
      <Animated.Image
        ref={ref}
        source={source}
        resizeMode="contain"
        tintColor={standardButtonColours(props).fontColor}
        style={[icon, iconStyle]}
      />
    </StandardGradientButton>
  );
}

const styleCache = new StyleCache(
  (height: number | undefined, width: number | undefined, translateX: number, translateY: number) =>
    StyleSheet.create({
      icon: { height: height ?? '100%', width: width ?? '100%', transform: [{ translateX }, { translateY }] },
    }),
);
