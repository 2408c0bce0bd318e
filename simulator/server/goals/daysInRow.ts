import { kHourInMillis } from '@/core/time/TimeConstants';
import { inIsoForm } from '../challenges/records';
import { kMaya } from '../people';
import type { Player } from '../players';
import { memory, now } from '../service';
import { dayAt, startOfDay } from './plannedGoals';

const tuning = { milestone_length: 7, number_of_milestones: 4, keys_rewarded: 50 };

/** The days in a row on which a player has claimed a daily goal. */
interface Row {
  readonly days: number;
  /** When the last one was counted, in milliseconds. */
  readonly countedAt: number;
}
const kNoRow: Row = { days: 0, countedAt: 0 };

/** Maya has kept hers up until yesterday. */
const rows = memory(scenario => {
  const yesterday = startOfDay(dayAt(now())) - 5 * kHourInMillis;
  return new Map<number, Row>(scenario === 'everyday' ? [[kMaya, { days: 6, countedAt: yesterday }]] : []);
});
const rowOf = ({ id }: Pick<Player, 'id'>): Row => rows.now.get(id) ?? kNoRow;

/** As devices are told. A row that was not kept up stands as it was until the next day counts. */
export function daysInRowRecord(player: Pick<Player, 'id'>) {
  const { countedAt, days } = rowOf(player);
  return { current_streak: days, last_streak_timestamp: inIsoForm(countedAt), tuning };
}

/** Only the first claim of a day counts. Answers the points that it brings on top. */
export function countDay(player: Pick<Player, 'id'>): number {
  const { countedAt, days } = rowOf(player);
  const passed = dayAt(now()) - dayAt(countedAt);
  if (passed === 0) return 0;
  const row = { days: passed === 1 ? days + 1 : 1, countedAt: now() };
  rows.now.set(player.id, row);
  return row.days % tuning.milestone_length === 0 ? tuning.keys_rewarded : 0;
}
