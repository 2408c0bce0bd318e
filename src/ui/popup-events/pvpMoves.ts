let count = (): number => 0;

/** The games tell how many moves the player has made against people. */
export const registerPvpMoveCount = (countMoves: () => number): void => {
  count = countMoves;
};

export const countPvpMoves = (): number => count();
