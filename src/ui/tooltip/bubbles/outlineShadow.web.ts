/*
 * Turns the theme's tooltip shadow into a CSS drop-shadow filter, which is cast by what is really
 * drawn, so bubble and tail share one shadow.
 */
import type { ViewStyle } from 'react-native';
import { HexOpacity } from '../../theme/colourHelpers';
import { ShadowStyles } from '../../theme/tokens';

const { shadowColor, shadowOffset, shadowOpacity, shadowRadius } = ShadowStyles.tooltip;

/** A browser's ordinary shadow knows only the view's own rectangle. */
export const outlineShadow: ViewStyle = {
  filter: [
    {
      dropShadow: {
        offsetX: shadowOffset.width,
        offsetY: shadowOffset.height,
        standardDeviation: shadowRadius / 2,
        color: shadowColor + HexOpacity(shadowOpacity),
      },
    },
  ],
};
