import type { Board } from '../Gameboard';
import type { textIn } from '../texts';

/** The tiles in the bag; where the moves are counted, the player's own turns. */
export function WhatIsLeft({ board, text }: { readonly board: Board; readonly text: ReturnType<typeof textIn> }) {
  const { bag, movesLeft, turn } = board.position;
  if (movesLeft === undefined)
    return (
      <span className="bag" role="img" aria-label={text('bag', bag.length)}>
        {bag.length}
      </span>
    );
  const turns = turn === board.seat ? Math.ceil(movesLeft / 2) : Math.floor(movesLeft / 2);
  return (
    <span className={turns > 1 ? 'turns' : 'turns last'} role="img" aria-label={text('turnsLeft', turns)}>
      {turns}
      <small>{text('turns', turns)}</small>
    </span>
  );
}
