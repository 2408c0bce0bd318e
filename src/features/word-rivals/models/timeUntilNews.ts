import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { RivalsGameRecord } from './RivalsGameRecord';

/** For the message to arrive, and between two questions when time was up long ago. In milliseconds. */
const kGrace = 2 * kSecondInMillis;

/** Until the server must have told what became of the running turn or draft, in milliseconds. */
export function timeUntilNews({ game_data }: RivalsGameRecord, usualTurn: number): number {
  const { drafting_timestamp, move_timestamp } = game_data?.word_rivals_timestamp ?? {};
  const end = (game_data?.pending_draft_move ? drafting_timestamp : move_timestamp)?.timestamp;
  const timeLeft = end === undefined ? usualTurn : end * kSecondInMillis - TimeUtils.serverTime;
  return Math.max(timeLeft, kGrace) + kGrace;
}
