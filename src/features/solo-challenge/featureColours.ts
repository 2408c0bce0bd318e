import { AccentColors, GameListColors, semantic } from '@/ui/theme/tokens';

/** The solo series. */
export const SoloChallengeColors = {
  defaultThemeColor: AccentColors.merlot,
  dialogHighlightColor: '#E52E95',
  entryCellRibbonColorStart: '#9A2778',
  entryCellRibbonColorEnd: '#B72E94',
  progressBarBackground: '#00000059',
} as const;
/** Its ladder: the way up through the portraits, the goal to play next, and the boxes. */
export const SoloLadderColors = {
  way: '#58C46B',
  wayAhead: '#C3B6D3',
  nextGround: ['#FFF6E0', '#FFFAF0'],
  nextRing: GameListColors.pictureFrame,
  nextEdge: GameListColors.pictureFrameBack,
  boxGround: ['#43368F', '#2F2569'],
  boxText: '#E2DCFA',
  openingGround: ['#FFEEB8', '#FFCF5C'],
  openedGround: ['#E7E1F7', '#E7E1F7'],
  /** Behind the event's name, its stars and the tabs. */
  head: ['#6D3A9C', '#A2377C'],
  starsBack: '#1C1448',
  starsText: semantic.quietTextOnVelvet,
  starsTrack: '#080222B3',
  tab: '#1E08346B',
  tabText: '#FBE9F6',
} as const;
/** A button that explains why it does nothing now. */
export const OccupiedButtonColors = {
  fontColor: '#574D6E',
  shadowColor: '#E4DFEC',
  gradientTopColor: '#E4DFEC',
  gradientBottomColor: '#E4DFEC',
} as const;
export const SoloChallengeStreakColors = {
  progressBackground: '#D6D6D5',
  progressBackgroundEventHeader: '#0000004D',
  progressFill: '#F28118',
  streakIconActiveGlow: '#FEF5A5',
  streakProgressContainerBackground: '#B23793',
} as const;
export const SoloChallengeMasteryIntroDialog = { itemCellBackground: '#06253F' } as const;
/** By tier, from the bottom: goals that have not been tried, and the stripe at the next one. */
export const SoloChallengeTierColors = ['#FCE1E9', '#DFEAFF', '#FDEFDB'] as const;
export const SoloChallengeStripeColors = ['#CA58AE', '#7171DB', '#E4617D'] as const;
