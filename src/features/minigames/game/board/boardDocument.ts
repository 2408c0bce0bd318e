import { isObject } from '@/core/utils/isObject';
import type { SentMove } from '../../services/MinigameEventsService';

export type MinigameMove = SentMove;

export interface MinigameState {
  /** Hearts lost or turns used. */
  readonly damage: number;
  readonly words_found: number;
  /** Won or given up. */
  readonly completed: boolean;
}

interface MinigameBoardConfig {
  readonly id?: string | number;
  readonly board_width: number;
  readonly board_height: number;
  /** How many words or pairs win the board. */
  readonly number_of_words?: number;
  readonly fuse_length?: number;
  readonly turns_config?: {
    readonly target_turn_count?: number;
    readonly extra_turns_cost?: number;
    readonly extra_turns_count?: number;
  };
  readonly extra_turns_enabled?: boolean;
  /** By a pair's letter in lower case, the tile style that stands for it. */
  readonly pair_tile_urls?: Readonly<Record<string, string>>;
  readonly board_bg_url?: string;
}

/** What a board takes of the server's document. */
export interface BoardFields {
  readonly id: string;
  readonly version: string;
  readonly config: MinigameBoardConfig;
  /** The tiles that hold the letters of each word or pair, in their order. */
  readonly words: Readonly<Record<string, readonly number[]>>;
  readonly sparks: readonly number[];
  readonly moves: readonly MinigameMove[];
  readonly state: MinigameState;
  /** In seconds. */
  readonly play_expiration: number;
  readonly metadata: { readonly stage?: string | number };
}

const noState: MinigameState = { damage: 0, words_found: 0, completed: false };
export const emptyBoard: BoardFields = {
  id: '',
  version: '',
  config: { board_width: 0, board_height: 0 },
  words: {},
  sparks: [],
  moves: [],
  state: noState,
  play_expiration: 0,
  metadata: {},
};

/** A larger board would not fit a screen, nor a document that is none. */
const kLongestSide = 20;

const side = (value: unknown): number =>
  Number.isInteger(value) && Number(value) > 0 && Number(value) <= kLongestSide ? Number(value) : 0;
const textOr = (value: unknown, fallback: string): string => (typeof value === 'string' ? value : fallback);
const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

export const readState = (value: unknown, fallback = noState): MinigameState => {
  if (!isObject(value)) return fallback;
  const { completed, damage, words_found } = value;
  return { damage: Number(damage) || 0, words_found: Number(words_found) || 0, completed: completed === true };
};

/** Reads a document from outside. Members that it lacks stay as they were; nothing lies beside the grid. */
export function readBoard(document: object, before: BoardFields): BoardFields {
  const given = document as { readonly [Name in keyof BoardFields]?: unknown };
  const config = isObject(given.config)
    ? {
        ...(given.config as Partial<MinigameBoardConfig>),
        board_width: side(given.config['board_width']),
        board_height: side(given.config['board_height']),
      }
    : before.config;
  const isOnGrid = (index: unknown): index is number =>
    Number.isInteger(index) && Number(index) >= 0 && Number(index) < config.board_width * config.board_height;
  const words = isObject(given.words)
    ? Object.entries(given.words).flatMap(([word, tiles]) => {
        const indexes = listOf(tiles);
        return indexes.length > 0 && indexes.every(isOnGrid) ? [[word, indexes] as const] : [];
      })
    : undefined;
  // All of them count, also one that turned over nothing: the next move takes its number from them.
  const moves = listOf(given.moves).map((move, i) => {
    const { p, t } = isObject(move) ? move : {};
    return { i, p: isOnGrid(p) ? p : -1, t: Number(t) || 0 };
  });
  return {
    id: textOr(given.id, before.id),
    version: textOr(given.version, before.version),
    config,
    words: words ? Object.fromEntries(words) : before.words,
    sparks: given.sparks === undefined ? before.sparks : listOf(given.sparks).filter(isOnGrid),
    moves: given.moves === undefined ? before.moves : moves,
    state: readState(given.state, before.state),
    play_expiration: Number(given.play_expiration) || before.play_expiration,
    metadata: isObject(given.metadata) ? (given.metadata as BoardFields['metadata']) : before.metadata,
  };
}

export const isSameMoves = (moves: readonly MinigameMove[], others: readonly MinigameMove[]): boolean =>
  moves.length === others.length && moves.every(({ p }, index) => p === others[index]!.p);
