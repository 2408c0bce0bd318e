import { kindOf, lastPlayed, type Move, type MoveKind } from '../../../rules/Move';
import type { Board } from '../Board';
import { playersOf } from '../players';
import { seatOf } from '../../../rules/replay';
import type { BoardText, TextKey } from '../texts';
import { Word } from './Tile';

/** What a move that is no word is called, by whose it was: the other player's, the own. */
const sayings: Partial<Record<MoveKind, readonly [TextKey, TextKey]>> = {
  play: ['played', 'youPlayed'],
  pass: ['passed', 'youPassed'],
  swap: ['swapped', 'youSwapped'],
  resign: ['resigned', 'youResigned'],
  timeout: ['outOfTime', 'youOutOfTime'],
  decline: ['declined', 'youDeclined'],
};

const isSaid = (move: Move | null | undefined): move is Move => !!move && kindOf(move) in sayings;

export function sayingOf(board: Board, move: Move, text: BoardText): string {
  const seat = seatOf(board.game, move.user_id);
  const [theirs, own] = sayings[kindOf(move)]!;
  return seat === board.seat ? text(own) : text(theirs, playersOf(board)[seat].name);
}

/** Where there is no room for the last word, the board tells in passing that the opponent has laid none. */
export function PassingNotice({ board, text }: { board: Board; text: BoardText }) {
  const move = board.game.moves?.at(-1);
  const isTold = !board.position.result && isSaid(move) && kindOf(move) !== 'play';
  if (!isTold || seatOf(board.game, move.user_id) === board.seat) return null;
  return (
    <p key={move.move_index} className="notice" role="status">
      {sayingOf(board, move, text)}
    </p>
  );
}

/** Above the board: what was done last. */
export function LastWord({ board, text }: { board: Board; text: BoardText }) {
  const moves = board.game.moves ?? [];
  // At the end the sheet below says how it came.
  const isOver = !!board.position.result;
  if (board.planned) return <p className="last-word">{text('layPlanned')}</p>;
  const move = isOver ? lastPlayed(moves) : moves.findLast(isSaid);
  if (!move) return <p className="last-word">{!isOver && text('firstWord')}</p>;
  const isWord = kindOf(move) === 'play';
  return (
    <p className="last-word" role="status">
      {isOver ? text('lastWord') : sayingOf(board, move, text)}
      {isWord && (
        <Word
          word={move.words?.[0] ?? move.text ?? ''}
          language={board.position.language}
          kind="gold"
          points={move.points}
        />
      )}
    </p>
  );
}
