/*
 * Puts a label on the gradient pill, with one `buttonSize` deciding its height, width limits,
 * padding, shadow, font and line height. The label's style is cached by size and text colour, and
 * the rest of the props go on to `StandardGradientButton`. Both sides work out the colours from
 * the same props, so the text fits its ground.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { StyleCache } from '../theme/StyleCache';
import { StandardButtonText } from './StandardButtonText';
import {
  StandardGradientButton,
  standardButtonColours,
  type StandardGradientButtonProps,
} from './StandardGradientButton';
import {
  kStandardButtonHeights,
  kStandardButtonLineHeights,
  kStandardButtonMaxWidths,
  kStandardButtonMinWidths,
  kStandardButtonPadding,
  kStandardButtonShadowHeights,
  StandardButtonFonts,
  type StandardButtonSize,
} from './standardButtonTables';

export interface StandardPrimaryButtonProps extends Omit<
  StandardGradientButtonProps,
  'height' | 'minWidth' | 'maxWidth' | 'shadowHeight' | 'paddingHorizontal'
> {
  buttonSize: StandardButtonSize;
  /** Small buttons write their text in capitals unless this is set. */
  disableUpperCasing?: boolean | undefined;
  textStyle?: StyleProp<TextStyle>;
}

/** The button that acts. Its label is a text, or texts and pictures in a line. */
export function StandardPrimaryButton({
  buttonSize,
  disableUpperCasing = false,
  textStyle,
  children,
  ...props
}: StandardPrimaryButtonProps) {
  // Only a plain string can be put in capitals. `Buy {count}` in JSX arrives as an array and keeps
  // its case, as does a nested text element.
  const isInCapitals = !disableUpperCasing && buttonSize === 'small' && typeof children === 'string';
  const { label } = styleCache.getOrCreateStyle(buttonSize, standardButtonColours(props).fontColor);
  return (
    <StandardGradientButton
      {...props}
      height={kStandardButtonHeights[buttonSize]}
      minWidth={kStandardButtonMinWidths[buttonSize]}
      maxWidth={kStandardButtonMaxWidths[buttonSize]}
      shadowHeight={kStandardButtonShadowHeights[buttonSize]}
      paddingHorizontal={kStandardButtonPadding[buttonSize]}
    >
      <StandardButtonText style={[label, textStyle]}>
        {isInCapitals ? children.toLocaleUpperCase() : children}
      </StandardButtonText>
    </StandardGradientButton>
  );
}

/**
 * `textStyle` is not part of the key here; it is laid over the cached label on each render.
 */
const styleCache = new StyleCache((size: StandardButtonSize, color: string) =>
  StyleSheet.create({
    label: { ...StandardButtonFonts[size], lineHeight: kStandardButtonLineHeights[size], color, textAlign: 'center' },
  }),
);
