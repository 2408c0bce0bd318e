import { MainColors, NeutralColors, PrimaryColors, StandardGradientButtonColors } from '@/ui/theme/tokens';

export const chatColours = {
  own: {
    face: PrimaryColors.denim,
    back: StandardGradientButtonColors.Primary.denim.shadowColor,
    text: NeutralColors.white,
  },
  partner: { face: NeutralColors.white, back: '#E0D5CB', text: NeutralColors.quillInk },
  /** Names on the paper. */
  name: '#17589B',
  note: NeutralColors.slate,
  typing: '#8F84A3',
  bar: MainColors.cardBackground,
  barEdge: '#E3D8CC',
  field: MainColors.dotColor,
  /** What a muted chat has in place of its input. */
  muted: '#4A4360',
} as const;

export const unMuteButtonBackgroundColor = chatColours.muted;
export const optInScreenBackgroundColor = MainColors.screenBackground;
