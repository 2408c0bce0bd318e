/*
 * Draws a bare text input whose box grows with the system's font scale, up to the same cap as its
 * text. A caller's props override the defaults, and its style comes last, so it may also replace
 * the height.
 */
import type { ComponentRef, Ref } from 'react';
import { StyleSheet, TextInput, useWindowDimensions, type TextInputProps } from 'react-native';
import { fieldText } from '@/ui/controls/FormField';
import { NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** As all texts in boxes do. */
const kLargestScale = 1.3;

/** A line to type into, as wide as its row, or several: `numberOfLines`. */
export function EditProfileTextInput({
  numberOfLines = 1,
  style,
  ...props
}: TextInputProps & { readonly ref?: Ref<ComponentRef<typeof TextInput>> }) {
  // At a font scale of 2, three lines are 3 × 1.3 = 3.9 line heights tall, as the text stops
  // growing at 1.3.
  const height = numberOfLines * lineHeight * Math.min(useWindowDimensions().fontScale, kLargestScale);
  return (
    <TextInput
      numberOfLines={numberOfLines}
      maxFontSizeMultiplier={kLargestScale}
      autoCorrect={false}
      placeholderTextColor={NeutralColors.slateFeather}
      selectionColor={PrimaryColors.denim}
      underlineColorAndroid="transparent"
      {...props}
      style={[styles.input, { height }, style]}
    />
  );
}

/**
 * Taken apart so that the line height sizes the box without becoming a style of the text.
 */
const { lineHeight, ...text } = fieldText;

const styles = StyleSheet.create({ input: { ...text, padding: 0, outlineStyle: 'solid', outlineWidth: 0 } });
