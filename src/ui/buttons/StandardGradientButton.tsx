/*
 * Draws the gradient pill that the other filled buttons are built on. `standardButtonColours`
 * settles the colours, either the caller's own set or the entry for type and theme;
 * `StandardGradientButton` hands them with cached measures to a `Piece` inside a `StandardButton`,
 * which takes the remaining props. Label and icon components call the same colour function, so
 * that their text or picture matches the pill they stand on.
 */
import { StyleSheet } from 'react-native';
import { Piece } from '../controls/Piece';
import { StyleCache } from '../theme/StyleCache';
import { StandardGradientButtonColors } from '../theme/tokens';
import { StandardButton, type StandardButtonProps } from './StandardButton';
import {
  kStandardButtonPressedOverlayOpacity,
  type StandardButtonType,
  type StandardGradientButtonTheme,
} from './standardButtonTables';

export interface StandardButtonColours {
  readonly fontColor: string;
  readonly shadowColor: string;
  readonly gradientTopColor: string;
  readonly gradientBottomColor: string;
}

/** How a standard button is coloured: by type and theme, or with colours of its own. */
interface StandardButtonLook {
  buttonType?: Exclude<StandardButtonType, 'Tertiary'> | undefined;
  buttonTheme?: StandardGradientButtonTheme | undefined;
  buttonStyle?: StandardButtonColours | undefined;
}

/**
 * A `buttonStyle` wins whole: type and theme are then ignored, not mixed in. With nothing given
 * the entry is `Primary` in `denim`. An explicit undefined counts as not given, so callers can
 * pass their optional props straight through.
 */
export const standardButtonColours = ({
  buttonType = 'Primary',
  buttonTheme = 'denim',
  buttonStyle,
}: StandardButtonLook): StandardButtonColours => buttonStyle ?? StandardGradientButtonColors[buttonType][buttonTheme];

export interface StandardGradientButtonProps extends StandardButtonProps, StandardButtonLook {
  height: number;
  minWidth?: number | undefined;
  maxWidth?: number | undefined;
  fixedWidth?: number | undefined;
  /** The height of the band that shows below the pill. */
  shadowHeight: number;
  paddingHorizontal?: number | undefined;
}

/** A pill with a gradient, which shrinks, darkens and sinks while pressed. */
export function StandardGradientButton({
  height,
  minWidth,
  maxWidth,
  fixedWidth,
  shadowHeight,
  paddingHorizontal,
  buttonType,
  buttonTheme,
  buttonStyle,
  style,
  children,
  ...props
}: StandardGradientButtonProps) {
  const colours = standardButtonColours({ buttonType, buttonTheme, buttonStyle });
  // `fixedWidth` becomes the `width` of the pill. The arguments must keep the order of the
  // factory's parameters below, since several share a type and a swap would compile.
  const styles = styleCache.getOrCreateStyle(height, minWidth, maxWidth, fixedWidth, paddingHorizontal);
  return (
    <StandardButton {...props} style={[styles.outline, style]}>
      <Piece
        face={[colours.gradientTopColor, colours.gradientBottomColor]}
        back={colours.shadowColor}
        depth={shadowHeight}
        radius={height / 2}
        pressedVeil={kStandardButtonPressedOverlayOpacity}
        style={styles.pill}
        faceStyle={styles.face}
      >
        {children}
      </Piece>
    </StandardButton>
  );
}

const styleCache = new StyleCache(
  (
    height: number,
    minWidth: number | undefined,
    maxWidth: number | undefined,
    width: number | undefined,
    paddingHorizontal: number | undefined,
  ) =>
    StyleSheet.create({
      /** For a shadow that the caller gives. */
      outline: { borderRadius: height / 2 },
      pill: { height, minWidth, maxWidth, width, flexShrink: 1 },
      face: { flexDirection: 'row', paddingHorizontal },
    }),
);
