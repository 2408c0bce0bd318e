import { AccentColors, ClubNeutralColors, ClubPrimaryColors, semantic } from '@/ui/theme/tokens';

/** The clubs' league: its head, the lines in the board, and the panel of its results. */
export const LeagueColors = {
  /** Behind the tier's badge, from top to bottom, and the light around it. */
  head: ['#43368F', '#2F2569'],
  glow: '#FFD66E6B',
  capsule: '#180C3C6B',
  buttonEdge: '#FFFFFF8C',
  up: ['#2F8A46', '#26793A'],
  down: ['#A12C62', AccentColors.merlot],
  ownFigure: '#544A6C',
  /** What every member gets. */
  panel: ['#4D3F9F', '#372C78'],
  panelBack: '#140C38',
  panelLine: '#FFFFFF24',
  panelText: '#E9E3FD',
  prize: ['#FFFAEC', '#FFEBC4'],
  prizeBack: '#E5902F',
  /** On a ribbon. */
  ribbonInk: semantic.textOnReward,
  dim: '#2C214666',
} as const;

/** The club trophy's display and its boosts. */
export const ClubTrophyColors = {
  transparent: '#00000000',
  clubTrophyHudDetailGradient: { startColor: '#7A4CC2', endColor: '#4E2C87' },
  clubTrophyHudBoostGradient: { startColor: '#B85A00', endColor: '#A83420' },
  activeBoostGradientStart: '#FFDF85',
  activeBoostGradientEnd: '#FFB52E',
  activeBoostOverlayGradientStart: '#FFDF8566',
  activeBoostOverlayGradientEnd: '#FFDF8500',
  expiringBoost: AccentColors.scarlet,
  expiringBoostOpacity30: '#C9243C4D',
} as const;

/** The goal that a club reaches together, on light paper. */
export const SharedGoalColors = {
  fill: ['#8A5BD0', ClubPrimaryColors.purple],
  number: '#4E2C87',
  strip: ClubNeutralColors.bg,
  claimableStrip: '#FFC23C47',
  /** Over rewards that the player has yet to earn. */
  lock: ['#43368F', '#2F2569'],
  whiteButtonBack: '#B6B0E4',
} as const;

/** The ways to earn trophies. */
export const TrophyColors = {
  capsule: '#DCDCDC',
  /** Below the head of their screen. */
  cheer: ['#4E2C87', '#35297C'],
  filmPlate: { face: ['#2A9CC6', AccentColors.azure], back: '#064A66' },
  scorePlate: { face: ['#3B9D53', AccentColors.leaf], back: '#144A22' },
  endPlate: { face: ['#2478CC', '#1A65B2'], back: '#114580' },
  /** The club's boost. */
  boost: ['#B85A00', '#A83420'],
  boostBack: '#7A2A10',
  /** Films, and hours of a boost. */
  film: ['#2478CC', '#1A65B2'],
  filmBack: '#114580',
  noFilm: ['#5A4AB0', '#4A3A9E'],
  noFilmBack: '#2A2060',
} as const;
