import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleCache } from '../theme/StyleCache';
import { semantic } from '../theme/tokens';

interface PresenceDotProps {
  /** The size of the avatar that the dot belongs to. */
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** Says that a player is online. */
export const PresenceDot = ({ size, style }: PresenceDotProps) => (
  <View style={[style, styleCache.getOrCreateStyle(size / 6).dot]} />
);

const styleCache = new StyleCache((side: number) =>
  StyleSheet.create({ dot: { width: side, height: side, borderRadius: side / 2, backgroundColor: semantic.online } }),
);
