/** The kinds of game, as the native board names them too. */
export const GameType = {
  Classic: 'Classic',
  FastPlay: 'FastPlay',
  SoloSeries: 'SoloSeries',
  DailyChallenge: 'DailyChallenge',
  LightningRound: 'LightningRound',
  LightningDuel: 'LightningDuel',
  WordRivals: 'WordRivals',
  /** A quick play event's game of a kind that this version does not know. */
  UnknownQPE: 'UnknownQPE',
  Onboarding: 'Onboarding',
} as const;
export type GameType = keyof typeof GameType;
