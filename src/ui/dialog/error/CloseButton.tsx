/*
 * Draws a close button as a picture with a resting and a pressed state, aligned to the right of
 * its box. A press goes through the shared press-then-dismiss hook together with the caller's
 * optional handler.
 */
import '../../texts/uiTexts';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ImageButton, type ImageButtonProps } from '../../controls/ImageButton';
import { kCloseButtonSize } from '../dialogConstants';
import { QaAutomationLabels } from '../standard/QaAutomationLabels';
import { usePressThenDismiss } from '../standard/usePressThenDismiss';

interface CloseButtonProps extends Pick<ImageButtonProps, 'hitSlop'> {
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied to the picture after the default size, so it can override it, while `style` goes to
   * the box around it.
   */
  buttonStyle?: StyleProp<ImageStyle>;
  /** Swaps the picture at rest and the pressed one, for light backgrounds. */
  invert?: boolean;
}

/** The X of full-screen content that draws its own layout. */
export const CloseButton = ({ onPress, style, buttonStyle, hitSlop, invert = false }: CloseButtonProps) => {
  // Called below without arguments, so the press event is not passed on.
  const press = usePressThenDismiss(onPress);
  // By default "off" is shown at rest and "on" while pressed; `invert` turns the pair round.
  const [normal, pressed] = invert
    ? [Images.icon_x_close_on, Images.icon_x_close_off]
    : [Images.icon_x_close_off, Images.icon_x_close_on];
  return (
    <View testID={QaAutomationLabels.AccessibilityLabelOverlayCloseXButton} style={[styles.right, style]}>
      <ImageButton
        normal={normal}
        pressed={pressed}
        accessibilityLabel={loc('dialog_close')}
        hitSlop={hitSlop}
        imageStyle={[styles.image, buttonStyle]}
        onPress={() => press()}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  right: { alignItems: 'flex-end' },
  image: { width: kCloseButtonSize, height: kCloseButtonSize },
});
