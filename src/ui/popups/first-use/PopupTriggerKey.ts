/** The moments at which first-use popups may show. */
export enum PopupTriggerKey {
  OnColdLaunch = 'OnColdLaunch',
  OnEnterGamelist = 'OnEnterGamelist',
  OnEnterGameboard = 'OnEnterGameboard',
  OnValidMovePlaced = 'OnValidMovePlaced',
  OnAfterTurn = 'OnAfterTurn',
  OnSeasonPassRollover = 'OnSeasonPassRollover',
}

/** The moments of the board, which knows of its own popups whether they may show. */
export const gameboardTriggers: ReadonlySet<PopupTriggerKey> = new Set([
  PopupTriggerKey.OnAfterTurn,
  PopupTriggerKey.OnEnterGameboard,
  PopupTriggerKey.OnValidMovePlaced,
]);
