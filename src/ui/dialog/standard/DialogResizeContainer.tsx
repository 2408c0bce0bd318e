import { StyleSheet, View, type ViewProps } from 'react-native';
import { kStandardDialogScalingPercentage } from '../dialogConstants';

/** Draws a dialog smaller, art and all, where the screen is narrower than the one it was made for. */
export const DialogResizeContainer = ({ style, ...viewProps }: ViewProps) => (
  <View pointerEvents="box-none" {...viewProps} style={[styles.container, style]} />
);

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    // Of a dialog that is too high for the screen the buttons stay on it.
    justifyContent: 'flex-end',
    flexShrink: 1,
    transform: [{ scale: kStandardDialogScalingPercentage }],
  },
});
