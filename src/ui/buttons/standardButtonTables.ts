/*
 * Turns the design tokens for buttons, which hold one row of measures per size, into one table per
 * measure with the size as key. `measure` does the turning, and the button components look up each
 * value by their `buttonSize`. The names of types, themes and sizes stand here as well, each as a
 * value and a type under the same name.
 */
import { names } from '@/core/utils/names';
import { buttons } from '../theme/tokens';

/** One measure of every size. */
const measure = <Size extends string, Row, Value>(sizes: Readonly<Record<Size, Row>>, of: (row: Row) => Value) =>
  Object.fromEntries(Object.entries<Row>(sizes).map(([size, row]) => [size, of(row)])) as Readonly<Record<Size, Value>>;

export const StandardButtonType = names('Primary', 'Secondary', 'Tertiary');
export type StandardButtonType = keyof typeof StandardButtonType;

export const StandardGradientButtonTheme = names('denim', 'merlot');
export type StandardGradientButtonTheme = keyof typeof StandardGradientButtonTheme;

/** `light` text stands on colour, `dark` text on paper. */
export const StandardTertiaryButtonTheme = names('light', 'dark');
export type StandardTertiaryButtonTheme = keyof typeof StandardTertiaryButtonTheme;

/**
 * Components index the `buttons.text` tables with this type, so a size added here needs a row
 * there too.
 */
export const StandardButtonSize = names('small', 'medium', 'large', 'extraLarge');
export type StandardButtonSize = keyof typeof StandardButtonSize;

/** `extraSmall` informs, `fab` floats over a list, `multiSelect` is a check box. */
export const StandardIconCircleButtonSize = names('extraSmall', 'small', 'fab', 'multiSelect');
export type StandardIconCircleButtonSize = keyof typeof StandardIconCircleButtonSize;

export const StandardIconPillButtonSize = names('small');
export type StandardIconPillButtonSize = keyof typeof StandardIconPillButtonSize;

/**
 * With rows `{ small: { height: 40 }, medium: { height: 50 } }`, say, the result is `{ small: 40,
 * medium: 50 }`.
 */
export const kStandardButtonHeights = measure(buttons.text, ({ height }) => height);
export const kStandardButtonLineHeights = measure(buttons.text, ({ lineHeight }) => lineHeight);
export const kStandardButtonMinWidths = measure(buttons.text, ({ minWidth }) => minWidth);
export const kStandardButtonMaxWidths = measure(buttons.text, ({ maxWidth }) => maxWidth);
export const kStandardButtonPadding = measure(buttons.text, ({ padding }) => padding);
export const kStandardButtonShadowHeights = measure(buttons.text, ({ shadowHeight }) => shadowHeight);
/**
 * Holds style fields alone, ready to be spread into a text style; the line height stays in its own
 * table, as tertiary labels take the button's height for it.
 */
export const StandardButtonFonts = measure(buttons.text, ({ fontFamily, fontSize }) => ({ fontFamily, fontSize }));
/**
 * The same object under a second name, so a change to one reaches the other.
 */
export const TertiaryStandardButtonFonts = StandardButtonFonts;

export const kStandardIconCircleButtonHeights = measure(buttons.circle, ({ height }) => height);
export const kStandardIconCircleButtonWidths = measure(buttons.circle, ({ width }) => width);
export const kStandardIconCircleButtonShadowHeights = measure(buttons.circle, ({ shadowHeight }) => shadowHeight);

export const kStandardIconPillButtonHeights = measure(buttons.pill, ({ height }) => height);
export const kStandardIconPillButtonWidths = measure(buttons.pill, ({ width }) => width);
export const kStandardIconPillButtonShadowHeights = measure(buttons.pill, ({ shadowHeight }) => shadowHeight);

export const {
  kStandardButtonPressedScale,
  kStandardButtonPressedOverlayOpacity,
  kStandardButtonDisabledOpacity,
  kStandardButtonTertiaryPressedOpacity,
} = buttons;
