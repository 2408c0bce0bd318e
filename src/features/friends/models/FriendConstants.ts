import { PixelRatio } from 'react-native';

const points = (length: number) => PixelRatio.roundToNearestPixel(length);

/** The measures that the lists of friends share. They know by them where a row lies without drawing those above. */
export const FriendConstants = {
  cellHeight: points(79),
  sectionHeight: points(40),
  sectionMargin: points(16),
  facebookConnectSectionHeight: points(70),
  referralsSectionHeight: points(138),
} as const;
