import { NeutralColors } from '@/ui/theme/tokens';

/** The look of an event that brings none of its own. */
export const MinigameEventsThemeColors = {
  backgroundGradient: ['#764BBC', '#2C379A'],
  ctaColor: NeutralColors.white,
  ctaTextColor: '#1E70C3',
  dialogBorderColor: '#8064CB',
  dooberMeterContainerBorder: '#A473F4',
  dooberMeterContainerGradient: ['#7742CE', '#3545D2'],
  dooberProgressGradient: ['#F1BE8F', '#EAA66A'],
  mainColor: '#4A21B0',
  mainColorGradient: ['#8F53D4', '#4F41AA'],
  stageFrameCompletedGradient: ['#89AF32', '#B3E247'],
  stageFrameGradient: ['#1E70C3', '#61A8F0'],
  stripeColor: '#42DAFC',
} as const;

/** Home's button. */
export const MinigameEventsFabColors = { complete: '#89AF32', endingSoon: '#EF3F2A' } as const;

const board = {
  completedWordGradient: ['#FDD133', '#FCBB43'],
  gameboardBottomColor: '#8F0FCB',
  gameboardTopColor: '#29337C',
  gameboardTopShadowColor: '#02193D',
  tileContainerColor: NeutralColors.white,
} as const;

export const MinigameEventsWordHuntColors = {
  ...board,
  outOfHeartsDialogHighlightColor: '#DE27AB',
  outOfHeartsGradient: ['#F868AE', '#F24F73'],
} as const;

export const MinigameEventsMemoryMatchColors = {
  ...board,
  outOfHeartsDialogHighlightColor: '#232323',
  outOfHeartsGradient: ['#FFC320', '#FF8A00'],
} as const;

/** The meter that points fill, on the ground of any event. */
export const MeterColors = {
  track: '#0010169E',
  light: '#FFFFFF73',
  /** Behind the number on a shell, and around the pearls that follow it. */
  count: '#A32055',
  pearl: '#EE5C86',
  /** Below what slides over the board, and its shade. */
  back: '#04303A',
  shade: '#0A023280',
} as const;
