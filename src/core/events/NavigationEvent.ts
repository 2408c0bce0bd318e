/** The native part has events of the same names, so these carry a prefix. */
export const NavigationEvent = {
  /** Arguments: the current route's name, the previous route's name. */
  Navigate: 'Navigation.Navigate',
  /** Argument: a dialog descriptor. */
  ShowDialog: 'Navigation.ShowDialog',
  /** Argument: a dialog descriptor. */
  DismissDialog: 'Navigation.DismissDialog',
} as const;
