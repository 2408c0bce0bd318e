import { PixelRatio } from 'react-native';

const inPixels = (points: number): number => PixelRatio.roundToNearestPixel(points);

/** The heights of what the list holds, in points. They are fixed, so that it can jump to any row. */
export const GameListConstants = {
  DailyChallengeCellHeight: inPixels(100),
  FeatureCarouselHeight: inPixels(138),
  /** While a game waits for the player, the carousel is one line. */
  FeatureCarouselLineHeight: inPixels(56),
  /** Above the carousel. */
  FeatureCarouselGap: inPixels(12),
  /** The row into which results fold, below the news. */
  FoldedResultsHeight: inPixels(44),
  /** How far texts grow in the rows. */
  LargestText: 1.2,
  GameSectionHeaderHeight: inPixels(40),
  /** In the usual size of type: see `smallCellHeight`. */
  SmallCellHeight: inPixels(79),
  SpacerHeight: inPixels(20),
  WeeklyChallengeHeight: inPixels(174),
  YourTurnCellHeight: inPixels(132),
  /** Where many games wait, and on narrow screens. */
  CloseYourTurnCellHeight: inPixels(116),
  NarrowYourTurnCellHeight: inPixels(104),
  YourTurnCellHeightBatch3: inPixels(157),
  YourTurnCellHeightMiniLadders: inPixels(172),
} as const;
