import { expect, it, vi } from 'vitest';
import { planNotices, type NoticeTimes } from './planNotices';

vi.unmock('./planNotices');

/** On the device's clock: `at(1, 20.5)` is half past eight in the evening of the second day. */
const at = (day: number, hour: number) => new Date(2026, 4, 10 + day, 0, hour * 60).getTime();
const told = (time: number) => {
  const date = new Date(time);
  const minutes = String(date.getMinutes()).padStart(2, '0');
  return `${date.getDate() - 10}: ${date.getHours()}:${minutes}`;
};
const plan = (notices: Record<string, NoticeTimes>, given?: number[]) => {
  const times = planNotices(new Map(Object.entries(notices)), given, at(0, 12));
  return Object.fromEntries([...times].map(([name, time]) => [name, told(time)]));
};

it.each<[string, NoticeTimes, string | undefined]>([
  ['comes by day when it is due', { date: at(0, 20.5) }, '0: 20:30'],
  ['comes at nine in the morning at once', { date: at(1, 9) }, '1: 9:00'],
  ['of the late evening waits for the morning', { date: at(0, 21) }, '1: 9:00'],
  ['of the night waits for the morning', { date: at(1, 3), end: at(2, 0) }, '1: 9:00'],
  ['of the last hours before midnight comes before the evening', { date: at(0, 22), end: at(1, 0) }, '0: 20:45'],
  ['whose matter ends in the morning comes the evening before', { date: at(1, 5), end: at(1, 9.5) }, '0: 20:45'],
  ['that the last evening would have needed stays away', { date: at(0, 5), end: at(0, 8) }, undefined],
])('a notice that %s', (_title, notice, expected) => {
  expect(plan({ notice }).notice).toBe(expected);
});

it('lets three come a day, those that end first', () => {
  const notices = {
    reminder: { date: at(1, 10) },
    season: { date: at(1, 18), end: at(3, 0) },
    goal: { date: at(1, 19), end: at(2, 7) },
    event: { date: at(1, 12), end: at(2, 12) },
    // The night before brings it into the same day.
    night: { date: at(0, 23), end: at(5, 0) },
    next: { date: at(2, 10) },
    first: { date: at(4, 5), end: at(4, 7), feature: 'days' },
    second: { date: at(4, 6), end: at(4, 7), feature: 'days' },
  };
  expect(plan(notices)).toEqual({
    goal: '1: 19:00',
    event: '1: 12:00',
    season: '1: 18:00',
    next: '2: 10:00',
    first: '3: 20:45',
  });
  expect(plan(notices, [at(1, 9), at(1, 9)])).toEqual({ goal: '1: 19:00', next: '2: 10:00', first: '3: 20:45' });
});
