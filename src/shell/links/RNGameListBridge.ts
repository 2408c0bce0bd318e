/** The native list of games, as far as links ask. */
export interface RNGameListBridge {
  /** Opens the game on the board. */
  showGame(gameId: number): void;
}
