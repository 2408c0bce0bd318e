import { autorun, computed, runInAction } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DateUtils } from './DateUtils';
import { lookAtClocks } from './observeClock';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from './TimeConstants';
import { TimeUtils } from './TimeUtils';

const noon = new Date(2024, 1, 10, 12, 0, 0);

beforeEach(() => {
  vi.useFakeTimers({ now: noon });
});

afterEach(() => {
  TimeUtils.serverDateReceived(new Date());
  vi.useRealTimers();
});

it('what was noted before the device’s clock was set back holds nothing up', () => {
  const ofLater = noon.getTime() + kHourInMillis;
  const moments = [noon.getTime() - kMinuteInMillis, ofLater];
  expect(moments.map(moment => TimeUtils.isRecent(moment, kHourInMillis))).toEqual([true, false]);
  expect(moments.map(moment => TimeUtils.restOf(moment, kHourInMillis))).toEqual([59 * kMinuteInMillis, 0]);
  const askedBefore = noon.getTime() - kHourInMillis;
  expect(moments.map(moment => TimeUtils.isOutdated(askedBefore, moment))).toEqual([true, false]);
});

describe("the server's clock", () => {
  it('follows the device until a response tells the time, and ignores what is no date', () => {
    expect(TimeUtils.serverTime).toBe(noon.getTime());
    TimeUtils.serverDateReceived(new Date(noon.getTime() + kHourInMillis));
    TimeUtils.serverDateReceived(new Date('nonsense'));
    vi.advanceTimersByTime(500);
    expect(TimeUtils.serverTime).toBe(noon.getTime() + kHourInMillis + 500);
    expect(new Date(TimeUtils.serverDateString)).toEqual(TimeUtils.serverDate);
    expect(TimeUtils.getServerTimeUntilUnixTimestamp(TimeUtils.serverTime + 7, true)).toBe(7);
  });

  it('runs its observers again once per resolution and stops its timers with the last of them', () => {
    const seconds: number[] = [];
    const minutes = computed(() =>
      Math.round((TimeUtils.serverNow(kMinuteInMillis) - noon.getTime()) / kMinuteInMillis),
    );
    const stop = autorun(() => seconds.push(TimeUtils.serverNow(kSecondInMillis) - noon.getTime()));
    const stopOther = autorun(() => {
      minutes.get();
      TimeUtils.serverNow(kSecondInMillis);
    });
    vi.advanceTimersByTime(3 * kSecondInMillis);
    expect(seconds).toEqual([0, 1000, 2000, 3000]);
    expect(vi.getTimerCount()).toBe(2);
    vi.advanceTimersByTime(kMinuteInMillis);
    expect(minutes.get()).toBe(1);
    stop();
    stopOther();
    expect(vi.getTimerCount()).toBe(0);
  });

  it('tells its observers at once when the device has slept', () => {
    const seen = vi.fn(() => TimeUtils.serverNow(kHourInMillis));
    const stop = autorun(seen);
    vi.setSystemTime(noon.getTime() + kMinuteInMillis);
    lookAtClocks();
    expect(seen).toHaveLastReturnedWith(noon.getTime() + kMinuteInMillis);
    stop();
  });

  it('starts no timer for a read that nobody observes', () => {
    expect(TimeUtils.serverNow(kSecondInMillis)).toBe(noon.getTime());
    expect(runInAction(() => TimeUtils.serverNow(kSecondInMillis))).toBe(noon.getTime());
    expect(vi.getTimerCount()).toBe(0);
  });

  it('wakes who waits for a moment every minute and then, and leaves them alone afterwards', () => {
    const run = vi.fn(() => TimeUtils.timeUntil(noon.getTime() + 65 * kSecondInMillis));
    const stop = autorun(run);
    vi.advanceTimersByTime(kMinuteInMillis);
    expect(run).toHaveLastReturnedWith(5 * kSecondInMillis);
    vi.advanceTimersByTime(5 * kSecondInMillis);
    expect(run).toHaveLastReturnedWith(0);
    expect([run.mock.calls.length, vi.getTimerCount()]).toEqual([3, 0]);
    stop();
  });
});

describe('durations', () => {
  it('are split and told', () => {
    const duration = 2 * kDayInMillis + 5 * kHourInMillis + 9 * kSecondInMillis;
    expect(TimeUtils.getTimeValues(duration)).toEqual({ d: 2, h: 5, m: 0, s: 9 });
    expect(TimeUtils.getTimeValues(-1)).toEqual({ d: 0, h: 0, m: 0, s: 0 });
    expect(TimeUtils.getLocalizedLongTimeIntervalText(duration)).toBe('2 days 5 hours');
    expect(TimeUtils.getLocalizedLongTimeIntervalText(duration, true)).toBe('2 days');
    expect(TimeUtils.getLocalizedTimeRemainingText(duration)).toBe('2d 5h');
    expect(TimeUtils.getCountdownTimeText(duration)).toBe('2:05:00:09');
  });
});

describe('the calendar', () => {
  it.each([
    [11, 59, 'morning'],
    [12, 0, 'afternoon'],
    [16, 59, 'afternoon'],
    [17, 0, 'evening'],
  ])('%i:%i is %s', (hour, minute, name) => {
    vi.setSystemTime(new Date(2024, 1, 10, hour, minute));
    const { isMorning, isAfternoon, isEvening } = DateUtils;
    expect([isMorning(), isAfternoon(), isEvening()]).toEqual(
      ['morning', 'afternoon', 'evening'].map(part => part === name),
    );
  });

  it('counts days, months and seconds', () => {
    expect(DateUtils.getDaysInMonth()).toBe(29);
    expect(DateUtils.isToday(new Date(2024, 1, 10, 23, 59))).toBe(true);
    expect(DateUtils.isToday(new Date(2023, 1, 10))).toBe(false);
    expect(DateUtils.sameCalendarDay(noon, undefined)).toBe(false);
    expect(DateUtils.secondsFromEpoch(new Date(1500))).toBe(2);
    expect(DateUtils.secondsFromEpochAsFloat(new Date(1500))).toBe(1.5);
    expect(new Date(TimeUtils.midnightNextDay(noon.getTime()))).toEqual(new Date(2024, 1, 11));
    expect(new Date(DateUtils.deviceTimeMidnight())).toEqual(new Date(2024, 1, 10));
  });
});
