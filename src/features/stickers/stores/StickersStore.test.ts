import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function play(name = 'Maya') {
  const stores = await playGame(name);
  return { ...stores, store: stores.app.get(DomainStoreTypes.Stickers) };
}

const owned = ({ store }: Awaited<ReturnType<typeof play>>) =>
  store.ownedStickers.map(({ stickerId }) => stickerId.replace('sticker_', ''));

it('lists what the player has in the order of the sets, and finds a sticker by its picture', async () => {
  const game = await play();
  const { app, store } = game;
  const ofTravels = ['zoom', 'yum', 'float', 'yoho', 'brr'];
  expect(owned(game)).toEqual(['wow', 'love', 'crown', 'oops', 'nap', 'gg', 'hi', 'splash', ...ofTravels]);
  const found = store.getStickerFromImage(store.getStickerFromId('sticker_gg')!.imageUrl);
  expect(found?.displayName).toBe('Good game');
  expect(store.getStickerFromImage('')).toBeUndefined();
  expect(app.get(ScreenStoreTypes.Stickers).getSetName('sticker_gg')).toBe('Table talk');

  turn('Economy', 'Product', 'sticker_wink');
  turn('Economy', 'Give it', null);
  await pass(1000);
  expect(owned(game)).toContain('wink');
});

it('reports a package that only claims to be a set, once', async () => {
  const { app, store } = await play();
  const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
  const economyStore = app.get(DomainStoreTypes.Economy);
  const type = 'sticker_set' as const;
  economyStore.updatePackage({ package_identifier: 'nameless', client_configs: { type, ordering: ['sticker_gg'] } });
  expect([store.getStickerOrderingForSet('nameless'), store.getStickerOrderingForSet('nameless')]).toEqual([[], []]);
  expect(store.getStickerOrderingForSet('unheard_of')).toEqual([]);
  const reports = error.mock.calls.filter(([tag]) => tag === 'StickersStore getStickerOrderingForSet');
  expect(reports).toHaveLength(1);
});

it('shows once how stickers are sent, then reminds of them ever more rarely, until one is sent', async () => {
  const { store } = await play();
  const move = (sticker_identifier = '') => store.handleMoveCreateEvent({ move: { data: { sticker_identifier } } });
  // Maya has sent some already.
  store.mergeStorageBlobWithLocal({ lastTimeReminderPromptShowed: 0, movesPlayedWithSticker: 0 });
  expect([store.shouldShowFtue, store.shouldShowReminderPrompt]).toEqual([true, false]);
  store.resetMovesUntilNextFtue();
  for (let moves = 0; moves < 4; moves += 1) move();
  expect(store.shouldShowFtue).toBe(false);
  move();
  expect(store.shouldShowFtue).toBe(true);

  move('sticker_gg');
  expect([store.shouldShowFtue, store.shouldShowReminderPrompt]).toEqual([false, true]);
  const pauses: number[] = [];
  for (let reminders = 0; reminders < 5; reminders += 1) {
    await pass(1000);
    store.reminderPromptShowed();
    pauses.push(Math.round(store.timeUntilReminderCooldownFinishes / kDayInMillis));
  }
  expect(pauses).toEqual([1, 2, 4, 7, 7]);
  move('sticker_gg');
  expect(store.reminderPromptCurrentCooldown).toBe(kDayInMillis);
  vi.setSystemTime(Date.now() + kDayInMillis + kHourInMillis);
  await pass(kMinuteInMillis);
  expect(store.shouldShowReminderPrompt).toBe(true);

  const counters = store.buildLocalData();
  await pass(10_000);
  killApp();
  expect((await play()).store.buildLocalData()).toEqual(counters);
});
