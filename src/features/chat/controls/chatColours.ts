/*
 * Names a chat's colours by their role, so that its parts share one palette. Nearly all values
 * come from the theme's tokens and change with them; `typing` and `barEdge` are fixed here.
 */
import { MainColors, NeutralColors, PrimaryColors, semantic, StandardGradientButtonColors } from '@/ui/theme/tokens';

export const chatColours = {
  own: {
    face: PrimaryColors.denim,
    back: StandardGradientButtonColors.Primary.denim.shadowColor,
    text: NeutralColors.white,
  },
  partner: { face: NeutralColors.white, back: MainColors.cardBack, text: NeutralColors.quillInk },
  /** Names on the paper. */
  name: semantic.actOnPaper,
  note: NeutralColors.slate,
  typing: '#8F84A3',
  bar: MainColors.cardBackground,
  barEdge: '#E3D8CC',
  field: MainColors.dotColor,
  /** What a muted chat has in place of its input. */
  muted: NeutralColors.darkerGray,
} as const;

/**
 * Follows the `muted` entry, so a change there reaches this colour too.
 */
export const unMuteButtonBackgroundColor = chatColours.muted;
export const optInScreenBackgroundColor = MainColors.screenBackground;
