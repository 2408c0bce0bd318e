import { NeutralColors } from '@/ui/theme/tokens';

/** Colours of the goals while no season gives its own. */
export const PglColors = {
  buttonUnderlay: '#c05800',
  buttonUnderlayGo: '#e9e9e9',
  cellExtraTagBackground: '#bf79ce',
  cellExtraTagText: '#6c1b7d',
  coinBarBackground: '#213889',
  completedHeaderOverlay: '#8e33b0',
  completedOverlay: '#735fb5',
  /** The list over the board, and notices. */
  gameboardDialogBackground: '#563798',
  gameboardDialogBackgroundTint: '#00000035',
  goalCellBackground: '#573799',
  goalCellLowerBackground: '#4d308a',
  goalHeaderProgress: '#60236b',
  mainScreenBackground: NeutralColors.quillInk,
  mainScreenGradientStart: '#9597dc',
  mainScreenGradientEnd: '#bc9ee5',
  progressBarFillStart: '#ff9e1e',
  progressBarFillEnd: '#fb6649',
  radialProgressColor: '#442c79',
  radialProgressTint: '#fbb04c',
  rewardCountBackground: '#362161',
  rewardCountText: '#ffffff',
  rewardsButtonText: '#261022',
  rewardsDialogCellBackground: '#0000004d',
  rewardsDialogTitleBackground: '#9236a6',
} as const;
