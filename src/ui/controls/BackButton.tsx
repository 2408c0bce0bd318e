import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import '../texts/uiTexts';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ImageButton } from './ImageButton';
import type { PressHandler } from './TouchableHandle';

interface BackButtonProps {
  onPress?: PressHandler;
  style?: StyleProp<ViewStyle>;
}

/** A back arrow that does only what its owner says; see `HeaderLeftButton` for the one that goes back by itself. */
export const BackButton = ({ onPress, style }: BackButtonProps) => (
  <ImageButton
    normal={Images.icon_back_off}
    pressed={Images.icon_back_on}
    accessibilityLabel={loc('header_back')}
    hitSlop={kArrowSlop}
    onPress={onPress}
    style={style}
    imageStyle={styles.arrow}
  />
);

/** The arrow's place is 44 points wide and high. */
const kArrowSlop = { top: 10, right: 15, bottom: 10, left: 15 };

const styles = StyleSheet.create({ arrow: { width: 15, height: 24 } });
