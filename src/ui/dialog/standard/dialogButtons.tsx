import { useContext } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { Piece } from '../../controls/Piece';
import { adjustHexOpacity, shadeColor, validateHTMLColorHex } from '../../theme/colourHelpers';
import { backs, buttons, FontNames } from '../../theme/tokens';
import { kDialogLegalSubtextFontSize } from '../dialogConstants';
import { ButtonBase, type ButtonBaseProps } from './ButtonBase';
import { type DialogThemeRecord, DialogThemeContext } from './DialogTheme';
import { QaAutomationLabels } from './QaAutomationLabels';

const kHeight = 40;
/** How far a text may grow in the pill, where the player asks for large ones. */
const kLargestText = 1.25;

/** A colour that a feature brings gets a back that is as much darker as the theme's own. */
const backColorOf = (face: string, theme: DialogThemeRecord) =>
  face === theme.buttonColor ? theme.buttonBackColor : shadeColor(face, -40);

/** The filled pill of a dialog's main action. */
export const DialogPrimaryButton = ({ style, textProps, drawFace = label => label, ...props }: ButtonBaseProps) => {
  const theme = useContext(DialogThemeContext);
  const isDisabled = props.disabled === true;
  const isPaleOnAndroid = isDisabled && isAndroid();
  const disabledStyle = isPaleOnAndroid
    ? { backgroundColor: adjustHexOpacity(theme.buttonColor, 0.5) }
    : isDisabled && styles.disabled;
  const color = isPaleOnAndroid ? theme.buttonTextColorAndroidDisabled : theme.buttonTextColor;
  const wholeStyle = StyleSheet.flatten([
    styles.pill,
    { backgroundColor: theme.buttonColor },
    disabledStyle,
    style,
  ]) as ViewStyle;
  const { backgroundColor, padding, paddingHorizontal, paddingVertical, ...frame } = wholeStyle;
  const face = String(backgroundColor);
  // What cannot be pressed lies flat, and so does a button whose caller draws what lies behind it.
  const isRaised = !isDisabled && validateHTMLColorHex(face);
  return (
    <ButtonBase
      testID={QaAutomationLabels.AccessibilityLabelDialogPrimaryCTAButton}
      {...props}
      style={frame}
      textProps={{
        maxFontSizeMultiplier: kLargestText,
        ...textProps,
        style: [styles.primaryText, { color }, textProps?.style],
      }}
      drawFace={label => (
        <Piece
          face={face}
          back={isRaised ? backColorOf(face, theme) : 'transparent'}
          depth={isRaised ? backs.medium : 0}
          light={isRaised ? undefined : 0}
          radius={Number(frame.borderRadius)}
          style={styles.face}
          faceStyle={{ padding, paddingHorizontal, paddingVertical }}
        >
          {drawFace(label)}
        </Piece>
      )}
    />
  );
};

/** An outlined pill. */
export const DialogStrokeButton = ({ style, textProps, ...props }: ButtonBaseProps) => {
  const { buttonColor } = useContext(DialogThemeContext);
  return (
    <ButtonBase
      {...props}
      style={[styles.pill, styles.stroke, { borderColor: buttonColor }, style]}
      textProps={{
        maxFontSizeMultiplier: kLargestText,
        ...textProps,
        style: [styles.strokeText, { color: buttonColor }, textProps?.style],
      }}
    />
  );
};

/** An underlined line of text. */
export const StandardDialogTextButton = ({ style, textProps, ...props }: ButtonBaseProps) => {
  const { textColor } = useContext(DialogThemeContext);
  const textDecorationLine = props.disabled ? 'none' : 'underline';
  return (
    <ButtonBase
      {...props}
      hitSlop={{ top: 10, bottom: 10 }}
      style={[styles.link, style]}
      textProps={{ ...textProps, style: [styles.linkText, { color: textColor, textDecorationLine }, textProps?.style] }}
    />
  );
};

const styles = StyleSheet.create({
  pill: {
    height: kHeight,
    marginHorizontal: 38,
    borderRadius: kHeight / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  face: { alignSelf: 'stretch', flexGrow: 1 },
  disabled: { opacity: 0.5 },
  primaryText: { fontFamily: FontNames.museo700, fontSize: buttons.text.large.fontSize },
  stroke: { borderWidth: 1 },
  strokeText: { fontFamily: FontNames.museo500, fontSize: buttons.text.large.fontSize },
  link: { marginHorizontal: 38, alignItems: 'center', justifyContent: 'center' },
  linkText: { fontFamily: FontNames.museo300, fontSize: kDialogLegalSubtextFontSize, lineHeight: undefined },
});
