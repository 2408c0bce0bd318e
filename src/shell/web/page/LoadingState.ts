/** How far a web page has come. */
export const LoadingState = {
  Loading: 'Loading',
  Loaded: 'Loaded',
  Failed: 'Failed',
  TimedOut: 'TimedOut',
} as const;
export type LoadingState = keyof typeof LoadingState;

/** When a page counts as loaded. */
export const LoadCompleteType = {
  /** When it says so itself. */
  Bridge: 'Bridge',
  OnLoad: 'OnLoad',
} as const;
export type LoadCompleteType = keyof typeof LoadCompleteType;
