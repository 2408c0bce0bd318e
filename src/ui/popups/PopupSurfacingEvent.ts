/** The moments at which the app looks for scheduled popups and lets waiting ones go on. */
export enum PopupSurfacingEvent {
  /** The app has started. */
  ColdLaunch = 'ColdLaunch',
  /** The player has returned to the app. */
  WarmLaunch = 'WarmLaunch',
  NavigateToGameList = 'NavigateToGameList',
  NavigateToInventory = 'NavigateToInventory',
  /** The board shows an ad after a move. */
  PostMove = 'PostMove',
  /** A game on the board has ended. */
  EOG = 'EOG',
  /** A new season of the season pass has begun. */
  SeasonPassRollover = 'SeasonPassRollover',
}
