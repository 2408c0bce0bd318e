import { StyleSheet, View, type ViewStyle } from 'react-native';
import { HexOpacity } from '../theme/colourHelpers';
import { NeutralColors } from '../theme/tokens';

/** Blurs what lies beneath it, and lightens it so that text stands out. */
export const Blur = () => <View style={[styles.blur, { backdropFilter: 'blur(6px)' } as ViewStyle]} />;

const styles = StyleSheet.create({
  blur: { ...StyleSheet.absoluteFill, backgroundColor: NeutralColors.white + HexOpacity(0.5) },
});
