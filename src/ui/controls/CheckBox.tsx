/*
 * A check box without state of its own: the picture follows `value`, and a press only reports the
 * opposite. Until the owner passes the new `value`, the box looks as before.
 */
import {
  Image,
  StyleSheet,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { TouchableScale, type TouchableScaleProps } from './TouchableScale';

interface CheckBoxProps extends Pick<TouchableScaleProps, 'disabled' | 'hitSlop' | 'accessibilityLabel'> {
  value: boolean;
  onValueChange: (newValue: boolean) => void;
  onImage?: ImageSourcePropType;
  offImage?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  /**
   * Goes to the touchable around the picture; `imageStyle` is for the picture itself.
   */
  style?: StyleProp<ViewStyle>;
}

/** Shows `value` and asks its owner to change it. */
export const CheckBox = ({
  value,
  onValueChange,
  onImage = Images.checkbox_on,
  offImage = Images.checkbox_off,
  imageStyle,
  hitSlop = 10,
  ...props
}: CheckBoxProps) => (
  <TouchableScale
    {...props}
    accessibilityRole="checkbox"
    accessibilityState={{ checked: value }}
    hitSlop={hitSlop}
    scale={0.9}
    debounceDuration={0}
    onPress={() => onValueChange(!value)}
  >
    <Image source={value ? onImage : offImage} resizeMode="contain" style={[styles.box, imageStyle]} />
  </TouchableScale>
);

/**
 * With the usual `hitSlop` of 10 on each side, the 25 points of the picture become 45 that can be
 * pressed.
 */
const styles = StyleSheet.create({ box: { width: 25, height: 25 } });
