import { autorun, observable } from 'mobx';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { kMinuteInMillis, kSecondInMillis } from '../time/TimeConstants';
import { TimeUtils } from '../time/TimeUtils';
import { ApplicationState } from './ApplicationState';
import { Told } from './Told';

const device = observable({ player: 'Maya', appState: ApplicationState.Active as ApplicationState, isOnline: true });
DependencyContainer.override(ServiceTypes.LocalStorage, {
  samePlayer: () => {
    const asked = device.player;
    return () => asked === device.player;
  },
});
DependencyContainer.override(DomainStoreTypes.AppLifeCycle, device);
DependencyContainer.override(DomainStoreTypes.Connectivity, device);

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(device, { player: 'Maya', appState: ApplicationState.Active });
});
afterEach(() => void vi.useRealTimers());

const pass = (time: number) => vi.advanceTimersByTimeAsync(time);

/** A server that takes its time, and fails as long as it is out of order. */
function start(delay = 100) {
  const server = { club: null as string | null, isBroken: false, asked: 0 };
  const told = new Told({
    ask: async () => {
      server.asked += 1;
      await TimeUtils.sleep(delay);
      if (server.isBroken) throw new Error('Out of order');
      return server.club;
    },
  });
  const shown: unknown[] = [];
  autorun(() => shown.push(told.or('not known yet')));
  return { server, told, shown };
}

it('tells "none" from "not known yet", and asks once for all callers', async () => {
  const { server, shown, told } = start();
  const all = Promise.all([told.find(), told.find(), told.findNow()]);
  await pass(100);
  expect(await all).toEqual([undefined, undefined, true]);
  await told.find();
  expect([shown, server.asked]).toEqual([['not known yet', null], 1]);
});

it('goes on asking after a failure. Who presses or returns to the app waits for no pause', async () => {
  const { server, told } = start();
  server.isBroken = true;
  void told.find();
  await pass(5 * kMinuteInMillis);
  expect([told.isOverdue, told.isKnown]).toEqual([true, false]);
  const { asked } = server;
  const pressed = told.findNow();
  // The screen waits with the player once more.
  expect(told.isOverdue).toBe(false);
  await pass(kSecondInMillis);
  expect([await pressed, told.isOverdue, server.asked]).toEqual([false, true, asked + 1]);
  Object.assign(server, { isBroken: false, club: 'Tide' });
  device.appState = ApplicationState.Background;
  device.appState = ApplicationState.Active;
  await pass(kSecondInMillis);
  expect([told.or(undefined), told.isOverdue, server.asked]).toEqual(['Tide', false, asked + 2]);
});

it('keeps its answer while it asks anew, until there is a newer one', async () => {
  const { server, told, shown } = start();
  void told.find();
  await pass(100);
  Object.assign(server, { isBroken: true, club: 'Tide' });
  const asked = told.refresh();
  await pass(100);
  await asked;
  expect([told.isKnown, told.isOverdue, shown]).toEqual([true, false, ['not known yet', null]]);
  server.isBroken = false;
  await pass(3 * kSecondInMillis);
  expect([shown, server.asked]).toEqual([['not known yet', null, 'Tide'], 3]);
  // A request that is on its way may know nothing of the latest change.
  void told.refresh();
  void told.refresh();
  await pass(kSecondInMillis);
  expect(server.asked).toBe(5);
});

it('lets nobody wait for long, and takes a late answer all the same', async () => {
  const { server, told } = start(25 * kSecondInMillis);
  server.club = 'Tide';
  const pressed = told.findNow();
  await pass(10 * kSecondInMillis);
  expect([await pressed, told.isOverdue]).toEqual([false, true]);
  await pass(15 * kSecondInMillis);
  expect([told.or(undefined), told.isOverdue, server.asked]).toEqual(['Tide', false, 1]);
});

it('is not worth waiting for without a network, nor for the request where a message has told it', async () => {
  const { server, told } = start(5 * kSecondInMillis);
  const pressed = told.findNow();
  device.isOnline = false;
  expect([told.isAwaited, told.isOverdue]).toEqual([false, true]);
  device.isOnline = true;
  expect(told.isAwaited).toBe(true);
  told.take('Tide');
  await pass(1);
  expect([await pressed, told.isAwaited, server.asked]).toEqual([true, false, 1]);
});

it('keeps nothing for the next player, nor an answer that was under way', async () => {
  const { server, told } = start();
  server.club = 'Tide';
  void told.find();
  await pass(50);
  device.player = 'Noor';
  told.forget();
  await pass(kMinuteInMillis);
  expect([told.isKnown, server.asked]).toEqual([false, 1]);
  void told.find();
  await pass(100);
  expect(told.or(undefined)).toBe('Tide');
});
