import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { listedPlayers } from '@/features/games-list';
import { BoardPlayers } from './BoardPlayers';

const told = vi.fn<(plids: readonly number[]) => void>();
listedPlayers.register(told);
const known = new Set<number>();
const ask = vi.fn<(plids: readonly number[]) => Promise<void>>();
beforeEach(() => {
  vi.useFakeTimers();
  known.clear();
  ask.mockReset().mockResolvedValue();
  DependencyContainer.override(ServiceTypes.LocalStorage, { samePlayer: () => () => true });
  DependencyContainer.override(DomainStoreTypes.User, {
    fetchUsersAndProfilesByPlids: ask,
    getUserByPlid: (plid: number) => (known.has(plid) ? {} : undefined),
  } as never);
});
afterEach(() => void vi.useRealTimers());

const board = new BoardPlayers('leaderboard' as never);

it('asks again for players who are still unknown, until they are there, and for their clubs', async () => {
  ask.mockResolvedValueOnce().mockImplementation(async plids => plids.forEach(plid => known.add(plid)));
  board.fetch([9101, 9102]);
  await vi.advanceTimersByTimeAsync(kHourInMillis);
  expect(ask.mock.calls.map(([plids]) => plids)).toEqual([
    [9101, 9102],
    [9101, 9102],
  ]);
  expect(told.mock.calls).toEqual([[[9101, 9102]]]);
});

it('gives up players who have left the game, and those of a board that is gone', async () => {
  board.fetch([9101]);
  await vi.advanceTimersByTimeAsync(kHourInMillis);
  expect(ask).toHaveBeenCalledTimes(5);
  board.fetch([9102]);
  board.fetch([]);
  await vi.advanceTimersByTimeAsync(kHourInMillis);
  expect(ask).toHaveBeenCalledTimes(6);
});
