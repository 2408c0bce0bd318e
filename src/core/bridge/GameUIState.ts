/** What the native board is doing. */
export const GameUIState = {
  Inactive: 'Inactive',
  LocalPlayerDraftingTiles: 'LocalPlayerDraftingTiles',
  AnimatingOpponentMove: 'AnimatingOpponentMove',
  ShowingAd: 'ShowingAd',
  Challenge: 'Challenge',
  Resign: 'Resign',
  Sticker: 'Sticker',
  /** The end of a game. */
  EOG: 'EOG',
} as const;
export type GameUIState = (typeof GameUIState)[keyof typeof GameUIState];
