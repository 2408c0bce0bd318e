import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

interface CardContentProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/**
 * What a screen of the stack library stands in, as on devices. The library's own has a browser lay the page out anew with
 * each screen that opens, to find out whether the page itself should scroll. It never should.
 */
export const CardContent = ({ style, children }: CardContentProps) => (
  <View pointerEvents="box-none" style={[styles.card, style]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ card: { flex: 1, overflow: 'hidden' } });
