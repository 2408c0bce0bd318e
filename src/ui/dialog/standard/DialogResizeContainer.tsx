import { StyleSheet, View, type ViewProps } from 'react-native';
import { kStandardDialogScalingPercentage } from '../dialogConstants';

interface DialogResizeContainerProps extends ViewProps {
  /** Smaller still where the window is too low as well. */
  scale?: number;
}

/** Draws a dialog smaller, art and all, where the screen is narrower than the one it was made for. */
export const DialogResizeContainer = ({
  scale = kStandardDialogScalingPercentage,
  style,
  ...viewProps
}: DialogResizeContainerProps) => (
  <View pointerEvents="box-none" {...viewProps} style={[styles.container, { transform: [{ scale }] }, style]} />
);

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    // When a dialog is too high for the screen, the buttons stay on it.
    justifyContent: 'flex-end',
    flexShrink: 1,
  },
});
