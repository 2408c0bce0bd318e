export const NavigationEvent = {
  /** Arguments: the current route's name, the previous route's name. */
  Navigate: 'Navigate',
  /** Argument: a dialog descriptor. */
  ShowDialog: 'ShowDialog',
  /** Argument: a dialog descriptor. */
  DismissDialog: 'DismissDialog',
} as const;
