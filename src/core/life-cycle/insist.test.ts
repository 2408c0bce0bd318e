import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';
import { kHourInMillis } from '../time/TimeConstants';
import { insist } from './insist';

let player = 'Maya';
beforeEach(() => {
  vi.useFakeTimers();
  player = 'Maya';
  DependencyContainer.override(ServiceTypes.LocalStorage, {
    samePlayer: () => {
      const asked = player;
      return () => asked === player;
    },
  });
});
afterEach(() => void vi.useRealTimers());

const broken = () => Promise.reject(new Error('The line is down'));

it('tries again until it succeeds', async () => {
  const attempt = vi.fn().mockImplementationOnce(broken).mockImplementationOnce(broken).mockResolvedValue(null);
  const onFailure = vi.fn();
  const done = insist(attempt, { onFailure });
  await vi.advanceTimersByTimeAsync(kHourInMillis);
  await done;
  expect([attempt.mock.calls.length, onFailure.mock.calls.length]).toEqual([3, 2]);
});

it('asks nothing for a player who has left', async () => {
  const attempt = vi.fn(broken);
  const done = insist(attempt);
  await vi.advanceTimersByTimeAsync(100);
  player = 'Noor';
  await vi.advanceTimersByTimeAsync(kHourInMillis);
  await done;
  expect(attempt).toHaveBeenCalledOnce();
});
