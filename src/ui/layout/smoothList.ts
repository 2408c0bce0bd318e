/**
 * Spread onto a long `FlatList` or `SectionList`: rows are drawn few at a time and only around what is on screen, so that
 * no frame waits for them. The rows themselves are observers.
 */
export const smoothList = {
  initialNumToRender: 12,
  maxToRenderPerBatch: 2,
  updateCellsBatchingPeriod: 16,
  windowSize: 5,
} as const;
