import { afterAll, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { pass, skip, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

const kEmil = 136;
const kGet = 'GET hubix/memory';
const kPost = 'POST hubix/memory';

async function play(name = 'Maya') {
  const stores = await playAs(name);
  const memories = stores.app.get(DomainStoreTypes.Memories);
  return {
    ...stores,
    memories,
    gameStore: stores.app.get(DomainStoreTypes.Game),
    settings: stores.app.get(DomainStoreTypes.Settings),
    /** The memory on home: its figure. */
    shown: () => (memories.shouldShowMemories() ? memories.currentMemories.rivalry_stat : undefined),
    async comeBack() {
      await skip(2 * kMinuteInMillis);
      stores.app.get(ServiceTypes.EventEmitter).emit(AppLifeCycleEvent.WarmLaunch);
      await pass(5 * kSecondInMillis);
    },
  };
}

it('are over once answered, also where the answer comes late or the server offers them again', async () => {
  const { comeBack, memories, shown } = await play();
  expect([shown(), memories.currentMemories.user_id]).toEqual([148, kEmil]);

  disturb(kPost, 503);
  void memories.consumeMemories();
  await pass(kSecondInMillis);
  expect(shown()).toBeUndefined();
  await pass(5 * kMinuteInMillis);
  // The server has never heard of it.
  expect(shown()).toBe(148);
  mend();

  controls['PUT faults']!({ body: { route: kPost, delay: 20_000 } });
  const old = memories.currentMemories;
  void memories.consumeMemories(old);
  await pass(kSecondInMillis);
  turn('Memories', 'Maya’s memory', 'Longest streak');
  old.expiry_timestamp = 0;
  await comeBack();
  expect(shown()).toBe(9);
  await pass(kMinuteInMillis);
  expect([shown(), memories.currentMemories === old]).toEqual([9, false]);
});

it('end with a game against the friend, whoever began it, and with the setting', async () => {
  const { comeBack, gameStore, memories, settings, shown } = await play();
  expect(shown()).toBe(148);
  void gameStore.createStandardGame(kEmil, GameCreateType.UsernameSearch);
  await pass(10 * kSecondInMillis);
  expect([shown(), memories.currentMemories.id, countOf(kPost)]).toEqual([undefined, '', 1]);

  turn('Memories', 'Maya’s memory', 'Games won');
  await comeBack();
  expect(shown()).toBe(61);
  settings.setOptedIntoMemories(false);
  expect(shown()).toBeUndefined();
  const asked = countOf(kGet);
  await comeBack();
  settings.setOptedIntoMemories(true);
  expect([shown(), countOf(kGet)]).toEqual([undefined, asked]);
  await comeBack();
  expect(shown()).toBe(61);
});

it('are about friends who were last here strictly between the two bounds', async () => {
  const { memories, presenceStore } = await play();
  const isLapsedAfter = (milliseconds: number) => {
    vi.spyOn(presenceStore, 'getLastOnlineTime').mockReturnValue(Date.now() - milliseconds);
    return memories.isUserLapsed(kEmil);
  };
  const [near, far] = [28 * kDayInMillis, 365 * kDayInMillis];
  expect([near, near + 1, far - 1, far].map(isLapsedAfter)).toEqual([false, true, true, false]);
});
