/*
 * Gives the dialogs' two button kinds the look of an overlay. The caller's styles come last in
 * each list and therefore win, and other text properties are passed on.
 */
import { StyleSheet } from 'react-native';
import { kOverlayBodyTextFontSize } from '../../dialog/dialogConstants';
import type { ButtonBaseProps } from '../../dialog/standard/ButtonBase';
import { DialogPrimaryButton, StandardDialogTextButton } from '../../dialog/standard/dialogButtons';
import { FontNames } from '../../theme/tokens';

/**
 * Half of it is the corner radius, which makes the ends round. The footer's fixed heights leave
 * room for this value, so a change here concerns them too.
 */
const kHeight = 48;

/** The main button of an overlay. */
export const OverlayPrimaryButton = ({ style, textProps, ...props }: ButtonBaseProps) => (
  <DialogPrimaryButton
    {...props}
    style={[styles.primary, style]}
    textProps={{ ...textProps, style: [styles.primaryText, textProps?.style] }}
  />
);

/** The underlined other way out. */
export const OverlayTextButton = ({ textProps, ...props }: ButtonBaseProps) => (
  <StandardDialogTextButton {...props} textProps={{ ...textProps, style: [styles.linkText, textProps?.style] }} />
);

/**
 * The margin of the text inside the button keeps a long label away from the round ends.
 */
const styles = StyleSheet.create({
  primary: { height: kHeight, marginHorizontal: 25, borderRadius: kHeight / 2 },
  primaryText: { marginHorizontal: 30, fontFamily: FontNames.museo700, fontSize: 22 },
  linkText: { fontSize: kOverlayBodyTextFontSize },
});
