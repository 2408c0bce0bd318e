import { StyleSheet, type ViewProps } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { StandardHUDColors } from '@/ui/theme/tokens';

/** A strip of velvet across a card, for tiles. */
export const Rack = ({ style, ...props }: ViewProps) => (
  <Gradient
    {...props}
    colors={[StandardHUDColors.gradientBottomColor, StandardHUDColors.gradientTopColor]}
    style={[styles.rack, style]}
  />
);

const styles = StyleSheet.create({
  rack: { marginHorizontal: -16, paddingVertical: 12, boxShadow: 'inset 0 3px 0 rgba(20,12,56,0.45)' },
});
