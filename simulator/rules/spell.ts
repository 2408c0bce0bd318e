import board from './board.json';
import { boostOf } from './boost';
import { factorsOf, neighbour, stepOf, type Direction, type Layout } from './Layout';
import { valueOf } from './letters';
import { columnOf, rowOf } from './Layout';
import { kRackSize, type LaidTile, type Position } from './replay';

/** Squares in a row, from the first to the last letter. */
type Line = readonly number[];

export type Spelling = {
  /** The word that the tiles were laid for. */
  readonly line: Line;
  readonly words: readonly string[];
  readonly points: number;
  /** It touches what lies already, or covers the start of an empty board. */
  readonly isJoined: boolean;
};

const other = (direction: Direction): Direction => (direction === 'across' ? 'down' : 'across');

type Table = Pick<Position, 'layout' | 'language' | 'squares'> &
  Partial<Pick<Position, 'boost' | 'tileBoost' | 'turn'>>;

/** What the tiles spell that a player has laid; nothing where they are not in one line without a gap. */
export function spell(table: Table, laid: readonly LaidTile[]): Spelling | undefined {
  const { layout } = table;
  const squares = [...table.squares];
  for (const { square, tile } of laid) squares[square] = tile;
  const line = mainLine(layout, squares, laid);
  if (!line || line.length < 2 || !laid.every(({ square }) => line.includes(square))) return undefined;

  const crossing = other(directionOfLine(layout, line));
  const crossings = laid.map(({ square }) => lineThrough(layout, squares, square, crossing)).filter(isWord);
  const lines = [line, ...crossings];
  const isNew = new Set(laid.map(({ square }) => square));
  const sum = lines.reduce((total, each) => total + pointsOf(each, squares, isNew, table), 0);
  return {
    line,
    words: lines.map(each => textOf(each, squares)),
    points: sum + (laid.length === kRackSize ? board.fullRackBonus : 0) + boostOf(table, laid),
    isJoined: crossings.length > 0 || line.length > laid.length || isNew.has(layout.start),
  };
}

/** The words that share a square, the one across first. */
export const wordsThrough = ({ layout, squares }: Pick<Position, 'layout' | 'squares'>, square: number): string[] =>
  (['across', 'down'] as const)
    .map(direction => lineThrough(layout, squares, square, direction))
    .filter(isWord)
    .map(line => textOf(line, squares));

const textOf = (line: Line, squares: readonly string[]) => line.map(square => squares[square]!.toUpperCase()).join('');

const isWord = (line: Line) => line.length > 1;

const directionOfLine = (layout: Layout, [first = 0, second = 0]: Line): Direction =>
  second - first === stepOf(layout, 'across') ? 'across' : 'down';

/** With a single tile the longer word counts as the one it was laid for. */
function mainLine(layout: Layout, squares: readonly string[], laid: readonly LaidTile[]): Line | undefined {
  const [first, second] = laid;
  if (!first) return undefined;
  const across = lineThrough(layout, squares, first.square, 'across');
  const down = lineThrough(layout, squares, first.square, 'down');
  if (!second) return across.length >= down.length ? across : down;
  return rowOf(layout, first.square) === rowOf(layout, second.square) ? across : down;
}

/** All tiles that lie in one row with this square. */
export function lineThrough(layout: Layout, squares: readonly string[], square: number, direction: Direction): Line {
  const next = (from: number, by: 1 | -1) => {
    const found = neighbour(layout, from, direction, by);
    return found !== undefined && squares[found] ? found : undefined;
  };
  let first = square;
  for (let back = next(first, -1); back !== undefined; back = next(first, -1)) first = back;
  const line = [first];
  for (let on = next(first, 1); on !== undefined; on = next(on, 1)) line.push(on);
  return line;
}

function pointsOf(line: Line, squares: readonly string[], isNew: ReadonlySet<number>, { layout, language }: Table) {
  let sum = 0;
  let factor = 1;
  for (const square of line) {
    const bonus = factorsOf(isNew.has(square) ? layout.bonuses[square] : undefined);
    sum += valueOf(squares[square]!, language) * bonus.letter;
    factor *= bonus.word;
  }
  return sum * factor;
}

/** Where a laid word lies and how it is written in a move. */
export function placed(
  { layout, squares }: Pick<Position, 'layout' | 'squares'>,
  line: Line,
  laid: readonly LaidTile[],
) {
  const first = line[0]!;
  const last = line.at(-1)!;
  const tileAt = (square: number) => laid.find(each => each.square === square)?.tile ?? squares[square]!;
  return {
    from_x: columnOf(layout, first),
    from_y: rowOf(layout, first),
    to_x: columnOf(layout, last),
    to_y: rowOf(layout, last),
    text: line.map(tileAt).join(''),
  };
}

/** The move that lays these tiles; nothing where they spell no line. */
export function playOf(position: Table, laid: readonly LaidTile[]) {
  const spelling = spell(position, laid);
  if (!spelling) return undefined;
  const { line, words, points } = spelling;
  return { ...placed(position, line, laid), words, points };
}
