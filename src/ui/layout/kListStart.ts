/**
 * Where a list with an `initialScrollIndex` is scrolled back to its beginning. At 0 it takes itself for one that has yet
 * to scroll, and draws none of the rows that come into view.
 */
export const kListStart = 1;
