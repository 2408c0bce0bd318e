/** What links read of a game. */
export interface LinkedGame {
  readonly id: number;
  readonly opponent?: { readonly id: number } | undefined;
  readonly moves: readonly unknown[];
  readonly isLocalPlayersTurn: boolean;
}
