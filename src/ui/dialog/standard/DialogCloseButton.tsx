/*
 * Offers a dialog's close button in two forms. The plain one places itself in the corner, and a
 * press goes through `usePressThenDismiss` with the caller's handler. The standard one leaves the
 * corner to an animated wrapper and fills that with the plain one, so that the dialog's sequence
 * can move it.
 */
import '../../texts/uiTexts';
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { TouchableScale } from '../../controls/TouchableScale';
import { kCloseButtonMargin, kCloseButtonSize } from '../dialogConstants';
import { DialogElement, DialogElementAnimation } from './DialogElementAnimation';
import { DialogTheme } from './DialogTheme';
import { QaAutomationLabels } from './QaAutomationLabels';
import { usePressThenDismiss } from './usePressThenDismiss';

export interface DialogCloseButtonProps {
  /** Runs before the dialog closes. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  /**
   * Anything but `Dark`, undefined included, gets the `icon_x_close_on` picture.
   */
  dialogTheme?: DialogTheme;
}

/** The X in a dialog's top right corner. */
export const DialogCloseButton = ({ onPress, style, dialogTheme }: DialogCloseButtonProps) => {
  const press = usePressThenDismiss(onPress);
  // The arrow function keeps the touch event from reaching `press`.
  return (
    <TouchableScale
      accessibilityLabel={loc('dialog_close')}
      testID={QaAutomationLabels.AccessibilityLabelDialogCloseXButton}
      scale={0.75}
      hitSlop={10}
      onPress={() => press()}
      style={[styles.corner, style]}
    >
      <Image
        source={dialogTheme === DialogTheme.Dark ? Images.icon_x_close_off : Images.icon_x_close_on}
        style={styles.image}
      />
    </TouchableScale>
  );
};

/** The same, coming and going as the standard dialog around it says. */
export const StandardDialogCloseButton = ({ style, ...props }: DialogCloseButtonProps) => (
  <DialogElementAnimation element={DialogElement.CloseButton} style={[styles.corner, style]}>
    <DialogCloseButton {...props} style={styles.fill} />
  </DialogElementAnimation>
);

/**
 * `fill` cancels the offsets and size of `corner`, which the inner button still carries; otherwise
 * the margin would count twice inside the animated wrapper.
 */
const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: kCloseButtonMargin,
    right: kCloseButtonMargin,
    zIndex: 2,
    width: kCloseButtonSize,
    height: kCloseButtonSize,
  },
  fill: { top: 0, right: 0, bottom: 0, left: 0, width: '100%', height: '100%' },
  image: { width: '100%', height: '100%' },
});
