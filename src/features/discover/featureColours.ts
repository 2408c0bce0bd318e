import { AccentColors, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** The cells of the discover area: a gradient for each kind and the tint of its background picture. */
export const DiscoverColor = {
  discoverBlueGradientTopColor: '#2478CC',
  discoverBlueGradientBottomColor: '#15549B',
  discoverBlueTintBackgroundImage: '#4E9BE6',
  socialYellowGradientTopColor: '#A36200',
  socialYellowGradientBottomColor: '#7E4A00',
  socialYellowTintBackgroundImage: PrimaryColors.sunflower,
  rematchGradientTopColor: '#B5376B',
  rematchGradientBottomColor: '#7F1B48',
  rematchTintBackgroundImage: '#E8649A',
  playNowGreenGradientTopColor: AccentColors.leaf,
  playNowGreenGradientBottomColor: '#1C6330',
  playNowGreenTintBackgroundImage: '#6CC37C',
  gameModeOrangeGradientTopColor: AccentColors.mandarin,
  gameModeOrangeGradientBottomColor: '#983A08',
  gameModeOrangeTintBackgroundImage: '#FF9A5C',
  nonMatchMakingTintBackgroundImage: '#9C74C6',
} as const;

/** The two sides of a team game. */
export const PartyColor = {
  partyYourTeamGradientTopColor: '#2478CC',
  partyYourTeamGradientBottomColor: NeutralColors.darkBlue,
  partyOpposingTeamGradientTopColor: AccentColors.scarlet,
  partyOpposingTeamGradientBottomColor: '#7A1733',
} as const;
