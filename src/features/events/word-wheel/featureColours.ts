import { NeutralColors } from '@/ui/theme/tokens';

/** Puzzles are white and green, those of bonus sets magenta. */
export const CasualGameEventColors = {
  bonusColor: '#A1098D',
  playNowColor: '#3073b9',
  infoDialog: { bonusBorderColor: '#ce55c9', standardBorderColor: '#6cd8f7' },
  puzzleCounter: {
    bonusBackgroundColor: '#be16a6',
    bonusLargeBackgroundColor: '#8a1379',
    bonusTextColor: NeutralColors.white,
    standardBackgroundColor: NeutralColors.white,
    standardTextColor: '#19b385',
  },
  themeColors: { contrast: '#eb72e5', fill: '#e760d5' },
} as const;

/** For events that bring no colours of their own, from left to right. */
export const CasualGameEventGradients = {
  standard: ['#1F8E80', '#0F4F57'],
  bonus: ['#C23BB8', '#7A1170'],
} as const;

/** The ground below an event's picture on the Events tab, from top to bottom. */
export const CasualGameEventPlate = ['#B9EBE2', '#58C0B0'] as const;
