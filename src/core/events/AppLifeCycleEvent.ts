/** Emitted without arguments by the app life-cycle store. */
export const AppLifeCycleEvent = {
  /** Back in the foreground after a time in the background; not at a cold launch. */
  WarmLaunch: 'WarmLaunch',
  Background: 'Background',
} as const;
