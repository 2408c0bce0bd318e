import { StyleSheet, View, type ViewProps } from 'react-native';
import { kStandardDialogScalingPercentage } from '../dialogConstants';

interface DialogResizeContainerProps extends ViewProps {
  /** Below 1 where the window is too low as well: the dialog then stands at its lower end. */
  fit?: number;
}

/** Draws a dialog smaller, art and all, where the screen is narrower than the one it was made for. */
export const DialogResizeContainer = ({ fit = 1, style, ...viewProps }: DialogResizeContainerProps) => {
  const transform = [{ scale: kStandardDialogScalingPercentage * fit }];
  const transformOrigin = fit < 1 ? 'bottom' : 'center';
  return (
    <View pointerEvents="box-none" {...viewProps} style={[styles.container, { transform, transformOrigin }, style]} />
  );
};

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    // Of a dialog that is too high for the screen the buttons stay on it.
    justifyContent: 'flex-end',
    flexShrink: 1,
  },
});
