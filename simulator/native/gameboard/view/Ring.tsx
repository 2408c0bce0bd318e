/*
 * Outlines the word that the laid tiles spell and, while it can be played, hangs a bubble with its
 * points at the last square. Both are placed in pixels from the first and last square of the
 * spelled line, so one calculation serves words across and down.
 */
import { columnOf, rowOf } from '../../../rules/Layout';
import type { Board } from '../Board';
import { offsetOf, type Measures } from '../measures';

const kBubble = { width: 32, height: 26 };

/** Holds the laid word together. Its points hang at its end, on the side without tiles. */
export function Ring({ board, measures }: { board: Board; measures: Measures }) {
  const { spelling, canPlay, position } = board;
  if (!spelling || spelling.line.length < 2) return null;
  const { layout, squares } = position;
  const first = spelling.line[0]!;
  const last = spelling.line.at(-1)!;
  const [left, top] = [offsetOf(measures, columnOf(layout, first)), offsetOf(measures, rowOf(layout, first))];
  const [right, bottom] = [columnOf(layout, last), rowOf(layout, last)].map(
    index => offsetOf(measures, index) + measures.square,
  ) as [number, number];
  const isTaken = (square: number) => squares[square] !== '' || square >= squares.length;
  // One row down is `layout.width` squares further on. Past the last row counts as taken, so there
  // the bubble goes above the word.
  const isBelow = !isTaken(last + layout.width);
  // On a board 360 wide `most` is 328, and the bubble's left stays between 2 and 326.
  const clamp = (value: number, most: number) => Math.min(Math.max(value, 2), most - 2);
  return (
    <>
      <i
        className={canPlay ? 'ring' : 'ring no'}
        style={{ left: left - 3, top: top - 3, width: right - left + 6, height: bottom - top + 8 }}
      />
      {canPlay && (
        <b
          className="gain"
          data-part="gain"
          style={{
            left: clamp(right - kBubble.width / 2 - 2, measures.width - kBubble.width),
            top: clamp(isBelow ? bottom + 1 : top - kBubble.height - 1, measures.height - kBubble.height),
          }}
        >
          {spelling.points}
        </b>
      )}
    </>
  );
}
