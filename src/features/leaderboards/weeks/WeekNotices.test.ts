import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { WeekNotices } from './WeekNotices';

vi.mock('@/shell/notifications/local/isNoticeDue', () => ({ isNoticeDue: () => Date.now() >= midnight }));

/** What the device has been told, in the order of the calls. */
const told: string[] = [];
DependencyContainer.override(DomainStoreTypes.LocalNotification, {
  scheduleLocalNotification: ({ date, identifier }) => void told.push(`${identifier.type} ${date.getHours()}`),
  cancelLocalNotification: ({ type }) => void told.push(`no ${type}`),
});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  told.length = 0;
  vi.useRealTimers();
});

const midnight = new Date(2026, 4, 18).getTime();
const inTheMorning = (date: Date) => new Date(Math.max(date.getTime(), new Date(date).setHours(9)));

it.each([
  ['keeps them while the week is unknown', -40, undefined, []],
  ['sets both', -40, midnight, ['Soon 9', 'Over 9']],
  ['keeps the first one, which has come', -2, midnight, ['Over 9']],
  ['still sets the one that waits for the morning', 8, midnight, ['no Soon', 'Over 9']],
  ['leaves alone what has come', 10, midnight, ['no Soon']],
  ['cancels what is no longer true', -40, 0, ['no Soon', 'no Over']],
  ['keeps what has come true', 8, 0, ['no Soon']],
  ['cancels both where the player wants none', 8, null, ['no Soon', 'no Over']],
] as const)('%s', (_, hour, end, expected) => {
  vi.setSystemTime(midnight + hour * kHourInMillis);
  const notices = [
    { type: 'Soon', before: kDayInMillis },
    { type: 'Over', before: 0 },
  ];
  new WeekNotices(LocalNotificationFeature.QuickPlay, notices, inTheMorning).schedule(end);
  expect(told).toEqual(expected);
});
