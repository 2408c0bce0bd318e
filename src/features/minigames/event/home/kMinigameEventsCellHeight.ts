/** In points: home knows it before the rows are drawn. */
export const kMinigameEventsCellHeight = 112;
