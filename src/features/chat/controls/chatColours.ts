import {
  ChatColors,
  MainColors,
  NeutralColors,
  PrimaryColors,
  semantic,
  StandardGradientButtonColors,
} from '@/ui/theme/tokens';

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
  typing: ChatColors.typing,
  bar: MainColors.cardBackground,
  barEdge: ChatColors.barEdge,
  field: MainColors.dotColor,
  /** What a muted chat has in place of its input. */
  muted: NeutralColors.darkerGray,
} as const;

export const unMuteButtonBackgroundColor = chatColours.muted;
export const optInScreenBackgroundColor = MainColors.screenBackground;
