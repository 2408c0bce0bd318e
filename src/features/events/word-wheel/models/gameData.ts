import { isObject } from '@/core/utils/isObject';

/** What an event's page and the server write of the puzzles. The page, the app and the server each change it, and none may undo the others' changes. */

/** How far the player is with a puzzle. */
export const CasualGameStatus = { New: 'new', InProgress: 'inProgress', Complete: 'complete' } as const;
export type CasualGameStatus = (typeof CasualGameStatus)[keyof typeof CasualGameStatus];

export interface Puzzle {
  readonly id: number;
  /** From 1. An event may begin with a puzzle 0, which introduces it. */
  readonly number: number;
  readonly status: CasualGameStatus;
  /** A date, in ISO or in HTTP form. Puzzles of one phase open together. */
  readonly lockUntil: string;
  /** It was opened before its time, or belongs to a set that was bought. */
  readonly paidToUnlock: boolean;
  /** The word with all letters of the wheel. */
  readonly anchorWord?: string;
  /** Words that the player has found. */
  readonly found?: readonly string[];
}

export interface GameData {
  readonly puzzles: readonly Puzzle[];
  /** Whatever else the page keeps. */
  readonly [member: string]: unknown;
}

export const isGameData = (value: unknown): value is GameData =>
  Array.isArray(Object(value).puzzles) &&
  (value as GameData).puzzles.every(puzzle => isObject(puzzle) && puzzle.id !== undefined);

const order = [CasualGameStatus.New, CasualGameStatus.InProgress, CasualGameStatus.Complete] as const;

/** A time that cannot be read never comes. */
export const opensAt = ({ lockUntil }: Pick<Puzzle, 'lockUntil'>): number => Date.parse(lockUntil) || Infinity;

function mergePuzzles(held: Puzzle, told: Puzzle): Puzzle {
  const isFurther = order.indexOf(told.status) >= order.indexOf(held.status);
  const found = [...new Set([...(held.found ?? []), ...(told.found ?? [])])];
  return {
    ...(isFurther ? { ...held, ...told } : { ...told, ...held }),
    lockUntil: opensAt(told) <= opensAt(held) ? told.lockUntil : held.lockUntil,
    paidToUnlock: held.paidToUnlock || told.paidToUnlock,
    ...(found.length > 0 && { found }),
  };
}

/** What was solved, opened or found on either side. */
export function mergeGameData(held: GameData, told: GameData): GameData {
  const puzzles = new Map(held.puzzles.map(puzzle => [puzzle.id, puzzle]));
  for (const puzzle of told.puzzles) {
    const known = puzzles.get(puzzle.id);
    puzzles.set(puzzle.id, known ? mergePuzzles(known, puzzle) : puzzle);
  }
  return { ...held, ...told, puzzles: [...puzzles.values()].sort((one, other) => one.number - other.number) };
}

/**
 * The phase at `index` opens with the one before it. Later ones keep their distance. Nothing changes where it is open
 * already, or the first.
 */
export function withPhaseOpened(gameData: GameData, index: number, now: number): GameData {
  const { puzzles } = gameData;
  const [next, previous] = [puzzles[index], puzzles[index - 1]];
  if (!next || !previous || opensAt(next) <= now) return gameData;
  const shift = opensAt(next) - opensAt(previous);
  const move = (puzzle: Puzzle, place: number): Puzzle => {
    if (place < index || opensAt(puzzle) <= now) return puzzle;
    const time = opensAt(puzzle) - shift;
    return {
      ...puzzle,
      lockUntil: new Date(time).toUTCString(),
      paidToUnlock: puzzle.paidToUnlock || time <= now,
    };
  };
  return { ...gameData, puzzles: puzzles.map(move) };
}
