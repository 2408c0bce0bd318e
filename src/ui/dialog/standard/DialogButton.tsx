/*
 * Draws a full-width button with an optional divider on top and handles the closing itself. A
 * press takes the dialog's controller from context, dismisses the dialog when asked to or when
 * there is no handler, and then calls the handler. The outer frame clips the button to the card's
 * rounded lower corners.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type TextProps, type ViewStyle } from 'react-native';
import { kCardBorderRadius } from '../dialogConstants';
import { useDialogController } from '../stack/DialogContext';
import { FittingText } from '../../platform/FittingText';
import { FontNames, MainColors, NeutralColors, PrimaryColors } from '../../theme/tokens';
import { BetterTouchableHighlight, type BetterTouchableHighlightProps } from '../../controls/BetterTouchableHighlight';

export interface DialogButtonProps {
  /** An element takes the place of the label. */
  text: string | ReactElement;
  /** Without it the button closes its dialog. */
  onPress?: (() => unknown) | undefined;
  /** Closes the dialog before `onPress` runs. */
  dismissOnPress?: boolean;
  isSecondary?: boolean;
  underlayColor?: string;
  hideDivider?: boolean;
  style?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  textProps?: TextProps;
  /** Its `style` and `onPress` count for nothing. */
  touchableProps?: BetterTouchableHighlightProps;
}

/** A button as wide as its dialog, for the card's lower end. */
export function DialogButton({
  text,
  onPress,
  dismissOnPress = false,
  isSecondary = false,
  underlayColor = NeutralColors.gray,
  hideDivider = false,
  style,
  wrapperStyle,
  textProps,
  touchableProps,
}: DialogButtonProps) {
  const dialogController = useDialogController();
  // With a handler and no `dismissOnPress` the dialog stays open, and closing it is up to the
  // handler. The dismissal is not awaited, so `onPress` does not wait for the dialog to be gone.
  // Where there is no controller, the handler runs all the same.
  const press = () => {
    if (dismissOnPress || !onPress) void dialogController?.dismiss();
    onPress?.();
  };
  // `touchableProps` may change the debounce and the underlay colour, as it is spread after them.
  return (
    <View style={[styles.frame, wrapperStyle]}>
      <BetterTouchableHighlight
        debounceDuration={250}
        underlayColor={underlayColor}
        {...touchableProps}
        style={[styles.button, style]}
        onPress={press}
      >
        {!hideDivider && <View style={styles.divider} />}
        {typeof text === 'string' ? (
          <FittingText
            numberOfLines={1}
            minimumFontScale={0.5}
            {...textProps}
            style={[styles.label, isSecondary ? styles.secondary : styles.primary, textProps?.style]}
          >
            {text}
          </FittingText>
        ) : (
          text
        )}
      </BetterTouchableHighlight>
    </View>
  );
}

/**
 * The button's height of 49 is the divider's 1 and the label's 48; change them together.
 */
const styles = StyleSheet.create({
  frame: {
    width: '100%',
    overflow: 'hidden',
    borderBottomLeftRadius: kCardBorderRadius,
    borderBottomRightRadius: kCardBorderRadius,
  },
  button: { width: '100%', height: 49, marginTop: 11 },
  divider: { width: '100%', height: 1, backgroundColor: MainColors.cellDivider },
  label: { width: '100%', height: 48, paddingHorizontal: 11, paddingTop: 11, fontSize: 19, textAlign: 'center' },
  primary: { fontFamily: FontNames.museo700, color: PrimaryColors.denim },
  secondary: { fontFamily: FontNames.museo300, color: NeutralColors.slate },
});
