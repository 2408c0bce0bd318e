/** Measures of the path, in points. */
const kRowHeight = 128;
const kSmallRowHeight = 112;
/** Screens lower than this are those of small phones. */
const kSmallScreen = 700;

export const isSmallScreen = (screenHeight: number): boolean => screenHeight < kSmallScreen;
export const rowHeightOn = (screenHeight: number): number =>
  isSmallScreen(screenHeight) ? kSmallRowHeight : kRowHeight;

/** Above a level's two rewards, and what they leave below for the water's edge. */
export const kAboveRewards = 4;
const kBelowRewards = 24;
export const rewardHeightIn = (rowHeight: number): number => rowHeight - kAboveRewards - kBelowRewards;
/** The gem's middle, from the row's upper edge. */
export const gemPlaceIn = (rowHeight: number): number => kAboveRewards + rewardHeightIn(rowHeight) / 2;

/** The names of the two sides, over the first row in view. */
export const kHeadsHeight = 38;

/** On tablets the path lies in the middle of the screen. */
export const kPathWidth = 586;
export const kPathSide = 14;
/** Between the two rewards. */
export const kMiddle = 74;

export interface PathMeasures {
  readonly rowHeight: number;
  /** What lies over the list's upper end. */
  readonly topRoom: number;
  /** Above the first row, for the names of the two sides. */
  readonly firstOffset: number;
}

/** How far the list is scrolled when a level's row is the first below what lies over it. */
export const listScrollOffsetByIndex = (index: number, { firstOffset, rowHeight }: PathMeasures): number =>
  index === 0 ? 0 : firstOffset + index * rowHeight;

/** Where the list finds a row. The first one carries the room above it. */
export const rowLayout = (index: number, measures: PathMeasures) => ({
  index,
  length: measures.rowHeight + (index === 0 ? measures.firstOffset : 0),
  offset: measures.topRoom + listScrollOffsetByIndex(index, measures),
});
