/*
 * Draws a slide's picture on a rounded panel 272 wide and 151 high, at the foot of an area 220
 * high, so 220 - 151 = 69 points stay free above it; the caller's `style` comes last and overrides
 * the panel's own.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { semantic } from '@/ui/theme/tokens';

interface AchievementFTUESlideContentProps {
  children: ReactNode;
  /** The style of the panel. */
  style?: StyleProp<ViewStyle>;
}

/**
 * Fixes the height of the whole area, not of the panel, so a change here moves the panel but
 * doesn't resize it.
 */
export const kSlideHeight = 220;

/** A page’s picture, on a panel of its own. */
export const AchievementFTUESlideContent = ({ children, style }: AchievementFTUESlideContentProps) => (
  <View style={styles.area}>
    <View style={[styles.panel, style]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'flex-end', width: 272, height: kSlideHeight },
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    width: 272,
    height: 151,
    borderRadius: 76,
    backgroundColor: semantic.trayOnVelvet,
  },
});
