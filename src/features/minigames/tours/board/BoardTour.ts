/** What a player is told on a board, step by step. */
export interface BoardTour {
  /** The tile that a hand points at: no other one turns over then. -1 for none. Observable. */
  readonly ftueHandAtIndex: number;
  /** Begins where the board stands. */
  begin(): Promise<void>;
  /** A tile has turned over. */
  afterFlip(): void;
}
