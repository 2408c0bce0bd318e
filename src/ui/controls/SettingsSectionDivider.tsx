import { PixelRatio, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MainColors } from '../theme/tokens';

/** The line between two rows of settings. It begins below their titles. */
export const SettingsSectionDivider = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => (
  <View style={styles.card}>
    <View style={[styles.line, style]} />
  </View>
);

const styles = StyleSheet.create({
  card: { backgroundColor: MainColors.cardBackground },
  line: { height: PixelRatio.roundToNearestPixel(1), marginLeft: 60, backgroundColor: MainColors.cellDivider },
});
