import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';
import { TimeUtils } from '../time/TimeUtils';
import { ServerCopy } from './ServerCopy';

DependencyContainer.override(ServiceTypes.LocalStorage, { samePlayer: () => () => true });
beforeEach(() => void vi.useFakeTimers({ now: 1_000_000 }));
afterEach(() => void vi.useRealTimers());

/** A server with one number, whose answers take a second each way. */
function start() {
  const state = { server: 1, shown: 1, isChanging: false, fails: 0, asked: 0 };
  const take = (value: number, askedAt?: number) => copy.take(() => (state.shown = value), askedAt);
  const fetch = async () => {
    const askedAt = Date.now();
    state.asked += 1;
    await TimeUtils.sleep(1000);
    const { server } = state;
    await TimeUtils.sleep(1000);
    if (state.fails > 0) {
      state.fails -= 1;
      throw new Error('lost');
    }
    take(server, askedAt);
  };
  const copy = new ServerCopy({
    fetch,
    isChanging: () => state.isChanging,
    isWanted: () => true,
    onFailure: () => {},
  });
  return { copy, state, take, fetch };
}
const pass = (time: number) => vi.advanceTimersByTimeAsync(time);

it('leaves out an answer that was asked for before the last change, and asks anew', async () => {
  const { copy, fetch, state } = start();
  void fetch();
  await pass(1500);
  Object.assign(state, { server: 2, shown: 2 });
  copy.noteChange();
  await pass(600);
  expect([state.shown, copy.isBehind]).toEqual([2, true]);
  await pass(3000);
  expect([state.shown, copy.isBehind, state.asked]).toEqual([2, false, 2]);
});

it('asks until it is told, and once for all who want to know', async () => {
  const { copy, state } = start();
  Object.assign(state, { server: 5, fails: 2 });
  copy.refresh();
  copy.refresh();
  await pass(20_000);
  expect([state.shown, state.asked, copy.isBehind]).toEqual([5, 3, false]);
});

it('trusts a message, unless it may have been written before the last change', async () => {
  const { copy, state, take } = start();
  await pass(10_000);
  expect([take(3), state.shown]).toEqual([true, 3]);
  copy.noteChange();
  state.server = 4;
  expect([take(2), state.shown]).toEqual([false, 3]);
  await pass(3000);
  expect(state.shown).toBe(4);
});

it('takes nothing while a change is on its way', async () => {
  const { copy, state, take } = start();
  state.isChanging = true;
  expect([take(9, Date.now()), state.asked]).toEqual([false, 0]);
  Object.assign(state, { isChanging: false, server: 8 });
  copy.refresh();
  await pass(3000);
  expect(state.shown).toBe(8);
});

it('asks again when a message overtakes an answer', async () => {
  const { copy, state, take } = start();
  copy.refresh();
  await pass(1500);
  // The answer was written before.
  state.server = 6;
  take(6);
  await pass(5000);
  expect([state.shown, copy.isBehind]).toEqual([6, false]);
});
