/** The height of the cards in the lobby, in points. */
export const kListContentHeight = 198;
