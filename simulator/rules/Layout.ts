import board from './board.json';

const bonuses = {
  DL: { letter: 2, word: 1 },
  TL: { letter: 3, word: 1 },
  DW: { letter: 1, word: 2 },
  TW: { letter: 1, word: 3 },
} as const;
export type Bonus = keyof typeof bonuses;

export const factorsOf = (bonus: Bonus | undefined) => (bonus ? bonuses[bonus] : { letter: 1, word: 1 });

/** The empty board. Squares are numbered row by row. */
export type Layout = {
  readonly width: number;
  readonly height: number;
  readonly start: number;
  readonly bonuses: readonly (Bonus | undefined)[];
  /** Squares on which no tile can lie. */
  readonly blocked: ReadonlySet<number>;
};

const kStart = '**';
const kBlocked = '##';

const isBonus = (square: string): square is Bonus => square in bonuses;

/** Reads rows such as `-- DL ## **`: plain, double letter, blocked, start. */
export function layoutOf(rows: readonly string[]): Layout {
  const squares = rows.map(row => row.split(' '));
  const all = squares.flat();
  return {
    width: squares[0]?.length ?? 0,
    height: squares.length,
    start: all.indexOf(kStart),
    bonuses: all.map(square => (isBonus(square) ? square : undefined)),
    blocked: new Set(all.flatMap((square, index) => (square === kBlocked ? index : []))),
  };
}

export const classicLayout: Layout = layoutOf(board.squares);

/** The squares of a board that a game brings along, by their keys. */
const squareKeys: Readonly<Record<number, string>> = {
  0: '--',
  1: kStart,
  3: 'DW',
  4: 'DL',
  7: 'TL',
  8: 'TW',
  11: kBlocked,
};
const own = new WeakMap<object, Layout>();

/** The game's own board if it has one on which it can be played, else the usual one. */
export function layoutFor(rows: readonly (readonly number[])[] | undefined): Layout {
  if (!rows) return classicLayout;
  const known = own.get(rows);
  if (known) return known;
  const isBoard = rows.every(row => row.length === rows[0]!.length) && rows.flat().includes(1);
  const layout = isBoard ? layoutOf(rows.map(row => row.map(key => squareKeys[key] ?? '--').join(' '))) : classicLayout;
  own.set(rows, layout);
  return layout;
}

/** The steps from square to square: along a row, or down a column. */
export type Direction = 'across' | 'down';
export const stepOf = ({ width }: Layout, direction: Direction): number => (direction === 'across' ? 1 : width);

/** The next square on a line, forwards or back; nothing at the edge and before a blocked square. */
export function neighbour(layout: Layout, square: number, direction: Direction, by: 1 | -1): number | undefined {
  const next = square + by * stepOf(layout, direction);
  const isOnBoard = next >= 0 && next < layout.width * layout.height;
  const isOnLine = direction === 'down' || rowOf(layout, next) === rowOf(layout, square);
  return isOnBoard && isOnLine && !layout.blocked.has(next) ? next : undefined;
}

export const rowOf = ({ width }: Layout, square: number): number => Math.floor(square / width);
export const columnOf = ({ width }: Layout, square: number): number => square % width;
export const squareAt = ({ width }: Layout, x: number, y: number): number => y * width + x;
