import { AccentColors, MainColors, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';

/** Word rivals: taking a tile, and the banner at the end. */
export const WordRivalColors = {
  drafting: { background: '#ffffffcc' },
  endOfGameDialogColours: {
    winGradientColors: ['#534b8f', '#716d9d', '#3b9cc1'],
    tieGradientColors: ['#746b9b', '#3b9cc1', '#a685a4', '#d87a96', '#c7668a', '#b34d7d'],
    loseGradientColors: ['#c7607d', '#993868'],
  },
  timer: { backgroundCircle: '#666666', text: '#4f2f5d' },
} as const;

/** Where each colour of the banner has its place, from left to right. */
export const WordRivalsColorGradientPoints = {
  endOfGame: {
    winGradientPoints: [0, 0.27, 1],
    tieGradientPoints: [0, 0.35, 0.58, 0.77, 0.92, 1],
    loseGradientPoints: [0, 1],
  },
} as const;

/** Its card in the lobby and what stands before a game: the player's side and the rival's. */
export const RivalsStartColors = {
  ground: ['#B92250', AccentColors.aubergine],
  back: '#34124F',
  ownSide: ['#2478CC', NeutralColors.darkBlue],
  rivalSide: ['#D63350', '#7A1733'],
  line: ['#FFF4D0', PrimaryColors.sunflower],
  badgeBack: '#C9861A',
} as const;

/** The card that offers two tiles. */
export const DraftingColors = {
  card: [MainColors.cardBackground, '#FFF2D9'],
  cardBack: semantic.cardToActOnBack,
  ring: '#FFB42C',
} as const;
