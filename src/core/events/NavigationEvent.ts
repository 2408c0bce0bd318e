/** The native part has events of the same names, so these carry a prefix. */
export const NavigationEvent = {
  /** Arguments: the current route's name, the previous route's name. */
  Navigate: 'Navigation.Navigate',
  /** The app leads the player away from the board, as a link does: they have not pressed its own button. */
  LeaveGameboard: 'Navigation.LeaveGameboard',
  /** Argument: a dialog descriptor. */
  ShowDialog: 'Navigation.ShowDialog',
  /** Argument: a dialog descriptor. */
  DismissDialog: 'Navigation.DismissDialog',
} as const;
