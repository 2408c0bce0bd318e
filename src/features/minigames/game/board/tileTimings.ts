/** From the hop of one letter of a word to the next, in milliseconds. */
export const kTileBloopDelay = 100;
/** A pair's picture stands so much higher in its tile, as a share of the tile's side. */
export const kTileBottomPaddingPercentage = 0.04;
