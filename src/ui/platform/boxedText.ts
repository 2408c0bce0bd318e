import { Dimensions, StyleSheet, type TextProps } from 'react-native';

/** In points. Only badges are smaller. */
const kLeastSize = 13;
/** Boxes do not grow with the size that players choose for texts. What stands in them grows as far as there is room. */
const kLargestScale = 1.3;

/** How far a text in a box may grow and shrink. One that would become too small to read ends in “…” instead. */
export function boxedText({ style, minimumFontScale = 0.5, maxFontSizeMultiplier = kLargestScale }: TextProps) {
  const { fontSize = kLeastSize } = StyleSheet.flatten(style) ?? {};
  const fullSize = fontSize * Math.min(Dimensions.get('window').fontScale, maxFontSizeMultiplier ?? Infinity);
  const least = fontSize > kLeastSize ? Math.min(1, kLeastSize / fullSize) : 0;
  return { maxFontSizeMultiplier, minimumFontScale: Math.max(minimumFontScale, least) };
}

/** How much larger texts in boxes are than usual: 1 or more. */
export const boxedGrowth = (): number => Math.min(Math.max(1, Dimensions.get('window').fontScale), kLargestScale);

/** How many lines a text needs in large type that has `lines` otherwise: it is higher, and fewer words stand in a line. */
export const grownLines = (lines: number): number => Math.ceil(lines * boxedGrowth() ** 2);
