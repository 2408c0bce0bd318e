import { AccentColors, editions, NeutralColors } from '@/ui/theme/tokens';

/** Friends, invitations and the social network. Gradients run from left to right or from top to bottom. */
export const SocialColors = {
  headers: {
    lrm1: [editions.lrm1.MainColors.headerBackground, editions.lrm1.MainColors.headerBackground],
    lrm2: ['#B03D61', '#932D7A'],
    lrm3: ['#AA445F', '#BA524C'],
  },
  /** The cards that lead to the friends, and the dialog that asks for more of them. */
  card: ['#B4455F', '#83158E'],
  invite: ['#83158E', '#4B1262'],
  inviteBack: '#2F0A40',
  connect: ['#2F86D8', '#1A5CA2'],
  connectBack: '#0E3868',
  connectDialog: ['#2F86D8', NeutralColors.darkBlue],
  /** The network's own. */
  network: '#1877F2',
} as const;

/** Memories of a rivalry, and those that are nostalgic. */
export const MemoriesColor = {
  rivalryDialogTopColor: AccentColors.scarlet,
  rivalryDialogBottomColor: AccentColors.aubergine,
  rivalryCellLeftColor: AccentColors.merlot,
  rivalryCellRightColor: AccentColors.scarlet,
  rivalryButtonColor: '#A32055',
  nostalgicDialogTopColor: AccentColors.verdigris,
  nostalgicDialogBottomColor: AccentColors.navy,
  nostalgicCellLeftColor: '#17635F',
  nostalgicCellRightColor: AccentColors.azure,
  nostalgicButtonColor: '#136A73',
} as const;

/** Great moments, and what memories share with them. */
export const MomentColors = {
  /** On gold and silver. */
  goldText: '#5A2A06',
  silverText: '#2C3446',
  ribbonText: '#8C1E05',
  wordBorder: '#98D3FF',
  movesBorder: 'rgb(169,255,187)',
  /** Rose, sky and violet, dark enough for white text. */
  dailyMoves: ['#922088', '#5475B1', '#562DB2'],
  dailyMovesBorder: '#EDEDED',
  streakBorder: '#FFC98A',
  /** Behind the photos of a memory. */
  nostalgicLight: '#96FFEB4D',
  rivalryLight: '#FFAABE4D',
  buttonBottom: '#EDF3F6',
  nostalgicButtonBack: '#8FC7C4',
  rivalryButtonBack: '#E0A0B6',
} as const;
