import { ClubNeutralColors, ClubPrimaryColors, NeutralColors, RibbonColors, semantic } from '@/ui/theme/tokens';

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
  MainHeaderGradientStart: ClubPrimaryColors.purple,
  MainHeaderGradientEnd: ClubPrimaryColors.indigo,
  StoreItemDialogBorderColor: semantic.reward,
  ResultMiddleContentCurrentUserCellColor: ClubNeutralColors.bg,
  ResultMiddleContentOtherUserCellColor: '#C9B6F2',
  WalletBackgroundColor: '#2A2060',
  RequestGameFabGradientColors: [ClubPrimaryColors.purple, '#4E2C87'],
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
  /** Players to invite: a free place, the sign to choose somebody, and who is chosen. */
  hole: '#C9B6F2',
  pick: { face: [NeutralColors.white, '#EFE7FB'], back: '#BDA9E4' },
  picked: { face: ['#7A4CC2', ClubPrimaryColors.purple], back: '#3E2370' },
  chosenRow: ['#F1E8FD', '#EDF1FE'],
  ownName: '#4E2C87',
  oneTapBack: '#2F2569',
  wallet: GuildColors.WalletBackgroundColor,
  ribbon: RibbonColors.reward.face,
  light: '#FFE8A0',
} as const;

/** The violet button of the clubs' own screens. */
export const clubButton = {
  fontColor: NeutralColors.white,
  gradientTopColor: '#7A4CC2',
  gradientBottomColor: ClubPrimaryColors.purple,
  shadowColor: '#3E2370',
} as const;
