/*
 * Draws a button that has neither pill nor shadow: a `StandardButton` around a line of text in the
 * colour of its theme. While pressed the text fades, driven by the press value that `Label` takes
 * from `PressContext`.
 */
import { useContext } from 'react';
import { Animated, StyleSheet, type TextProps } from 'react-native';
import { between } from '../animation/between';
import { PressContext } from '../controls/PressContext';
import { StyleCache } from '../theme/StyleCache';
import { StandardTertiaryButtonColors } from '../theme/tokens';
import { StandardButton, type StandardButtonProps } from './StandardButton';
import { StandardButtonText } from './StandardButtonText';
import {
  kStandardButtonHeights,
  kStandardButtonPadding,
  kStandardButtonTertiaryPressedOpacity,
  TertiaryStandardButtonFonts,
  type StandardButtonSize,
  type StandardTertiaryButtonTheme,
} from './standardButtonTables';

interface StandardTertiaryButtonProps extends StandardButtonProps {
  buttonSize?: StandardButtonSize | undefined;
  buttonTheme?: StandardTertiaryButtonTheme | undefined;
}

/** A button that is text alone. */
export function StandardTertiaryButton({
  buttonSize = 'small',
  buttonTheme = 'dark',
  children,
  ...props
}: StandardTertiaryButtonProps) {
  return (
    <StandardButton {...props}>
      <Label style={styleCache.getOrCreateStyle(buttonSize, buttonTheme).label}>{children}</Label>
    </StandardButton>
  );
}

/** Fades with the button around it. */
function Label(props: TextProps) {
  // Read in a component of its own because the context has to be read from inside
  // `StandardButton`; the outer function would see only what stands above the button.
  const pressed = useContext(PressContext);
  // Without a press value `opacity` stays empty and the text is drawn in full.
  const opacity = pressed && between(pressed, 1, kStandardButtonTertiaryPressedOpacity);
  return (
    <Animated.View style={{ opacity }}>
      <StandardButtonText {...props} />
    </Animated.View>
  );
}

/**
 * A line as tall as the button centres a single line of text from top to bottom.
 */
const styleCache = new StyleCache((size: StandardButtonSize, theme: StandardTertiaryButtonTheme) =>
  StyleSheet.create({
    label: {
      ...TertiaryStandardButtonFonts[size],
      height: kStandardButtonHeights[size],
      lineHeight: kStandardButtonHeights[size],
      paddingHorizontal: kStandardButtonPadding[size],
      color: StandardTertiaryButtonColors.Tertiary[theme].fontColor,
      textAlign: 'center',
    },
  }),
);
