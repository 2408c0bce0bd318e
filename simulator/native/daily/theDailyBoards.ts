/*
 * Ties the one shared DailyBoards to the session and the script: a move goes out as an event.
 */
import { savedSession } from '../../device/savedSession';
import { raise } from '../RNAppBridge';
import { DailyBoards } from './DailyBoards';

/** The day's board on this device. */
export const dailyBoards = new DailyBoards({
  userId: () => savedSession.now.userId ?? undefined,
  tell: (gameId, move) => raise('DailyChallengeMoveMade', { gameId, move }),
});
// Can be handed over bare because clear is an arrow function that keeps its this.
savedSession.whenEnded(dailyBoards.clear);
