/*
 * Draws a single number, chosen by whether the position counts its moves: the size of the bag or
 * the moves that remain to this player.
 */
import type { Board } from '../Board';
import type { BoardText } from '../texts';

/** The tiles in the bag; where the moves are counted, the player's own. */
export function WhatIsLeft({ board, text }: { readonly board: Board; readonly text: BoardText }) {
  const { bag, movesLeft, turn } = board.position;
  if (movesLeft === undefined)
    return (
      <span className="bag" role="img" aria-label={text('bag', bag.length)}>
        {bag.length}
      </span>
    );
  // The count covers both players, and whoever is on turn has the larger half: of 5 moves, 3 are
  // theirs and 2 the other's.
  const moves = turn === board.seat ? Math.ceil(movesLeft / 2) : Math.floor(movesLeft / 2);
  return (
    <span className={moves > 1 ? 'moves-left' : 'moves-left last'} role="img" aria-label={text('movesLeft', moves)}>
      {moves}
      <small>{text('moves', moves)}</small>
    </span>
  );
}
