import type { ColorValue } from 'react-native';
import { isHexColour } from '@/core/utils/colours';
import { shadeColor } from '../../theme/colourHelpers';
import { backs, bubbleBacks } from '../../theme/tokens';

/** How far a bubble's darker back shows below it. */
export const kBubbleBack = backs.small;

/** The colour of a bubble's back; nothing behind one that is clear or takes its colour from elsewhere. */
export const backOf = (face: ColorValue | undefined): string | undefined => {
  if (typeof face !== 'string' || !isHexColour(face)) return undefined;
  return bubbleBacks[face.toUpperCase()] ?? shadeColor(face, -38);
};

/** The back itself, as a value for `boxShadow`. */
export const backShadowOf = (face: ColorValue | undefined): string | undefined => {
  const back = backOf(face);
  return back && `0 ${kBubbleBack}px 0 ${back}`;
};
