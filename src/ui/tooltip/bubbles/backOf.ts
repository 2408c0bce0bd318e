import type { ColorValue } from 'react-native';
import { isHexColour } from '@/core/utils/colours';
import { shadeColor } from '../../theme/colourHelpers';
import { AccentColors, backs, NeutralColors } from '../../theme/tokens';

/** How far a bubble's darker back shows below it. */
export const kBubbleBack = backs.small;

const known: Readonly<Record<string, string>> = {
  [AccentColors.merlot]: '#5A0F31',
  [AccentColors.navy]: '#06152E',
  [NeutralColors.white]: '#D6CCDD',
};

/** The colour of a bubble's back; nothing behind one that is clear or takes its colour from elsewhere. */
export const backOf = (face: ColorValue | undefined): string | undefined => {
  if (typeof face !== 'string' || !isHexColour(face)) return undefined;
  return known[face.toUpperCase()] ?? shadeColor(face, -38);
};
