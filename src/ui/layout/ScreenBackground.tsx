import { StyleSheet, View, type ViewProps } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { MainColors } from '../theme/tokens';

type Inset = 'always' | 'never';

interface ScreenBackgroundProps extends ViewProps {
  /** Whether the content keeps clear of the system's bars; it does not unless told. */
  forceInset?: { readonly top?: Inset; readonly bottom?: Inset } | undefined;
}

/** The root of most screens. */
export function ScreenBackground({ forceInset, style, ...props }: ScreenBackgroundProps) {
  const safeArea = DeviceInfoService.safeArea();
  const insets = {
    paddingTop: forceInset?.top === 'always' ? safeArea.top : 0,
    paddingBottom: forceInset?.bottom === 'always' ? safeArea.bottom : 0,
  };
  return <View {...props} style={[styles.screen, insets, style]} />;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MainColors.screenBackground } });
