/*
 * Puts the dialogs' close button into the corner, animated as a part of the overlay. The caller's
 * `style` goes to the animated wrapper, which has the position, and the button inside merely fills
 * it.
 */
import { StyleSheet } from 'react-native';
import { kCloseButtonMargin, kCloseButtonSize, kOverlayScalingPercentage } from '../../dialog/dialogConstants';
import { DialogCloseButton, type DialogCloseButtonProps } from '../../dialog/standard/DialogCloseButton';
import { DialogTheme } from '../../dialog/standard/DialogTheme';
import { OverlayElement } from './OverlayElement';
import { OverlayElementAnimation } from './OverlayElementAnimation';

/** The X in an overlay's top right corner. */
export const OverlayCloseButton = ({ style, ...props }: DialogCloseButtonProps) => (
  <OverlayElementAnimation element={OverlayElement.CloseButton} style={[styles.corner, style]}>
    <DialogCloseButton dialogTheme={DialogTheme.Dark} {...props} style={styles.button} />
  </OverlayElementAnimation>
);

/**
 * The overlay draws this button outside its scaled box, so margins and button apply the scale
 * themselves. The transform shrinks only the drawing; the wrapper keeps its full size in the
 * layout.
 */
const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: kOverlayScalingPercentage * kCloseButtonMargin,
    right: kOverlayScalingPercentage * kCloseButtonMargin,
    zIndex: 2,
    width: kCloseButtonSize,
    height: kCloseButtonSize,
  },
  button: {
    top: 0,
    right: 0,
    width: '100%',
    height: '100%',
    transform: [{ scale: kOverlayScalingPercentage }],
  },
});
