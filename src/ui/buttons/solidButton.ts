import { shadeColor } from '../theme/colourHelpers';
import type { StandardButtonColours } from './StandardGradientButton';

/** Makes a button of one colour, such as a season's own: with a lit face and a darker back. */
export const solidButton = (colour: string, fontColor: string): StandardButtonColours => ({
  fontColor,
  gradientTopColor: shadeColor(colour, 12),
  gradientBottomColor: shadeColor(colour, -8),
  shadowColor: shadeColor(colour, -38),
});
