/** What players in California say about the sale of their data. For everybody else the experiment has other variants. */
export const CCPAStatus = {
  OptedIn: 'OptedIn',
  OptedOut: 'OptedOut',
  /** They have not chosen yet. */
  InCaNoStatus: 'InCaNoStatus',
} as const;
export type CCPAStatus = (typeof CCPAStatus)[keyof typeof CCPAStatus];
