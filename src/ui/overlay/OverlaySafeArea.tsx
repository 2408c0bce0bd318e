import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** Covers the screen and keeps its content clear of the system's bars, a notch and the home indicator. */
export const OverlaySafeArea = ({ children }: { children?: ReactNode }) => {
  const { top, bottom } = DeviceInfoService.safeArea();
  return (
    <View pointerEvents="box-none" style={[styles.area, { paddingTop: top, paddingBottom: bottom }]}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ area: { width: '100%', height: '100%' } });
