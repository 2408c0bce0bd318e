/** Colours that several features share. */
import { AccentColors, editions, NeutralColors, PrimaryColors, semantic } from './colourTokens';

/** Clubs: frames and headers. */
export const ClubPrimaryColors = {
  purple: '#6A3FB0',
  indigo: '#3F3592',
} as const;

/** Clubs: backgrounds. */
export const ClubNeutralColors = {
  bg: '#F3EEFA',
  eowBg: '#251A55',
} as const;

/** Games by what they are, or by where they came from. */
export const GameTypeColors = {
  casualGame: '#60C1C3',
  celebribot: AccentColors.leaf,
  classic: PrimaryColors.sunflower,
  clubs: ClubPrimaryColors.purple,
  dailyChallenge: '#049A8E',
  fastplay: '#F76432',
  motd: AccentColors.azure,
  openPracticePartner: AccentColors.leaf,
  practiceMode: AccentColors.leaf,
  practicePartner: AccentColors.leaf,
  quickPlayEvents: '#03A8D6',
  soloseries: AccentColors.aubergine,
  weeklyChallenge: AccentColors.merlot,
} as const;

/** Home: its list, what stands above it and the menu of its plus. */
export const GameListColors = {
  /** Less than a day is left. */
  lowTimeRemaining: '#EE3E2A',
  playerName: NeutralColors.quillInk,
  text: NeutralColors.slate,
  headerGradient: ['#FFF3DA', '#FFEFD0'],
  /** Around the player's picture. */
  pictureFrame: '#FFD774',
  pictureFrameBack: '#B5650C',
  newInFab: '#E16242',
  /** The tiles behind home on a tablet. */
  tabletTiles: '#A9743C',
} as const;

/** Ribbons around the card at the top of home: the face from top to bottom, the back and the text. */
export const RibbonColors = {
  reward: { face: ['#FFDB7D', '#FFBC33'], back: '#A85A0A', text: NeutralColors.chocolateChip },
  news: { face: ['#2478CC', '#1A65B2'], back: '#0C3566', text: NeutralColors.white },
  streak: { face: ['#FFF3DD', '#FFE2B4'], back: '#D98A2A', text: '#8A3306' },
  urgent: { face: ['#D5344A', '#C9243C'], back: '#6E0D22', text: NeutralColors.white },
} as const;

/** Ribbons behind the title of a celebration, by the names that the server has for them. */
export const BannerColors = {
  pink: {
    face: { gradientTopColor: '#C2347A', gradientBottomColor: '#A02360', shadowColor: '#5A0F31' },
    end: '#7F184A',
    fold: '#450A27',
  },
  green: {
    face: { gradientTopColor: '#35822C', gradientBottomColor: '#286A21', shadowColor: '#17430F' },
    end: '#1F5519',
    fold: '#0D2B09',
  },
} as const;

/** Days in a row on which two players have played. */
export const StreakColors = {
  edge: '#FFDCA6',
  ground: '#FFF1DC',
  text: '#8A3D0B',
  expiringEdge: '#F3A9A0',
  expiringGround: '#FFE3DE',
  expiringText: '#A31B34',
  cardGradient: ['#FFF6E6', '#FFECCD'],
  cardBack: '#EEBC74',
  cardText: '#7A4A1E',
} as const;

/** The board's tour and its dialogs. */
export const BoardTourColors = { highlight: '#AB358D' } as const;
export const GameboardCapsuleColors = {
  background: AccentColors.aubergine,
  subtitleColor: '#FFCC6F',
  titleColor: NeutralColors.white,
} as const;

export const VisionColors = { blue: '#4708BE' } as const;
export const SwapPlusColors = { blue: VisionColors.blue, magenta: BoardTourColors.highlight } as const;
export const W2EPowerupsColors = { blue: VisionColors.blue, purple: '#6B3396' } as const;

/** The headers of the games that begin with an announcement. */
export const StartOfGameColors = {
  classicGradientTopColor: '#EF6E3C',
  classicGradientBottomColor: '#8F3A7D',
  lightningDuelGradientTopColor: '#F2782D',
  lightningDuelGradientBottomColor: '#ED5933',
  /** Lies under white text, and is the back of the header. */
  veil: '#5C1F55',
  /** From the lower edge of the screen. */
  sheet: ['#FFFDF9', '#FFF6E6'],
  sheetEdge: semantic.cardToActOnBack,
  sheetPlate: '#E6F0FA',
} as const;

/** The gradient of the leaderboard's header, by edition. */
export const LeaderboardHeaderColors = {
  lrm1: [editions.lrm1.accent, editions.lrm1.accent],
  lrm2: ['#D96175', '#B24B96'],
  lrm3: ['#726CAC', '#A05995'],
} as const;

/** Rows of settings, and the switches on them. */
export const SettingsColors = {
  sign: '#5243A8',
  signGround: '#ECE7FA',
  /** What cannot be undone. */
  warning: '#B01C34',
  warningGround: '#FBE4E7',
  caret: '#8F84A3',
  off: '#BDB4CB',
  on: AccentColors.leaf,
  knob: ['#FFFFFF', '#F0ECF5'],
  knobBackOff: '#9C91B0',
  knobBackOn: '#BFD8C3',
} as const;

/** Fields of forms. What is wrong with one stands below it. */
export const FieldColors = {
  wrong: AccentColors.scarlet,
  wrongText: '#A81A30',
  wrongGround: '#FDECEE',
  /** What the player should do, though nothing is wrong. */
  advice: '#8A4A08',
} as const;
