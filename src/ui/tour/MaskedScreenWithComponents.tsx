import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { adjustHexOpacity } from '../theme/colourHelpers';
import { ColorPalette } from '../theme/tokens';

interface MaskedScreenWithComponentsProps {
  style?: StyleProp<ViewStyle>;
  /** Copies of what the tour is about, placed over the originals. */
  children?: ReactNode;
}

/** Darkens the whole screen around its children. Touches beside them end here. */
export const MaskedScreenWithComponents = ({ style, children }: MaskedScreenWithComponentsProps) => (
  <View style={[styles.mask, style]}>{children}</View>
);

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: adjustHexOpacity(ColorPalette.BlockerStandard, 0.72) },
});
