export const ApplicationState = {
  /** In the foreground. */
  Active: 'Active',
  Background: 'Background',
} as const;

export type ApplicationState = (typeof ApplicationState)[keyof typeof ApplicationState];
