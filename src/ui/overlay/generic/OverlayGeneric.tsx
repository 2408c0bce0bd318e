import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { StandardOverlayAnimation } from '../StandardOverlayAnimation';

type Inset = 'always' | 'never';

interface OverlayGenericProps {
  /** Whether the content keeps clear of the system's bars; on tablets it does so at the bottom only. */
  forceInset?: { top?: Inset; bottom?: Inset };
  /** On tablets too: otherwise the content keeps a phone's size there. */
  fullScreen?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The screen for a feature that lays out its whole overlay itself, from top to bottom. */
export const OverlayGeneric = ({ forceInset, fullScreen = false, style, children }: OverlayGenericProps) => {
  const isTablet = DeviceInfoService.usesTabletUI();
  const { top, bottom } = DeviceInfoService.safeArea();
  const insets = { top: isTablet ? 'never' : 'always', bottom: 'always', ...forceInset };
  const padding = {
    paddingTop: insets.top === 'always' ? top : 0,
    paddingBottom: insets.bottom === 'always' ? bottom : 0,
  };
  return (
    <View
      pointerEvents="box-none"
      style={[styles.spread, isTablet && !fullScreen && styles.phoneSized, padding, style]}
    >
      <StandardOverlayAnimation style={[styles.spread, style]}>{children}</StandardOverlayAnimation>
    </View>
  );
};

const styles = StyleSheet.create({
  spread: { justifyContent: 'space-between', width: '100%', height: '100%' },
  phoneSized: { maxWidth: 375, maxHeight: 667 },
});
