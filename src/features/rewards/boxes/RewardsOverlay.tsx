import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '@/ui/controls/PressArea';
import { BackButtonInterceptor, useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '@/ui/dialog/standard/DialogTheme';
import { OverlaySafeArea } from '@/ui/overlay/OverlaySafeArea';
import { OverlayBackground } from '@/ui/overlay/standard/OverlayBackground';
import { StandardOverlayAnimation } from '@/ui/overlay/StandardOverlayAnimation';

const theme = getDialogThemeContext(DialogTheme.Dark);

interface RewardsOverlayProps {
  /** A tap anywhere but on a button, and the device's back button. */
  onTap?: () => unknown;
  children?: ReactNode;
}

/** The whole screen for rewards: velvet, with light behind them. */
export const RewardsOverlay = ({ onTap, children }: RewardsOverlayProps) => {
  useHardwareBack(() => {
    onTap?.();
    return onTap !== undefined;
  });
  return (
    <DialogThemeContext value={theme}>
      <StandardOverlayAnimation style={styles.screen}>
        {/* The first to listen is asked last: while a box flies, no press may reach the screen below, or leave the app. */}
        <BackButtonInterceptor handler={() => true} />
        <OverlayBackground />
        <PressArea onPress={() => onTap?.()} style={StyleSheet.absoluteFill} />
        <OverlaySafeArea>
          <View pointerEvents="box-none" style={styles.content}>
            {children}
          </View>
        </OverlaySafeArea>
      </StandardOverlayAnimation>
    </DialogThemeContext>
  );
};

const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%' },
  /** On tablets it keeps a phone's width. */
  content: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 430 },
});
