import { afterAll, beforeEach, expect, it } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { pass, playInMemory } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';

// First-use popups begin once there is something to greet new players with.
phone.addFeatures('discover');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function play(name: string) {
  const { app, signIn } = await playInMemory();
  signIn(name).catch(() => {});
  await pass(10 * kSecondInMillis);
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const { dataCache } = await import('@simulator/native/gameboard/dataCache');
  const show = (key: PopupContentKey) =>
    app.get(ScreenStoreTypes.PopupEvents).recordShowing(PopupTriggerKey.OnEnterGameboard, key);
  const { PopupEventsLocalConfig } = await import('@/ui/popups/first-use/PopupEventsLocalConfig');
  const due = (keys: readonly PopupContentKey[]) => PopupEventsLocalConfig.getPopupsToShow(keys);
  await pass(10 * kSecondInMillis);
  return { gameboard, dataCache, due, show };
}

it('explains one tool a game', async () => {
  const { gameboard, due, show } = await play('Maya');
  const keys = [PopupContentKey.VisionFtue, PopupContentKey.SwapPlusFtue, PopupContentKey.HeatMapFtue];
  gameboard.open(5001);
  expect(await due(keys)).toEqual(keys);
  show(PopupContentKey.VisionFtue);
  expect(await due(keys)).toEqual([]);
  gameboard.open(5006);
  expect(await due(keys)).toEqual(keys);
  // The opponent's move: no tool helps with it.
  gameboard.open(5008);
  expect(await due(keys)).toEqual([]);
});

it('brings each tool to a newcomer’s board with its tip, and has all on that of others', async () => {
  const { dataCache, show } = await play('Hana');
  const tools = ['finder', 'heatMap', 'hindsight', 'meter', 'swapPlus'];
  expect(dataCache.now.toolsToCome?.toSorted()).toEqual(tools);
  show(PopupContentKey.VisionFtue);
  await pass(kSecondInMillis);
  expect(dataCache.now.toolsToCome?.toSorted()).toEqual(tools.slice(1));
});
