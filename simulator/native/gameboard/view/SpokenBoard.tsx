import { columnOf, rowOf, type Direction } from '../../../rules/Layout';
import type { Position } from '../../../rules/replay';
import { lineThrough } from '../../../rules/spell';
import type { Board } from '../Board';
import type { BoardText } from '../texts';

const directions: readonly Direction[] = ['across', 'down'];

/** Each word that lies on the board, by its first square. */
function wordsOn({ layout, squares }: Position) {
  return directions.flatMap(direction =>
    squares.flatMap((tile, square) => {
      const line = tile ? lineThrough(layout, squares, square, direction) : [];
      const isFirst = line.length > 1 && line[0] === square;
      return isFirst ? { direction, square, word: line.map(each => squares[each]!.toUpperCase()).join('') } : [];
    }),
  );
}

type SpokenBoardProps = { readonly board: Board; readonly text: BoardText };

/** For who hears the board instead of seeing it: what lies there, and what the laid tiles would bring. */
export function SpokenBoard({ board, text }: SpokenBoardProps) {
  const { position, spelling, canPlay } = board;
  const { layout } = position;
  return (
    <div className="spoken">
      <ul aria-label={text('wordsOnBoard')}>
        {wordsOn(position).map(({ direction, square, word }) => {
          const place = [rowOf(layout, square) + 1, columnOf(layout, square) + 1];
          return <li key={`${direction} ${square}`}>{text(direction, word, ...place)}</li>;
        })}
      </ul>
      <p role="status">{canPlay && spelling && text('laid', spelling.points, spelling.words[0] ?? '')}</p>
    </div>
  );
}
