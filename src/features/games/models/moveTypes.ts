/** The kinds of moves. */
export enum MoveType {
  /** No move, or one of a kind that this version does not know. */
  Unknown = 0,
  Play = 1,
  Pass = 2,
  AutoPass = 3,
  Swap = 4,
  Resign = 5,
  /** The player's time ran out. */
  AutoResign = 6,
  /** The invited player did not want the game. */
  Decline = 7,
  /** Closes a game that was played to its end. */
  GameOver = 8,
  Draw = 9,
  None = 10,
}

export enum PartialMoveType {
  Unknown = 0,
  SwapPlus = 1,
  None = 2,
}

/** What a move that lays no tile carries in `from_x`, in place of a column. */
export enum MoveTypeCode {
  /** So do 94 and 95. */
  Draw = 96,
  Decline = 97,
  Resign = 99,
  GameOver = 100,
  Swap = 101,
}

/** A game is over once its last move is one of these. */
export const endingMoveTypes: ReadonlySet<MoveType> = new Set([
  MoveType.Resign,
  MoveType.AutoResign,
  MoveType.Decline,
  MoveType.GameOver,
  MoveType.Draw,
]);
