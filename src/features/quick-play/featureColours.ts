import { AccentColors, MainColors, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';

/** Quick play: the cards of its games, from corner to corner, and what stands on them. */
export const QuickPlayColors = {
  duelGround: [AccentColors.mandarin, '#8A2C12'],
  duelBack: '#5C1C08',
  rivalsGround: ['#B92250', AccentColors.aubergine],
  rivalsBack: '#34124F',
  /** Behind the question mark. */
  help: '#18082857',
  price: '#DCEBF9',
  priceOnDenim: '#08244A6B',
  soonGround: '#E6DCD1',
  soonText: '#4A4063',
  /** The ground of its picture among other events, from top to bottom. */
  plate: ['#FFD9A0', '#FF9A5C'],
  /** The ground of its page in the carousel. */
  carousel: ['#1E5FA8', '#5243A8'],
  rulePicture: NeutralColors.downFeather,
  /** The strip that leads to the leaderboard. */
  strip: [MainColors.cardBackground, '#FFF5E3'],
  stripBack: semantic.cardToActOnBack,
  stripLine: '#EDDFCA',
  /** Last week's result waits: with a box, and without one. */
  won: { face: ['#FFE08D', PrimaryColors.sunflower], back: '#B5650C' },
  played: { face: [MainColors.cardBackground, '#FFF5E3'], back: semantic.cardToActOnBack },
  /** How long the week runs, in the header. */
  clock: '#180C3C9E',
  /** The player's own row, pinned. */
  pinned: ['#43368F', '#2A2060'],
} as const;

/** The button on a game's card. */
export const CardButtonColors = {
  fontColor: semantic.actOnPaper,
  shadowColor: '#B6B0E4',
  gradientTopColor: NeutralColors.white,
  gradientBottomColor: '#F3F1FF',
} as const;
