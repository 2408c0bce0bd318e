import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { StyleCache } from '@/ui/theme/StyleCache';

interface PracticeModeAvatarProps {
  /** In points. */
  readonly size: number;
  readonly style?: StyleProp<ViewStyle>;
  /** Drawn over the picture, such as a badge. */
  readonly children?: ReactNode;
}

const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({ picture: { width: size, height: size, borderRadius: size / 2 } }),
);

/** The practice bot's round picture. */
export const PracticeModeAvatar = ({ size, style, children }: PracticeModeAvatarProps) => (
  <View style={[styles.open, style]}>
    <Image source={Images.profile_pic_soloplay} style={styleCache.getOrCreateStyle(size).picture} />
    {children}
  </View>
);

const styles = StyleSheet.create({ open: { overflow: 'visible' } });
