/** From the hop of one letter of a word to the next, in milliseconds. */
export const kTileBloopDelay = 100;
/** How much higher a pair's picture stands in its tile, as a share of the tile's side. */
export const kTileBottomPaddingPercentage = 0.04;
