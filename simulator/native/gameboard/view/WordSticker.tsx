import { lastPlayed } from '../../../rules/Move';
import { placed } from '../../../rules/spell';
import type { Board } from '../Board';
import { offsetOf, type Measures } from '../measures';
import { stickerPicture } from '../stickers';

const kSize = 34;

/** The word that is being laid, else the last one that was played, and its sticker. */
function wordOf({ draft, spelling, game, position }: Board) {
  if (spelling) return { id: draft.sticker, place: placed(position, spelling.line, draft.laid) };
  const last = lastPlayed(game.moves);
  return { id: last?.data?.sticker_identifier, place: last };
}

/** Lies before its word, where no other tile can be; behind one that begins at the edge. */
export function WordSticker({ board, measures }: { board: Board; measures: Measures }) {
  const { id, place } = wordOf(board);
  const picture = id && stickerPicture(id);
  if (!picture || !place) return null;
  const { from_x, from_y, to_x, to_y } = place;
  const beside = (from: number, to: number) => (from > 0 ? from - 1 : to + 1);
  const [column, row] = from_y === to_y ? [beside(from_x, to_x), from_y] : [from_x, beside(from_y, to_y)];
  const offset = (index: number, length: number) =>
    Math.min(Math.max(offsetOf(measures, index) + (measures.square - kSize) / 2, 1), length - kSize - 1);
  const style = { left: offset(column, measures.width), top: offset(row, measures.height) };
  return (
    <img key={`${id} ${column} ${row}`} className="sticker" src={picture} alt="" draggable={false} style={style} />
  );
}
