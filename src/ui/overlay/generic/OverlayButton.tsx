/*
 * Dresses the shared dialog button for use on an overlay, with a transparent background, a white
 * border and white text, and passes the remaining props on to it.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { DialogButton, type DialogButtonProps } from '../../dialog/standard/DialogButton';
import { FontNames, NeutralColors } from '../../theme/tokens';

/**
 * `buttonStyle` and `buttonTextStyle` are laid over the defaults, so they change only what they
 * name. The other props are spread last: a `style`, `wrapperStyle` or `textProps` given there
 * replaces the whole default.
 */
export interface OverlayButtonProps extends Partial<DialogButtonProps> {
  buttonText?: DialogButtonProps['text'];
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

/** A white outline with a text in it. Without `onPress` it closes its dialog. */
export const OverlayButton = ({ buttonText = '', buttonStyle, buttonTextStyle, ...props }: OverlayButtonProps) => (
  <DialogButton
    text={buttonText}
    hideDivider
    style={[styles.button, buttonStyle]}
    wrapperStyle={styles.wrapper}
    textProps={{ style: [styles.text, buttonTextStyle] }}
    {...props}
  />
);

/**
 * Half of it is the corner radius, 24 for 48, which rounds the ends fully.
 */
const kHeight = 48;

const styles = StyleSheet.create({
  wrapper: { alignItems: 'center', width: '100%', backgroundColor: 'transparent' },
  button: {
    width: '90%',
    height: kHeight,
    borderWidth: 1,
    borderColor: NeutralColors.white,
    borderRadius: kHeight / 2,
    backgroundColor: 'transparent',
  },
  text: {
    width: '100%',
    height: kHeight,
    paddingTop: 9,
    fontFamily: FontNames.museo700,
    fontSize: 19,
    textAlign: 'center',
    color: NeutralColors.white,
  },
});
