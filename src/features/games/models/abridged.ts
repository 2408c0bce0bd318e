import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { recordsOf } from '@/core/utils/isObject';
import type { GameRecord, Tally } from './GameFields';
import { getMoveType } from './getMoveType';
import type { MoveRecord } from './MoveModel';
import { endingMoveTypes } from './moveTypes';

/**
 * The record of a game that ended long ago, with its last move and what all of them add up to. At a player's first
 * sign-in thousands of them arrive.
 */
export function abridged(record: GameRecord): GameRecord {
  const { moves } = record;
  const last = Array.isArray(moves) ? (moves as readonly MoveRecord[]).at(-1) : undefined;
  if (!moves || !last || !isLongOver(last) || last.move_index !== moves.length - 1) return record;
  return { ...record, moves: [last], tally: tallyOf(moves) };
}

const isLongOver = (last: MoveRecord): boolean =>
  endingMoveTypes.has(getMoveType(last)) && TimeUtils.serverTime - Date.parse(last.created_at ?? '') > kDayInMillis;

function tallyOf(moves: readonly MoveRecord[]): Readonly<Record<number, Tally>> {
  const tally: Record<number, Tally> = {};
  for (const { points = 0, user_id = 0 } of recordsOf(moves)) {
    const [sum, count] = tally[user_id] ?? [0, 0];
    tally[user_id] = [sum + points, count + 1];
  }
  return tally;
}
