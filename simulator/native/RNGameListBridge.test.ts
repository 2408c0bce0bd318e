// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DeviceChannel } from '../device/DeviceChannel';
import { deviceId } from '../device/deviceStorage';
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
