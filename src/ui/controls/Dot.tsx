import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PrimaryColors } from '../theme/tokens';

/** A dot over the corner of what it marks. */
export const Dot = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.dot, style]} />;

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -5,
    right: -4,
    width: 14,
    height: 14,
    borderRadius: 10,
    backgroundColor: PrimaryColors.sunflower,
  },
});
