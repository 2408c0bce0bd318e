/*
 * Checks how the board models take in server answers and which rows `nearbyRows` picks, with plain
 * data and no container or network.
 */
import { reaction } from 'mobx';
import { expect, it } from 'vitest';
import { LeaderboardModel } from './models/LeaderboardModel';
import { HubixLeaderboardModel } from './models/HubixLeaderboardModel';
import { LeaderboardMetric } from './models/LeaderboardMetric';
import { LeaderboardUserModel } from './models/LeaderboardUserModel';
import { nearbyRows } from './results/nearbyRows';

/**
 * Ids are strings that count from 17, and ranks begin with 0. `id`, `startTime` and
 * `isPlaceholder` are planted: the board must not take them over.
 */
const answer = (scores: readonly number[], end_time = 2_000_000_000) => ({
  status_code: 0,
  data: {
    metadata: { weekly: { period_number: 3, end_time, id: 'forged', startTime: 5 } },
    users: scores.map((score, rank) => ({ id: String(17 + rank), rank, score, isPlaceholder: true })),
    tier: 'gold',
  },
});

// The reaction counts changes of the list itself. It stays at 0 while the first score goes from
// 250 to 260, so the list and its row objects must be reused, not replaced.
it('takes known fields of an answer alone, and keeps the rows whose players are still there', () => {
  const board = new LeaderboardModel();
  expect(board.id).toBeUndefined();
  board.update(answer([250, 90]), 'weekly');
  expect([board.id, board.tier, board.startTime, board.isExpired]).toEqual(['weekly_2000000000', 'gold', 0, false]);
  const [first] = board.users;
  expect([first!.plid, first!.rank, first!.score, first!.isPlaceholder]).toEqual([17, 1, 250, false]);
  let changes = 0;
  const stop = reaction(
    () => board.users,
    () => (changes += 1),
  );
  board.update(answer([260, 90]), 'weekly');
  expect([board.users[0], board.users[0]!.score, changes]).toEqual([first, 260, 0]);
  board.update(answer([260, 90], 1000), 'weekly');
  expect([board.id, board.isExpired, board.timeLeftInMillis]).toEqual(['weekly_1000', true, 0]);
  stop();
});

// Up to three rows with the own one in the middle, shifted at either end: rank 10 of 10 gives 8 to
// 10. A rank that is not on the board gives none.
it.each([
  [10, 1, [1, 2, 3]],
  [10, 5, [4, 5, 6]],
  [10, 10, [8, 9, 10]],
  [2, 2, [1, 2]],
  [10, 99, []],
])('of %d players, %d has around them %j', (count, own, expected) => {
  const users = Array.from({ length: count }, (_, index) => new LeaderboardUserModel(index + 1, index + 1));
  expect(nearbyRows(users, own).map(({ rank }) => rank)).toEqual(expected);
});

// Member 7 is the player, who is not shown, and so drops out. The string '5' becomes a number, and
// a missing score becomes 0.
it('numbers friends whom the server gives no rank, and rounds their scores', () => {
  const board = new HubixLeaderboardModel();
  const rows = [{ member: '5', rank: 0, score: 12.345 }, { member: 6 }, { member: 7, score: 1 }];
  board.update(LeaderboardMetric.AverageWordPoints, rows, 7, false);
  expect(board.users.map(({ hubixId, rank, score }) => [hubixId, rank, score])).toEqual([
    [5, 1, 12.3],
    [6, 2, 0],
  ]);
});
