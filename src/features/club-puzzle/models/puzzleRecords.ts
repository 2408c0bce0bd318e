/** What the server sends of a puzzle, under its own names. */
import { isObject } from '@/core/utils/isObject';
import {
  GuildsDailyPuzzleBonusTile,
  GuildsDailyPuzzleBonusWordTile,
  GuildsDailyPuzzleGameState,
  GuildsDailyPuzzleMoveType,
} from './puzzleNames';

export interface BoardRecord {
  /** In each word. */
  readonly letters: number;
  /** Rows. */
  readonly guesses: number;
  readonly winning_word: string;
  /** Row by row, one for each letter. */
  readonly bonus_letter_tiles: readonly (readonly GuildsDailyPuzzleBonusTile[])[];
  readonly bonus_word_tiles: readonly GuildsDailyPuzzleBonusWordTile[];
  /** The last row that still brings all stars, the last that brings one fewer, and so on. Counted from 0. */
  readonly star_guess_thresholds: readonly number[];
}

export interface MoveRecord {
  /** The guessed word, or the letters that a foresight has ruled out. */
  readonly data: string;
  /** Among all moves, from 0. */
  readonly index: number;
  readonly type: GuildsDailyPuzzleMoveType;
}

/** By product. */
export type PuzzleRewards = Readonly<Record<string, { readonly quantity: number }>>;

export interface GameRecord {
  /** It is missing until the player opens the puzzle. */
  readonly board?: BoardRecord;
  /** In seconds, by the server's clock. */
  readonly ends_at: number;
  readonly moves: readonly MoveRecord[];
  readonly power_ups: {
    readonly foresight: { readonly max_number_of_uses: number; readonly number_of_letters: number };
  };
  /** By the stars that a win brings. */
  readonly rewards_config: Readonly<Record<string, PuzzleRewards>>;
  readonly state: GuildsDailyPuzzleGameState;
  /** Days in a row. */
  readonly streak: number;
}

const numberIn = (value: unknown): number => (Number.isFinite(value) ? (value as number) : 0);
const listIn = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);
const oneOf = <T extends string>(names: Readonly<Record<string, T>>, value: unknown, otherwise: T): T =>
  Object.values(names).find(name => name === value) ?? otherwise;

function readBoard(value: unknown): BoardRecord | undefined {
  if (!isObject(value) || typeof value.winning_word !== 'string' || !value.winning_word) return undefined;
  const letters = value.winning_word.length;
  const letterBonus = (tile: unknown) => oneOf(GuildsDailyPuzzleBonusTile, tile, GuildsDailyPuzzleBonusTile.None);
  const wordBonus = (tile: unknown) => oneOf(GuildsDailyPuzzleBonusWordTile, tile, GuildsDailyPuzzleBonusWordTile.None);
  return {
    letters,
    guesses: Math.max(1, numberIn(value.guesses)),
    winning_word: value.winning_word,
    bonus_letter_tiles: listIn(value.bonus_letter_tiles).map(row => listIn(row).slice(0, letters).map(letterBonus)),
    bonus_word_tiles: listIn(value.bonus_word_tiles).map(wordBonus),
    star_guess_thresholds: listIn(value.star_guess_thresholds).map(numberIn),
  };
}

export function readMove(value: unknown): MoveRecord | undefined {
  if (!isObject(value) || typeof value.data !== 'string' || !Number.isSafeInteger(value.index)) return undefined;
  const { Move } = GuildsDailyPuzzleMoveType;
  return { data: value.data, index: value.index as number, type: oneOf(GuildsDailyPuzzleMoveType, value.type, Move) };
}

function readRewards(value: unknown): PuzzleRewards {
  if (!isObject(value)) return {};
  return Object.fromEntries(
    Object.entries(value).map(([id, goods]) => [id, { quantity: numberIn(isObject(goods) && goods.quantity) }]),
  );
}

/** Nothing where the answer is no puzzle. */
export function readGame(value: unknown): GameRecord | undefined {
  if (!isObject(value) || !numberIn(value.ends_at)) return undefined;
  const board = readBoard(value.board);
  const foresight = isObject(value.power_ups) && isObject(value.power_ups.foresight) ? value.power_ups.foresight : {};
  const rewards = isObject(value.rewards_config) ? value.rewards_config : {};
  return {
    ...(board && { board }),
    ends_at: numberIn(value.ends_at),
    moves: listIn(value.moves).flatMap(move => readMove(move) ?? []),
    power_ups: {
      foresight: {
        max_number_of_uses: numberIn(foresight.max_number_of_uses),
        number_of_letters: numberIn(foresight.number_of_letters),
      },
    },
    rewards_config: Object.fromEntries(Object.entries(rewards).map(([stars, goods]) => [stars, readRewards(goods)])),
    state: oneOf(GuildsDailyPuzzleGameState, value.state, GuildsDailyPuzzleGameState.NotStarted),
    streak: numberIn(value.streak),
  };
}
