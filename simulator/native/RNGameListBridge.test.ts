// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DeviceChannel } from '../device/DeviceChannel';
import { deviceId } from '../device/deviceStorage';
import { savedSession } from '../device/savedSession';
import { nativeGames } from './nativeGames';
import * as appBridge from './RNAppBridge';

it('asks for the games when a push tells of one that is new here', async () => {
  const raise = vi.spyOn(appBridge, 'raise');
  await import('./RNGameListBridge');
  nativeGames.merge([{ id: 7, moves: [] }]);
  raise.mockClear();
  const panel = new DeviceChannel(deviceId);
  for (const gameId of [7, 8]) panel.post({ to: 'app', do: 'hearOfGame', gameId });
  await vi.waitFor(() => expect(raise).toHaveBeenCalled());
  expect(raise.mock.calls).toEqual([[HybridAppEvents.GamesFetchRequested, 'notif']]);
});

it('keeps practice games for their player over a sign-out, and shows them to nobody else', () => {
  const gamesOf = (userId: number) => {
    savedSession.end(true);
    savedSession.begin({ ...savedSession.now, userId });
    return nativeGames.all.map(({ id }) => id);
  };
  gamesOf(1);
  nativeGames.merge([{ id: 7 }, { id: -1 }]);
  expect(gamesOf(2)).toEqual([]);
  expect(gamesOf(1)).toEqual([-1]);
});
