/** Where players are told that the season needs a newer app. */
export const SeasonPassUnsupportedVersionUpdateDialogContext = {
  GameList: 'GameList',
  Gameboard: 'Gameboard',
  Inventory: 'Inventory',
} as const;
export type SeasonPassUnsupportedVersionUpdateDialogContext =
  (typeof SeasonPassUnsupportedVersionUpdateDialogContext)[keyof typeof SeasonPassUnsupportedVersionUpdateDialogContext];
