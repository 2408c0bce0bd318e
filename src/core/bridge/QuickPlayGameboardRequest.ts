/** What the board asks of quick play at the end of one of its games. */
export const QuickPlayGameboardAction = {
  GoToLobby: 'goToLobby',
  ShowEnergyDialog: 'showEnergyDialog',
  /** For its price, like the first one. */
  StartNewGame: 'startNewGame',
} as const;

/** Comes with the native event of the same name, and is answered in any case: "true" where what was asked for has come. */
export interface QuickPlayGameboardRequest {
  readonly table: 'quickPlay' | 'wordRivals';
  readonly action: string;
  readonly data?: object;
  readonly callbackId?: string | number;
}
