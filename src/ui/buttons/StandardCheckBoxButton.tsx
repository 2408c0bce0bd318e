/*
 * Builds a check box out of `StandardIconCircleButton` by choosing between two sets of icon
 * properties according to `value`. It keeps no state: a press reports the opposite value, and the
 * look changes only once the owner passes that value back.
 */
import type { ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { StandardIconCircleButton, type StandardIconCircleButtonProps } from './StandardIconCircleButton';

/**
 * Leaves out what the check box sets itself, so callers give the on and off variants instead.
 */
interface StandardCheckBoxButtonProps extends Omit<
  StandardIconCircleButtonProps,
  'buttonSize' | 'source' | 'onPress' | 'iconHeight' | 'iconWidth' | 'iconXOffset' | 'iconYOffset'
> {
  value: boolean;
  onValueChange?: ((value: boolean) => unknown) | undefined;
  onImageSource?: ImageSourcePropType | undefined;
  offImageSource?: ImageSourcePropType | undefined;
  iconHeightOn?: number | undefined;
  iconHeightOff?: number | undefined;
  iconWidthOn?: number | undefined;
  iconWidthOff?: number | undefined;
  iconXOffsetOn?: number | undefined;
  iconXOffsetOff?: number | undefined;
  iconYOffsetOn?: number | undefined;
  iconYOffsetOff?: number | undefined;
}

/**
 * Both icons share this width unless told otherwise; heights and offsets have no default here.
 */
const kIconWidth = 19;

/** A round check box: its owner holds the value. */
export function StandardCheckBoxButton({
  value,
  onValueChange,
  onImageSource = Images.icon_checkmark_without_container,
  offImageSource = Images.icon_plus_sign,
  iconHeightOn,
  iconHeightOff,
  iconWidthOn = kIconWidth,
  iconWidthOff = kIconWidth,
  iconXOffsetOn,
  iconXOffsetOff,
  iconYOffsetOn,
  iconYOffsetOff,
  ...props
}: StandardCheckBoxButtonProps) {
  // Order matters: the role and `aria-checked` stand before `props`, so a caller can replace them,
  // while what follows `props` can't be overridden.
  return (
    <StandardIconCircleButton
      accessibilityRole="checkbox"
      aria-checked={value}
      {...props}
      buttonSize="multiSelect"
      source={value ? onImageSource : offImageSource}
      iconHeight={value ? iconHeightOn : iconHeightOff}
      iconWidth={value ? iconWidthOn : iconWidthOff}
      iconXOffset={value ? iconXOffsetOn : iconXOffsetOff}
      iconYOffset={value ? iconYOffsetOn : iconYOffsetOff}
      onPress={() => onValueChange?.(!value)}
    />
  );
}
