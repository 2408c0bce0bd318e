import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MainColors, radii, spacing } from '@/ui/theme/tokens';

/** Stands where a card is still to come. */
export const HeldPlace = ({ style }: { readonly style: StyleProp<ViewStyle> }) => <View style={[styles.card, style]} />;

const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.listSide,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    opacity: 0.5,
  },
});
