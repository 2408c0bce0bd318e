import { observable, runInAction } from 'mobx';
import { durationText, getDaysAndLess } from '../text/durationText';
import { observeClock } from './observeClock';
import { kHoursInDay, kMinuteInMillis, kSecondInMillis } from './TimeConstants';

const clientServerOffset = observable.box(0);
const hasServerTime = observable.box(false);

const kLookInterval = kMinuteInMillis;

const two = (count: number) => String(count).padStart(2, '0');

/** The game server's clock, which times events and offers; the device's own may be wrong. Durations are milliseconds. */
export class TimeUtils {
  /** True until a response has told the server's time. The difference is learned at the launch and on each return to the app. */
  static shouldRevalidateClientServerOffset = true;

  /** Whether the server has told its time since the launch. Observable, as the time itself is. */
  static get hasServerTime(): boolean {
    return hasServerTime.get();
  }

  /** What to add to the device's clock. */
  static get clientServerOffset(): number {
    return clientServerOffset.get();
  }

  static serverDateReceived(date: Date): void {
    const offset = date.getTime() - Date.now();
    if (!Number.isFinite(offset)) return;
    runInAction(() => {
      clientServerOffset.set(offset);
      hasServerTime.set(true);
    });
  }

  static get serverTime(): number {
    return Date.now() + clientServerOffset.get();
  }

  static get serverDate(): Date {
    return new Date(TimeUtils.serverTime);
  }

  /** A time of the server's as the device's clock will show it: for notifications, which the device times itself. */
  static deviceDate(serverTime: number): Date {
    return new Date(serverTime - clientServerOffset.get());
  }

  static get serverDateString(): string {
    return TimeUtils.serverDate.toISOString();
  }

  /** The server's time as a clock: what reads it while rendering, computing or reacting runs again each `resolution`. */
  static serverNow(resolution: number): number {
    observeClock(resolution);
    return TimeUtils.serverTime;
  }

  /**
   * The server's time that remains, down to 0. What reads it runs again at the end, and looks every minute until then, or
   * at another `interval`.
   */
  static timeUntil(end: number, interval = kLookInterval): number {
    const remaining = Math.max(end - TimeUtils.serverTime, 0);
    if (remaining > 0) observeClock(Math.min(remaining, interval));
    return remaining;
  }

  /**
   * Whether less than `duration` has passed since then, by the device's clock. One that was set back leaves moments of the
   * future: they count for nothing.
   */
  static isRecent(moment: number, duration: number): boolean {
    const age = Date.now() - moment;
    return age >= 0 && age < duration;
  }

  /** What is left of a duration that began then, by the device's clock; 0 also where that was set back since. */
  static restOf(moment: number, duration: number): number {
    return TimeUtils.isRecent(moment, duration) ? moment + duration - Date.now() : 0;
  }

  /**
   * Whether what was asked for then cannot know of a change noted at another moment, by the device's clock. A change still
   * to come was noted before that was set back.
   */
  static isOutdated(askedAt: number, changedAt: number): boolean {
    return askedAt < changedAt && changedAt <= Date.now();
  }

  static sleep(milliseconds: number): Promise<void> {
    return new Promise(resolve => setTimeout(resolve, milliseconds));
  }

  static getTimeValues(milliseconds: number): { d: number; h: number; m: number; s: number } {
    const { days: d, hours: h, minutes: m, seconds: s } = getDaysAndLess(milliseconds);
    return { d, h, m, s };
  }

  /** The device's next midnight after a time. */
  static midnightNextDay(timestamp: number): number {
    return new Date(timestamp).setHours(kHoursInDay, 0, 0, 0);
  }

  /** Takes a timestamp in seconds, unless told that it is one in milliseconds. */
  static getServerTimeUntilUnixTimestamp(timestamp: number, isInMilliseconds = false): number {
    return (isInMilliseconds ? timestamp : timestamp * kSecondInMillis) - TimeUtils.serverTime;
  }

  /** Whether a time of the list lies within `range` of the given one. */
  static hasTimestampInList(list: readonly number[], timestamp: number, range: number): boolean {
    return list.some(other => Math.abs(other - timestamp) <= range);
  }

  /** "2 days 5 hours" for a sentence; `isRounded` keeps the largest unit alone. */
  static getLocalizedLongTimeIntervalText(milliseconds: number, isRounded = false): string {
    return durationText(milliseconds, { long: true, units: isRounded ? 1 : 2 });
  }

  /** "2d 5h", where there is little room. */
  static getLocalizedTimeRemainingText(milliseconds: number): string {
    return durationText(milliseconds);
  }

  /** "2:05:00:09" or "05:00:09", for developers. */
  static getCountdownTimeText(milliseconds: number): string {
    const { d, h, m, s } = TimeUtils.getTimeValues(milliseconds);
    return [...(d ? [d] : []), two(h), two(m), two(s)].join(':');
  }
}
