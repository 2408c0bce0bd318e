/** Clubs: pressed buttons and the player's own row. */
export const ClubAccentColors = {
  pressed: '#4E2C87',
  playerGradient: { startColor: '#EBDDFB', endColor: '#D9E6FC' },
} as const;

/** The card that joins a club at once. */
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

/** What lies on the clubs' lilac ground, and in their violet heads. */
export const ClubSurfaceColors = {
  head: [GuildColors.MainHeaderGradientStart, GuildColors.MainHeaderGradientEnd],
  /** Behind figures in a head. */
  capsule: '#180C3C6B',
  headText: '#EFE8FD',
  tabs: '#1808426B',
  badgeRing: '#56399F',
  cardBack: '#DCD2EC',
  /** Below the field in a head. */
  fieldBack: '#C7B5E8',
  /** Below what floats over a list. */
  floatShade: '#2C145A40',
  /** What can't be pressed now. */
  flat: '#EBE5F3',
  link: '#5F34A8',
  ownName: '#4E2C87',
  oneTapBack: '#2F2569',
  wallet: GuildColors.WalletBackgroundColor,
  ribbon: ['#FFDB7D', '#FFBC33'],
  light: '#FFE8A0',
} as const;

/** The violet button of the clubs' own screens. */
export const clubButton = {
  fontColor: '#FFFFFF',
  gradientTopColor: '#7A4CC2',
  gradientBottomColor: '#6A3FB0',
  shadowColor: '#3E2370',
} as const;
