import axios from 'axios';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { pass, playInMemory } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('tells the native board once that it comes or goes, and leaves it alone under dialogs', async () => {
  const { app } = await playInMemory();
  const { default: board } = await import('@simulator/native/RNGameboardBridge');
  const calls: string[] = [];
  for (const name of ['onViewAppear', 'onViewDisappear', 'cancelTouchesAndDisableBackButton'] as const)
    vi.spyOn(board, name).mockImplementation(() => void calls.push(name));
  const news = () => calls.splice(0);

  const listeners = new Map<string, () => void>();
  const navigation = {
    addListener: (event: string, listener: () => void) => (listeners.set(event, listener), () => {}),
  };
  const { BoardPresence } = await import('./BoardPresence');
  const leave = new BoardPresence().begin(navigation as never);
  listeners.get('focus')!();
  expect(news()).toEqual(['onViewAppear']);

  const dialog = app.get(ScreenStoreTypes.Dialog).show(() => null);
  expect(news()).toEqual(['cancelTouchesAndDisableBackButton']);
  void dialog.dismiss();
  listeners.get('blur')!();
  leave();
  expect(news()).toEqual(['onViewDisappear']);

  // The next screen is there before the last one has quite gone.
  const navigationService = app.get(ServiceTypes.Navigation);
  const leaveNext = new BoardPresence().begin(navigation as never);
  await pass(20);
  expect(navigationService.isGameboardScreenMounted).toBe(true);
  leaveNext();
  await pass(20);
  expect(navigationService.isGameboardScreenMounted).toBe(false);
});

it('asks for files of a board under development, but never on players’ devices', async () => {
  const { app } = await playInMemory();
  const { default: bridge } = await import('@simulator/native/RNGameboardAssetServerBridge');
  const { NativeModules } = await import('react-native');
  const answer = vi.spyOn(bridge, 'completeLoadFile').mockReturnValue();
  const get = vi
    .spyOn(axios, 'get')
    .mockResolvedValueOnce({ data: 'file' })
    .mockRejectedValue(new Error('Nobody is there'));
  const load = async (buildType: string) => {
    Object.assign(NativeModules.RNBuildConfig!, { buildType });
    app.get(ServiceTypes.EventEmitter).emit('LoadFileSync', { filename: 'a&b.json' });
    await pass(0);
    return answer.mock.lastCall;
  };
  expect([await load('dev'), await load('ent'), await load('release')]).toEqual([['file'], [''], ['']]);
  expect(get.mock.calls.map(([url]) => url)).toEqual(Array(2).fill('http://localhost:8120/file?path=a%26b.json'));
});
