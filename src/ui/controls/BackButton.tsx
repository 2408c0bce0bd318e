import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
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
    onPress={onPress}
    style={style}
    imageStyle={styles.arrow}
  />
);

const styles = StyleSheet.create({ arrow: { width: 15, height: 24 } });
