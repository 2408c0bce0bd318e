import { StyleSheet, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { ImageButton } from './ImageButton';
import type { PressHandler } from './TouchableHandle';

interface HeaderRightButtonProps {
  icon_off: ImageSourcePropType;
  /** Shown while pressed. */
  icon_on: ImageSourcePropType;
  iconStyle?: StyleProp<ViewStyle>;
  onPress?: PressHandler;
  accessibilityLabel?: string;
}

/** An icon at the right end of a header. */
export const HeaderRightButton = ({ icon_off, icon_on, iconStyle, ...props }: HeaderRightButtonProps) => (
  <ImageButton {...props} normal={icon_off} pressed={icon_on} hitSlop={15} style={[styles.button, iconStyle]} />
);

const styles = StyleSheet.create({ button: { width: 25, marginRight: 11 } });
