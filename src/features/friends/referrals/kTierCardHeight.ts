/** The prizes in a list: in points, with the back below the card. */
export const kTierCardHeight = 142;
