/** What a player shows of their puzzle: on their own screen, and in the club's chat. */
import { isObject } from '@/core/utils/isObject';
import { kGuildsTrophy } from '@/core/catalogue/productIds';
import { type MoveRecord, type PuzzleRewards, readMove } from './puzzleRecords';

export interface PuzzleResult {
  readonly isWin: boolean;
  readonly stars: number;
  readonly maxStars: number;
  readonly rewards: PuzzleRewards;
  readonly moves: readonly MoveRecord[];
  readonly word: string;
  /** Days in a row. */
  readonly streak: number;
  readonly skipStreakAnimation?: boolean | undefined;
}

const kMostLetters = 15;
const kMostRows = 10;
const kMostStars = 5;
const kMostCounted = 1_000_000;

const countUpTo = (most: number, value: unknown): number | undefined =>
  Number.isSafeInteger(value) && (value as number) >= 0 && (value as number) <= most ? (value as number) : undefined;
const isWord = (value: unknown): value is string =>
  typeof value === 'string' && value.length <= kMostLetters && /^[A-Za-z]+$/.test(value);

function readTrophies(value: unknown): PuzzleRewards {
  const trophies = isObject(value) && value[kGuildsTrophy];
  const quantity = isObject(trophies) && countUpTo(kMostCounted, trophies.quantity);
  return quantity ? { [kGuildsTrophy]: { quantity } } : {};
}

/** Any member can write anything into a message. Nothing where it is no result that the app could have shared. */
export function readSharedResult(value: unknown): PuzzleResult | undefined {
  if (!isObject(value) || !isWord(value.word) || !Array.isArray(value.moves)) return undefined;
  const { word } = value;
  const moves = value.moves.slice(0, 4 * kMostRows).map(readMove);
  const isFitting = (move: MoveRecord | undefined): move is MoveRecord =>
    move !== undefined && /^[A-Za-z]*$/.test(move.data) && (move.type !== 'move' || move.data.length === word.length);
  const guesses = moves.filter(move => move?.type === 'move');
  const stars = countUpTo(kMostStars, value.stars);
  const maxStars = countUpTo(kMostStars, value.maxStars);
  const streak = countUpTo(kMostCounted, value.streak ?? 0);
  if (!moves.every(isFitting) || guesses.length > kMostRows || value.moves.length > moves.length) return undefined;
  if (stars === undefined || maxStars === undefined || stars > maxStars || streak === undefined) return undefined;
  return { isWin: value.isWin === true, stars, maxStars, streak, word, moves, rewards: readTrophies(value.rewards) };
}
