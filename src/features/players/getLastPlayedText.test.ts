/*
 * Checks the wording for times gone by, in the short and the long form, against a clock that
 * stands still.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { getLastPlayedText } from './getLastPlayedText';

beforeEach(() => vi.useFakeTimers({ now: 1_800_000_000_000 }));
afterEach(() => vi.useRealTimers());

// The rows mark the borders: under a minute no unit is left, 9 days are one week, exactly 14 days
// are already two, and a time in the future reads as long ago.
it.each([
  [20 * kSecondInMillis, 'A while ago', 'Hasn’t played recently'],
  [kMinuteInMillis, '1 minute ago', 'Last played 1 minute ago'],
  [5 * kHourInMillis + kMinuteInMillis, '5 hours ago', 'Last played 5 hours ago'],
  [3 * kDayInMillis, '3 days ago', 'Last played 3 days ago'],
  [9 * kDayInMillis, 'A week ago', 'Last played a week ago'],
  [14 * kDayInMillis, 'A while ago', 'Hasn’t played recently'],
  [-kDayInMillis, 'A while ago', 'Hasn’t played recently'],
])('after %i ms says “%s”', (passed, short, long) => {
  const time = Date.now() - passed;
  expect([getLastPlayedText(false, true, time), getLastPlayedText(false, false, time)]).toEqual([short, long]);
});

it('says who is here, and of whom nothing is known', () => {
  expect(getLastPlayedText(true, true, null)).toBe('Online now');
  // Null counts as time zero, about 2976 weeks before the fixed clock.
  expect(getLastPlayedText(false, true, null)).toBe('A while ago');
});
