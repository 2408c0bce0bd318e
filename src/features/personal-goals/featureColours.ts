import { AccentColors, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';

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
  progressBarFillStart: semantic.progressFill[0],
  progressBarFillEnd: semantic.progressFill[1],
  radialProgressColor: '#442c79',
  radialProgressTint: '#fbb04c',
  rewardCountBackground: '#362161',
  rewardCountText: NeutralColors.white,
  rewardsButtonText: '#261022',
  rewardsDialogCellBackground: '#0000004d',
  rewardsDialogTitleBackground: '#9236a6',
} as const;

/** Goals on white cards, which a season with a light theme has. */
export const GoalPaperColors = {
  claimable: ['#fff6df', '#ffecc2'],
  claimableLine: '#ffdd9b',
  extra: { ground: '#efe3f7', color: '#6c1b7d' },
  points: '#7a4306',
  track: '#e5dcea',
} as const;

/** The row in place of goals that the player has yet to unlock. */
export const LockedGoalColors = {
  ground: ['#43368f', '#2a2060'],
  back: '#1c1448',
  text: '#e4defb',
  track: '#5b4db0',
  button: {
    fontColor: PrimaryColors.denim,
    gradientTopColor: NeutralColors.white,
    gradientBottomColor: '#f3f1ff',
    shadowColor: '#b6b0e4',
  },
} as const;

/** A day of a row: today until it counts, and all that do. */
export const DayColors = {
  open: '#fff4d8',
  openEdge: PrimaryColors.sunflower,
  openText: NeutralColors.chocolateChip,
  ending: AccentColors.scarlet,
  endingText: NeutralColors.white,
  doneEdges: 'inset 0 2px 0 #ffffff61, inset 0 -2px 0 #8c280a38',
} as const;

/** The check beside what is done. */
export const kDoneColour = '#2f9a4a';
