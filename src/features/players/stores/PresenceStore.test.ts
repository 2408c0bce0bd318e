import { reaction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kMinuteInMillis, kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { pass } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';
import { kLapsedThreshold } from '../models/CurrentUserType';
import { UserGroup } from '../models/UserGroup';

it('knows who is online and who still plays, to the moment', async () => {
  const { presenceStore } = await playAs();
  const ago = (time: number) => {
    presenceStore.prune([]);
    presenceStore.updateLastOnlineTime(7, TimeUtils.serverTime - time);
    return [presenceStore.isOnline(7), presenceStore.isActive(7)];
  };
  const lapse = kLapsedThreshold * kWeekInMillis;
  expect([10 * kMinuteInMillis - 1, 10 * kMinuteInMillis, lapse - 1, lapse].map(ago)).toEqual([
    [true, true],
    [false, true],
    [false, true],
    [false, false],
  ]);
  expect([presenceStore.isOnline(8), presenceStore.isActive(8), presenceStore.isOnline(101)]).toEqual([
    false,
    false,
    true,
  ]);
});

it('takes over the stamps of the servers, which only move forward', async () => {
  const { presenceStore, userStore, app } = await playAs();
  const users = userStore.getOrAddUsers([901, 902, 903, 904], UserGroup.Miscellaneous);
  const events = app.get(ServiceTypes.EventEmitter);
  events.emitWithType(PyxoEvent.PostHubixUsersPresence, {
    901: 2000,
    902: '2000',
    903: 'soon',
    904: null,
  });
  events.emitWithType(PyxoEvent.GetHubixGames, { presence_time_stamps: { 901: 1999, 902: 2001 } });
  events.emitWithType(PyxoEvent.GetHubixGames, {});
  events.emitWithType(PyxoEvent.PostHubixUsersPresence, '<html>');
  await pass(0);
  const times = users.map(({ id }) => presenceStore.getLastOnlineTime(id));
  expect(times).toEqual([2000 * kSecondInMillis, 2001 * kSecondInMillis, null, null]);
});

it('tells observers only when the answer changes', async () => {
  const { presenceStore } = await playAs();
  presenceStore.updateLastOnlineTime(104, TimeUtils.serverTime);
  const draw = vi.fn();
  reaction(() => ({ isOnline: presenceStore.isOnline(104) }), draw);
  await pass(9 * kMinuteInMillis);
  expect(draw).not.toHaveBeenCalled();
  await pass(2 * kMinuteInMillis);
  expect(draw.mock.calls.map(([{ isOnline }]) => isOnline as boolean)).toEqual([false]);
});
