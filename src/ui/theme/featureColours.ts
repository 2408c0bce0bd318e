/** Colours that several features share, and those of features to come: they move there with their feature. */
import { AccentColors, editions, NeutralColors, PrimaryColors } from './colourTokens';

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

/** Clubs: pressed buttons and the player's own row. */
export const ClubAccentColors = {
  pressed: '#4E2C87',
  playerGradient: { startColor: '#EBDDFB', endColor: '#D9E6FC' },
} as const;

/** The button that joins a club at once. */
export const GuildOneClickJoinColors = {
  gradientStart: '#7A4CC2',
  gradientEnd: '#5243A8',
} as const;

/** Club headers, results, wallet and store. */
export const GuildColors = {
  MainHeaderGradientStart: '#6A3FB0',
  MainHeaderGradientEnd: '#3F3592',
  StoreItemDialogBorderColor: '#FFC23C',
  ResultMiddleContentCurrentUserCellColor: '#F3EEFA',
  ResultMiddleContentOtherUserCellColor: '#C9B6F2',
  WalletBackgroundColor: '#2A2060',
  RequestGameFabGradientColors: ['#6A3FB0', '#4E2C87'],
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
  expiringBoost: '#C9243C',
  expiringBoostOpacity30: '#C9243C4D',
} as const;

/** The clubs' daily puzzle. */
export const GuildsDailyPuzzleColors = {
  backgroundGradient: { colors: ['#5A35A0', '#2F2569'], locations: [0, 1] },
  currentGuessFontColor: '#FFFFFF',
  incorrectGuessFontColor: '#3A2F7A',
  tileCorrectColorBackground: '#26793A',
  tileCorrectColorGradient: ['#2F8444', '#226C34'],
  tileIncorrectPositionColorBackground: '#FFC23C',
  tileIncorrectPositionColorGradient: ['#FFD773', '#FFC23C'],
  resultOverlayGradient: ['#4A3A9E', '#2F2569'],
  resultOverlayGradientMessageCurrentUser: ['#E9E3FA', '#D8CDF5'],
  resultOverlayGradientMessageOtherUser: ['#5A4AB0', '#3F3592'],
  winMomentBannerGradient: ['#26793A', '#17695F'],
  winMomentScoreGradient: ['#FFD773', '#FFB52E'],
  winMomentProgressGradient: ['#FF9E1E', '#FB6649'],
  loseMomentBannerGradient: ['#8E1F50', '#55287C'],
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

/** The gradient behind the screens that offer to remove ads. */
export const AdsBackgroundColor = { GradientStart: '#770AFC', GradientEnd: '#EC8370' } as const;

/** The headers of the games that begin with an announcement. */
export const StartOfGameColors = {
  classicGradientTopColor: '#EF6E3C',
  classicGradientBottomColor: '#8F3A7D',
  lightningDuelGradientTopColor: '#F2782D',
  lightningDuelGradientBottomColor: '#ED5933',
  /** Lies under white text, and is the back of the header. */
  veil: '#5C1F55',
} as const;

/** The gradient of the leaderboard's header, by edition. */
export const LeaderboardHeaderColors = {
  lrm1: [editions.lrm1.accent, editions.lrm1.accent],
  lrm2: ['#D96175', '#B24B96'],
  lrm3: ['#726CAC', '#A05995'],
} as const;
