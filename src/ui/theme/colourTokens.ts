/**
 * The shared colours; those of a single feature stand in its own `featureColours.ts`. All are "#" and six digits, or
 * eight where the colour is see-through.
 */

/** Text, icons, backgrounds and dim layers. */
export const NeutralColors = {
  white: '#FFFFFF',
  black: '#000000',
  quillInk: '#2C2146',
  slate: '#625878',
  slate100: '#625878',
  slate40: '#C0BCC9',
  slateFeather: '#736A87',
  downFeather: '#F4F0F8',
  gray: '#C6BED1',
  lightGray: '#D6D0DF',
  darkGray: '#6F6781',
  darkerGray: '#4A4360',
  titanium: '#E8E4ED',
  charcoal: '#3A3152',
  chocolateChip: '#4A2A1E',
  blue: '#2577C6',
  darkBlue: '#123F73',
  denimTint: '#D2E5F8',
  green: '#35852A',
} as const;

/** Blue acts, yellow rewards. */
export const PrimaryColors = {
  denim: '#1D70C1',
  sunflower: '#FFC23C',
} as const;

/** Buttons, badges, progress and highlights. White text works on each but `chartreuse`. */
export const AccentColors = {
  leaf: '#2C8440',
  navy: '#10284F',
  powder: '#4478B8',
  scarlet: '#C9243C',
  merlot: '#8E1F50',
  aubergine: '#55287C',
  azure: '#0E7EA6',
  mandarin: '#C85008',
  chartreuse: '#A9CB35',
  verdigris: '#1A8074',
} as const;

/** Colours by their place on the screen, as the `lrm3` edition has them; see `editions` for the others. */
export const MainColors = {
  headerBackground: '#5243A8',
  cardBackground: '#FFFDF9',
  screenBackground: '#F1E7DB',
  cellDivider: '#ECE4DE',
  cardShadow: '#2C2146',
  /** The lower edge of a card. */
  cardBack: '#E0D5CB',
  dotColor: '#B5AAC6',
  tileLetter: '#2C2146',
  tileBackground: '#FFF1D2',
  tabBadge: '#D42A45',
  scoreBubble: '#28784A',
  badge: '#D42A45',
  statusBar: '#2F2569',
  fabButton: '#1D70C1',
  offlineWarningText: '#4A4360',
  offlineBar: '#C9301EF7',
  fabStartGameButtonGradientColors: ['#1D70C1', '#5243A8'],
  genericCarouselCellBackgroundGradientColors: ['#5243A8', '#A8408F'],
} as const;

/** Lines between things. */
export const DividerColors = {
  grey: '#D6CFDB',
  whiteAlpha35: '#FFFFFF59',
} as const;

/** Footers and panels. */
export const BackgroundColors = {
  footerColor: '#2F2569',
  green: '#357F38',
} as const;

/** The dialogs' own colours. */
export const ColorPalette = {
  BlockerGameboard: '#06253F66',
  BlockerStandard: '#06253FF4',
  DialogBlueButton: '#1D70C1',
  DialogButtonTextShadow: '#1964AD',
  DialogGrayText: '#2C2146',
  DialogWhiteButton: '#FFFFFF',
  DialogWhiteText: '#FFFFFF',
} as const;

/** Standard buttons with a face and a back. */
export const StandardGradientButtonColors = {
  Primary: {
    denim: {
      fontColor: '#FFFFFF',
      shadowColor: '#114580',
      gradientTopColor: '#2478CC',
      gradientBottomColor: '#1A65B2',
    },
    merlot: {
      fontColor: '#FFFFFF',
      shadowColor: '#5A0F31',
      gradientTopColor: '#B02A66',
      gradientBottomColor: '#8E1F50',
    },
  },
  Secondary: {
    denim: {
      fontColor: '#17589B',
      shadowColor: '#A3C0E2',
      gradientTopColor: '#F2F8FE',
      gradientBottomColor: '#D9E8F8',
    },
    merlot: {
      fontColor: '#8E1F50',
      shadowColor: '#DCA5BD',
      gradientTopColor: '#FDF3F7',
      gradientBottomColor: '#F6DAE5',
    },
  },
} as const;

/** Standard buttons that are text alone. */
export const StandardTertiaryButtonColors = {
  Tertiary: { light: { fontColor: '#FFFFFF' }, dark: { fontColor: '#1D70C1' } },
} as const;

/** The velvet of heads-up displays. */
export const StandardHUDColors = {
  shadowColor: '#1A1246',
  gradientTopColor: '#3A2F7A',
  gradientBottomColor: '#2A2060',
} as const;

/** What changes between the editions: their own colours, the gradient of their headers and their part of `MainColors`. */
export const editions = {
  lrm1: {
    name: 'Lagoon',
    accent: '#17747F',
    deep: '#0C4A55',
    soft: '#D8EEF0',
    /** The back of what is white and belongs to the edition. */
    softBack: '#A6CED3',
    hero: ['#17747F', '#17747F'],
    /** Lies under white text on the header. */
    heroVeil: undefined,
    /** Bars and panels, and the back of what stands on them. */
    velvet: ['#11606C', '#0C4A55'],
    velvetBack: '#06343C',
    /** The face of what rises out of the velvet. */
    raised: ['#2C98A3', '#17747F'],
    /** The ground of what the store offers in one piece. */
    offer: ['#1D70C1', '#17747F', '#0C4A55'],
    MainColors: {
      headerBackground: '#17747F',
      statusBar: '#0C4A55',
      fabStartGameButtonGradientColors: ['#17747F', '#1D70C1'],
      genericCarouselCellBackgroundGradientColors: ['#17747F', '#1D70C1'],
    },
  },
  lrm2: {
    name: 'Orchid',
    accent: '#A8408F',
    deep: '#5E1F59',
    soft: '#F8E1EF',
    softBack: '#DDB3CF',
    hero: ['#D96175', '#B24B96'],
    heroVeil: '#5E1F594D',
    velvet: ['#76306F', '#5E1F59'],
    velvetBack: '#3D0F3A',
    raised: ['#C65DAD', '#A8408F'],
    offer: ['#B5376B', '#A8408F', '#5E1F59'],
    MainColors: {
      headerBackground: '#A8408F',
      statusBar: '#5E1F59',
      fabStartGameButtonGradientColors: ['#B5376B', '#A8408F'],
      genericCarouselCellBackgroundGradientColors: ['#A8408F', '#6B3396'],
    },
  },
  lrm3: {
    name: 'Iris',
    accent: '#5243A8',
    deep: '#2F2569',
    soft: '#E7E2F8',
    softBack: '#B9B4E6',
    hero: ['#1D70C1', '#5243A8'],
    heroVeil: undefined,
    velvet: ['#3A2E80', '#2A2060'],
    velvetBack: '#1C1448',
    raised: ['#7565D2', '#5243A8'],
    offer: ['#1D70C1', '#4A3EA5', '#6B3396'],
    MainColors: {
      headerBackground: '#5243A8',
      statusBar: '#2F2569',
      fabStartGameButtonGradientColors: ['#1D70C1', '#5243A8'],
      genericCarouselCellBackgroundGradientColors: ['#5243A8', '#A8408F'],
    },
  },
} as const;

/** One colour, one meaning. What frames takes the edition's `accent`. */
export const semantic = {
  act: PrimaryColors.denim,
  /** `act` for text on bare paper, where `denim` is too pale. */
  actOnPaper: '#17589B',
  /** `act` for text on dark ground. */
  actOnDark: '#6EB3FF',
  reward: PrimaryColors.sunflower,
  /** Shines from behind what calls for the player. */
  rewardLight: '#FFE9A8',
  /** The lower edge of a golden piece. */
  rewardBack: '#D98E20',
  textOnReward: NeutralColors.chocolateChip,
  /** The lower edge of a card that calls for the player. */
  cardToActOnBack: '#E9A53C',
  good: AccentColors.leaf,
  bad: AccentColors.scarlet,
  attention: MainColors.badge,
  /** For samples. Screens take their edition's, of `SkuUtils.getColours()`. */
  velvet: ['#3A2E80', '#2A2060'],
  text: NeutralColors.quillInk,
  quietText: NeutralColors.slate,
  textOnVelvet: '#FFFFFF',
  quietTextOnVelvet: '#D5CDF6',
  /** Holds balances and choices on velvet. */
  trayOnVelvet: '#1810426B',
  /** Holds the choices of a segmented button; the chosen one stands on a back of its own. */
  tray: '#DED6EA',
  trayPieceBack: '#B7ABCF',
  /** The line around a field to write in, and the shade inside its upper edge. */
  fieldEdge: '#A79EB6',
  fieldShade: '#F1ECF3',
  /** What fills a bar towards a goal, from its left to its right end. */
  progressFill: ['#FF9E1E', '#FB6649'],
  /** The capsule behind the numbers on a progress bar. */
  progressCapsule: '#180C3CC7',
  /** A bar that shows what was just gained. */
  gainTrack: '#FBCEEB',
  gainFill: '#DB5BAE',
  /** The dot of a player who is there right now. */
  online: '#8CDD35',
  /** What a notice says below its title. */
  noticeText: '#AAD2FF',
  /** What bursts out from behind a reward. */
  confetti: ['#FFC23C', '#FFFFFF', '#E8649A', '#4FC3B8', '#4E9BE6', '#9C8BEE'],
  /** The ends of a banner's ribbon, and where they fold behind it. */
  ribbonEnd: '#155493',
  ribbonFold: '#0B2E57',
  /** Where the velvet of an overlay ends, at the edge of the screen. */
  overlayNight: '#0B2148',
  /** Under the white buttons of dialogs on colour. */
  whiteButtonBack: '#B9C7E8',
  /** A soft light behind a dialog, fading outwards, so that it stands on a stage. */
  dialogStageLight: '#6E96FF4D',
} as const;

/** The backs of bubbles by their faces, where a plain shade of the face would look dull. */
export const bubbleBacks: Readonly<Record<string, string>> = {
  [AccentColors.merlot]: '#5A0F31',
  [AccentColors.navy]: '#06152E',
  [NeutralColors.white]: '#D6CCDD',
};

/** Letter tiles by their material: the face from top to bottom, the back and the letter. */
export const tiles = {
  own: { top: '#FFFAEC', bottom: '#FFEBC4', back: '#E5902F', letter: '#2C2146' },
  lastPlayed: { top: '#FFE9A8', bottom: '#FFCB52', back: '#B5650C', letter: '#2C2146' },
  coral: { top: '#CF4648', bottom: '#BE3540', back: '#7C1730', letter: '#FFFFFF' },
  lagoon: { top: '#1F858C', bottom: '#136A73', back: '#08424B', letter: '#FFFFFF' },
  iris: { top: '#7262D0', bottom: '#5243A8', back: '#2F2569', letter: '#FFFFFF' },
  leaf: { top: '#2F8444', bottom: '#226C34', back: '#0F4520', letter: '#FFFFFF' },
  night: { top: '#4A4370', bottom: '#2C2146', back: '#120A26', letter: '#FFD774' },
} as const;

/** The board's frame, its plain squares and its bonus squares. */
export const board = {
  frame: ['#FBF8FF', '#E9E2F6'],
  square: '#DCD4EC',
  DL: { square: '#49A6DC', label: '#10284F' },
  TL: { square: '#A7C365', label: '#3B4921' },
  DW: { square: '#F36F5F', label: '#4A0F09' },
  TW: { square: '#FE995D', label: '#5A1E08' },
} as const;
