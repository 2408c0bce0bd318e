// @vitest-environment jsdom
import { observable, runInAction } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { type InGameEventsSection, InGameEventsSectionStatus } from '../models/InGameEventsSection';
import { smartOrder } from '../models/smartOrder';
import { countEventsBadge } from './countEventsBadge';
import type { InGameEventsUIStore } from './InGameEventsUIStore';
import { ShownSections } from './ShownSections';

afterAll(phone.server.close);

const { Completed, Inactive, New, NewUpdate, Seen, UnlockNow, ViewResult } = InGameEventsSectionStatus;

const event = (
  identifier: string,
  status: InGameEventsSectionStatus = Seen,
  timeLeft = kHourInMillis,
  section = identifier,
): InGameEventsSection => ({
  identifier,
  status,
  timeLeft,
  startedAt: 0,
  carouselSectionData: { section },
  markAsSeen: () => {},
});

const idsOf = (sections: readonly InGameEventsSection[]) => sections.map(({ identifier }) => identifier).join('');

it('lists results first, then new events, and what ends first before the rest', () => {
  const events = [
    event('g', Inactive),
    event('f', Completed),
    event('e', Seen),
    event('d', UnlockNow),
    event('c', New, 3 * kHourInMillis),
    event('b', NewUpdate, 2 * kHourInMillis),
    event('a', ViewResult),
    { ...event('x'), shouldBeExcludedOnSmartOrdering: true },
  ];
  expect(idsOf(smartOrder(events, []))).toBe('abcdefg');
});

it('has one order for events that end nearly together, however they came', () => {
  const [a, b, c] = [0, 1.5, 3].map((minutes, i) => event('abc'[i]!, Seen, kHourInMillis + minutes * kMinuteInMillis));
  // The first two are ordered by their kind: `a` is named, and so comes after `b`.
  for (const events of [
    [a, b, c],
    [b, c, a],
    [c, a, b],
    [c, b, a],
  ]) {
    expect(idsOf(smartOrder(events as InGameEventsSection[], ['a']))).toBe('bac');
  }
});

it('lets events come and go while the player looks, and moves nothing else until they have left', () => {
  vi.useFakeTimers();
  const running = observable.box([event('a', New), event('b')], { deep: false });
  const set = (...events: InGameEventsSection[]) => runInAction(() => running.set(events));
  const shown = new ShownSections(() => running.get());
  const stop = shown.follow();
  shown.setVisible(true);
  set(event('b'), event('a'));
  expect(idsOf(shown.sections)).toBe('ab');
  set(event('b'), event('a'), event('c', New));
  expect(idsOf(shown.sections)).toBe('bac');
  set(event('c'), event('b'), event('a'));
  shown.setVisible(false);
  expect(idsOf(shown.sections)).toBe('bac');
  vi.advanceTimersByTime(kSecondInMillis);
  expect(idsOf(shown.sections)).toBe('cba');
  // One takes the place of another.
  shown.setVisible(true);
  set(event('c'), event('b'), event('d'));
  expect(idsOf(shown.sections)).toBe('cbd');
  stop();
  vi.useRealTimers();
});

it.each([
  ['an event is new for less than a week', 0, { sections: [{ ...event('a', New), startedAt: -7 * kDayInMillis }] }],
  ['and a moment before it still is', 1, { sections: [{ ...event('a', New), startedAt: 1 - 7 * kDayInMillis }] }],
  ['what is seen or done does not count', 0, { sections: [event('a', Seen), event('b', Completed)] }],
  ['after one day away nothing reminds players yet', 0, { useNewBadging: false, lastViewedTimeMs: -kDayInMillis }],
  ['after a little more something does', 1, { useNewBadging: false, lastViewedTimeMs: -kDayInMillis - 1 }],
])('counts for the badge: %s', (_title, expected, state) => {
  vi.useFakeTimers({ now: 0 });
  const store = {
    initialized: true,
    useNewBadging: true,
    badgeTTL: 7 * kDayInMillis,
    newUserBadgeCoolDown: kDayInMillis,
    accountStart: -kDayInMillis,
    ...state,
  };
  expect(countEventsBadge(store as InGameEventsUIStore).value).toBe(expected);
  vi.useRealTimers();
});

async function launch(name?: string) {
  const game = await playInMemory();
  if (name) void game.signIn(name);
  await pass(5 * kSecondInMillis);
  const store = game.app.get(ScreenStoreTypes.InGameEvents);
  return { ...game, store, badge: () => store.badgeCount.value };
}

it('counts what is new until the player has been there, also after a restart', async () => {
  await phone.reset();
  const { badge, setForeground, store } = await launch('Maya');
  const count = badge();
  expect(count).toBeGreaterThan(1);
  store.inGameEventsOpened();
  expect(badge()).toBe(count);
  store.inGameEventsClosed();
  expect(badge()).toBe(0);
  turn('Challenges', 'Challenge', '5001 weekly_points_400');
  turn('Challenges', 'End now', null);
  await pass(kMinuteInMillis);
  expect(badge()).toBe(1);
  // Whoever closes the app on the tab has been there, too.
  store.inGameEventsOpened();
  setForeground(false);
  await pass(1);
  killApp();
  const again = await launch();
  expect([again.badge(), again.store.sections.length > count]).toEqual([0, true]);
});

it('has no badge on an account’s first day', async () => {
  await phone.reset();
  const { app, badge } = await launch('Maya');
  const { loggedInUser } = app.get(DomainStoreTypes.User);
  const joined = (age: number) =>
    runInAction(() => (loggedInUser!.created_at = new Date(Date.now() - age).toISOString()));
  joined(kDayInMillis - kMinuteInMillis);
  expect(badge()).toBe(0);
  joined(kDayInMillis + kMinuteInMillis);
  expect(badge()).toBeGreaterThan(0);
});
