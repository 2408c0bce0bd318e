/** Colours of features to come. Nothing reads them yet: each moves into its feature when that is built. */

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

/** The gradient behind the screens that offer to remove ads. */
export const AdsBackgroundColor = { GradientStart: '#770AFC', GradientEnd: '#EC8370' } as const;
