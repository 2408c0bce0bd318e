/** In points. */
export const kHudCellHeight = 66;
/** It lies on the header's lower edge: so much of it, and its back, over the games. */
const kOverGames = 32;
export const kHudCellTop = kOverGames - kHudCellHeight;
/** What home makes room for, in its header and above its games. */
export const kHudCellRoom = { overhang: -kHudCellTop - 6, cover: kOverGames };
