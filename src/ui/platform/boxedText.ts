import { StyleSheet, type TextProps } from 'react-native';

/** In points. Only badges are smaller. */
const kLeastSize = 13;
/** Boxes do not grow with the size that players choose for texts. What stands in them grows as far as there is room. */
const kLargestScale = 1.3;

/** How far a text in a box may grow and shrink. One that would become too small to read ends in “…” instead. */
export function boxedText({ style, minimumFontScale = 0.5, maxFontSizeMultiplier = kLargestScale }: TextProps) {
  const { fontSize = kLeastSize } = StyleSheet.flatten(style) ?? {};
  const least = fontSize > kLeastSize ? kLeastSize / fontSize : 0;
  return { maxFontSizeMultiplier, minimumFontScale: Math.max(minimumFontScale, least) };
}
