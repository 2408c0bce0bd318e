import type { TileBoost } from './boost';

/** One move as it travels. Words lie between `from` and `to`, columns and rows counted from 0. */
export type Move = {
  /** 0 until the server has stored it. */
  readonly id: number;
  readonly game_id: number;
  readonly user_id: number;
  readonly move_index: number;
  readonly from_x: number;
  readonly from_y: number;
  readonly to_x: number;
  readonly to_y: number;
  /** The laid word with its blanks in lower case, or the letters that were swapped. */
  readonly text?: string;
  /** All that the move spelled, the laid word first. */
  readonly words?: readonly string[];
  readonly points: number;
  readonly created_at: string;
  /** What goes with the word. */
  readonly data?: MoveData | undefined;
};

export type MoveData = {
  readonly sticker_identifier?: string;
  /** Which tiles were laid, by their ids, where others with the same letters stood on the rack. */
  readonly tile_ids?: readonly number[];
  /** A piece was used for the word. */
  readonly tile_boost?: TileBoost;
};

export type MoveKind = 'play' | 'pass' | 'swap' | 'resign' | 'timeout' | 'decline' | 'draw' | 'over';

/** In `from_x` in place of a column. */
const MoveCode = { Draw: 96, Decline: 97, Resign: 99, GameOver: 100, Swap: 101 } as const;

const kinds: Readonly<Record<number, MoveKind>> = {
  94: 'draw',
  95: 'draw',
  [MoveCode.Draw]: 'draw',
  [MoveCode.Decline]: 'decline',
  [MoveCode.GameOver]: 'over',
  [MoveCode.Swap]: 'swap',
};

/** What a move does. */
export type Codes = Pick<Move, 'from_x' | 'from_y' | 'to_x' | 'to_y' | 'text'>;

export function kindOf({ from_x, from_y, to_x, to_y, text }: Codes): MoveKind {
  if (from_x === MoveCode.Resign) return [from_y, to_x, to_y].every(code => code === 99) ? 'timeout' : 'resign';
  return kinds[from_x] ?? (text && text !== 'auto_pass' ? 'play' : 'pass');
}

/** The last word of a game. */
export const lastPlayed = (moves: readonly (Move | null | undefined)[] = []): Move | undefined =>
  moves.findLast(move => move && kindOf(move) === 'play') ?? undefined;

/** These only say that a game has come to its end, and how. */
export const isClosing = (codes: Codes): boolean => ['over', 'draw'].includes(kindOf(codes));

const code = (from_x: number, to_x = 0, text?: string): Codes => ({ from_x, from_y: 0, to_x, to_y: 0, text });

/** Moves that lay no tile. */
export const codesOf = {
  pass: () => code(0),
  swap: (tiles: readonly string[]) => code(MoveCode.Swap, 0, tiles.join('')),
  resign: () => code(MoveCode.Resign),
  timeout: (): Codes => ({ from_x: 99, from_y: 99, to_x: 99, to_y: 99 }),
  decline: () => code(MoveCode.Decline),
  /** Closes a game that has come to its end. */
  over: (winner: number | undefined) => (winner ? code(MoveCode.GameOver, winner) : code(MoveCode.Draw)),
} as const;
