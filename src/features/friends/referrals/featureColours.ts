import { semantic } from '@/ui/theme/tokens';

/** The colours of the prizes for friends. */
export const TieredReferralsColors = {
  card: ['#83158E', '#4B1262'],
  cardBack: '#2F0A40',
  subtitle: '#F5DFF5',
  claimButton: '#832a76',
  footerBackground: '#83158e',
  buttonBack: '#D3A5DC',
  progressBarBackground: 'rgba(30,3,45,0.55)',
  progressBarComplete: ['#FF9F1C', '#FF6B3D'],
  tier: '#6D2A7E',
  tierRing: 'rgba(255,255,255,0.28)',
  tierReached: semantic.good,
  tierNext: semantic.reward,
  tierNextText: semantic.textOnReward,
  prizeTile: ['#FFFAEC', '#FFEBC4'],
  prizeTileBack: '#E5902F',
  prizeGlow: 'rgba(255,221,150,0.26)',
  invited: '#24703A',
} as const;

/** The button with which a prize is claimed. */
export const claimButtonStyle = {
  fontColor: TieredReferralsColors.tierNextText,
  shadowColor: semantic.rewardBack,
  gradientTopColor: '#FFD773',
  gradientBottomColor: TieredReferralsColors.tierNext,
};
