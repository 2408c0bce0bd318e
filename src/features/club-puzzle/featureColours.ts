import { AccentColors, board, ClubNeutralColors, ClubPrimaryColors, NeutralColors, semantic } from '@/ui/theme/tokens';

/** The clubs' daily puzzle. */
export const GuildsDailyPuzzleColors = {
  backgroundGradient: { colors: ['#5A35A0', '#2F2569'], locations: [0, 1] },
  currentGuessFontColor: NeutralColors.white,
  incorrectGuessFontColor: '#3A2F7A',
  tileCorrectColorBackground: '#26793A',
  tileCorrectColorGradient: ['#2F8444', '#226C34'],
  tileIncorrectPositionColorBackground: '#FFC23C',
  tileIncorrectPositionColorGradient: ['#FFD773', '#FFC23C'],
  resultOverlayGradient: ['#4A3A9E', '#2F2569'],
  resultOverlayGradientMessageCurrentUser: ['#E9E3FA', '#D8CDF5'],
  resultOverlayGradientMessageOtherUser: ['#5A4AB0', ClubPrimaryColors.indigo],
  winMomentBannerGradient: ['#26793A', '#17695F'],
  winMomentScoreGradient: ['#FFD773', '#FFB52E'],
  winMomentProgressGradient: semantic.progressFill,
  loseMomentBannerGradient: [AccentColors.merlot, AccentColors.aubergine],
} as const;

/** What lies on the puzzle's violet ground. */
export const PuzzleSurfaceColors = {
  light: '#7350BD',
  frame: '#14083E66',
  frameShade: '#0A032D59',
  frameText: '#DDD4F8',
  time: '#EEE8FF',
  /** Squares for letters still to come. */
  hole: '#FFFFFF21',
  holeShade: '#0A032D38',
  doubleLetter: board.DL.square,
  doubleLetterText: board.DL.label,
  tripleLetter: board.TL.square,
  tripleLetterText: board.TL.label,
  rowBonusText: { DW: '#4A0F09', TW: '#5A1E08' },
  /** Last hour. */
  urgent: '#FF8C9B',
  /** At the edge of the cell on home. */
  stripe: ClubPrimaryColors.purple,
  sheetEdge: '#8772D8',
  sheetBack: '#140C38',
  cellText: semantic.text,
  /** Letters that are not in the word, where no picture is drawn. */
  notFoundFill: '#BDB0E3',
  notFoundGradient: ['#D6CCF2', '#BDB0E3'],
} as const;

/** Keys by what is known of their letter: a face, its back, and the letter. */
export const KeyColors = {
  unknown: { face: [NeutralColors.white, '#E9E2F8'], back: '#A695D6', text: semantic.text },
  correct: { face: ['#3A9A50', '#26793A'], back: '#14491F', text: NeutralColors.white },
  incorrect_position: { face: ['#FFD773', '#FFC23C'], back: '#B87414', text: semantic.text },
  not_found: { face: ['#3D2C80', '#3D2C80'], back: '#2B1D66', text: '#A99AD8' },
} as const;

/** What the cells of a result lie on, and what stands in them. */
export const ResultCellColors = {
  overlay: { fill: NeutralColors.white, text: semantic.text },
  own: { fill: ClubNeutralColors.bg, text: semantic.text },
  others: { fill: '#C9B6F240', text: NeutralColors.white },
} as const;

/** Around the dialog that introduces the puzzle. */
export const JoinDialogColors = { border: semantic.reward } as const;

/** The puzzle's button in the club's chat. */
export const FabColors = { face: [NeutralColors.white, '#EFE7FB'], back: '#BDA9E4', pulse: '#8F6BDD' } as const;
