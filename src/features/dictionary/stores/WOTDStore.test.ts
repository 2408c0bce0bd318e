import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';
import { WOTDDateUtils } from '../models/WOTDDateUtils';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const keyIn = (days: number) => WOTDDateUtils.getConfigKey(new Date(Date.now() + days * kDayInMillis));

/** Words for the days from today on, with the hour and minute of their reminders. */
type Day = readonly [word: string, hour?: unknown, min?: unknown];

async function play(days: readonly (Day | undefined)[]) {
  const entries = days.map((day, index) => [keyIn(index), day && { word: day[0], hour: day[1], min: day[2] }]);
  turn('Configuration', 'Key', {
    name: 'WordOfTheDay',
    fields: { Value: Object.fromEntries(entries.filter(([, day]) => day)) },
  });
  const game = await playGame();
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const reminders = () =>
    deviceNotifications.now.scheduled.map(({ date, message }) => {
      const at = new Date(date);
      return [WOTDDateUtils.getConfigKey(at), at.getHours(), at.getMinutes(), /[A-Z]{3,}/.exec(message)?.[0]];
    });
  return {
    ...game,
    reminders,
    store: game.app.get(DomainStoreTypes.WOTD),
    settings: game.app.get(DomainStoreTypes.Settings),
  };
}

it('reminds players of the days to come, at the time of each word or else at ten', async () => {
  const { reminders } = await play([undefined, ['rose', '9', '30'], undefined, ['HONEY', 24, 'x'], ['PEARL', 0, 0]]);
  expect(reminders()).toEqual([
    [keyIn(1), 9, 30, 'ROSE'],
    [keyIn(3), 10, 0, 'HONEY'],
    [keyIn(4), 0, 0, 'PEARL'],
  ]);
});

it('reminds of words that the server sends only after the launch has planned', async () => {
  await play([['ROSE']]);
  killApp();
  vi.setSystemTime(Date.now() + 40 * kDayInMillis);
  expect((await play([['OLIVE'], ['HONEY']])).reminders()).toEqual([[keyIn(1), 10, 0, 'HONEY']]);
});

it('takes all reminders back when the player opts out, and gives them again', async () => {
  const { reminders, settings } = await play([undefined, ['ROSE'], ['HONEY']]);
  settings.setOptedIntoWordOfTheDayNotifs(false);
  await pass(0);
  expect(reminders()).toEqual([]);
  settings.setOptedIntoWordOfTheDayNotifs(true);
  await pass(0);
  expect(reminders()).toHaveLength(2);
});

it('takes back what an earlier run has scheduled, once the app speaks another language', async () => {
  const words = [undefined, ['ROSE'], ['HONEY']] as const;
  const { reminders } = await play(words);
  const { settings, storage } = (await import('@simulator/device/simulatedDevice')).simulatedDevice;
  // The app hears of it at its next start.
  storage.set('settings', JSON.stringify({ ...settings, language: 'de-DE' }));
  expect(reminders()).toHaveLength(2);
  killApp();
  expect((await play(words)).reminders()).toEqual([]);
});

it('has a new word on a new day while the app stays open', async () => {
  const { store } = await play([['ROSE'], ['HONEY']]);
  expect([store.word, store.includeInFeatureCarousel]).toEqual(['ROSE', true]);
  // One lost answer must not leave the card without a meaning for the day.
  phone.server.world.faults = [{ route: 'GET hubix/dictionary', status: 0, times: 1 }];
  void store.fetchDefinitionIfNeeded();
  await vi.waitFor(() => expect(store.meaning).not.toBe(''), 10_000);
  const skipTo = async (time: number) => {
    vi.setSystemTime(time);
    // By then the app has looked at the clock again.
    await pass(kMinuteInMillis);
  };
  await skipTo(new Date().setHours(24, 1, 0, 0));
  expect([store.word, store.meaning]).toEqual(['HONEY', '']);
  await skipTo(Date.now() + kDayInMillis);
  expect([store.word, store.includeInFeatureCarousel]).toEqual(['', false]);
});

it.each(['2026-02-30', '2026-2-3', 'today', '__proto__', ''])('finds no day in %j', key =>
  expect(WOTDDateUtils.isValidDateKey(key)).toBe(false),
);
