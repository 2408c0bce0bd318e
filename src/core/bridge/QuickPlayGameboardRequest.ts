/** What the board asks of quick play at the end of one of its games. */
export const QuickPlayGameboardAction = {
  GoToLobby: 'goToLobby',
  ShowEnergyDialog: 'showEnergyDialog',
  /** Another game of the same kind, for the same price. */
  StartNewGame: 'startNewGame',
} as const;

/** What it asks of word rivals, in the table of the same name. */
export const WordRivalsGameboardAction = {
  /** The game is over and its end page is closed. */
  Cleanup: 'cleanupRivalsModel',
  /** `{ message, … }`: only ids, counts and states arrive in the log. */
  Log: 'log',
  /** Against the same rival, if they want that too. For its price. */
  RematchGame: 'rematchGame',
  /** The player has agreed to lose the game. */
  WordRivalsLeaveGame: 'wordRivalsLeaveGame',
} as const;

/** Comes with the native event of the same name, and is answered in any case: "true" where what was asked for has come. */
export interface QuickPlayGameboardRequest {
  readonly table: 'quickPlay' | 'wordRivals';
  readonly action: string;
  readonly data?: object;
  readonly callbackId?: string | number;
}
