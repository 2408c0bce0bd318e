import { kSecondInMillis } from './TimeConstants';
import { TimeUtils } from './TimeUtils';

const kNoon = 12;
const kEvening = 17;

const serverHour = () => TimeUtils.serverDate.getHours();

/** Questions to the calendar: days and hours are the device's, counted on the server's clock. */
export class DateUtils {
  static isToday = (date: Date | null | undefined): boolean => DateUtils.sameCalendarDay(TimeUtils.serverDate, date);

  static sameCalendarDay(a: Date | null | undefined, b: Date | null | undefined): boolean {
    if (!a || !b) return false;
    return a.getDate() === b.getDate() && a.getMonth() === b.getMonth() && a.getFullYear() === b.getFullYear();
  }

  static getCalendarDay = (): number => TimeUtils.serverDate.getDate();

  static getDaysInMonth(): number {
    const { serverDate } = TimeUtils;
    return new Date(serverDate.getFullYear(), serverDate.getMonth() + 1, 0).getDate();
  }

  static isMorning = (): boolean => serverHour() < kNoon;
  static isAfternoon = (): boolean => serverHour() >= kNoon && serverHour() < kEvening;
  static isEvening = (): boolean => serverHour() >= kEvening;

  /** A moment in ISO form, as servers write it; nothing for one that no calendar has. */
  static isoText(milliseconds: number): string {
    const date = new Date(milliseconds);
    return Number.isNaN(date.getTime()) ? '' : date.toISOString();
  }

  static secondsFromEpoch = (date: Date): number => Math.round(DateUtils.secondsFromEpochAsFloat(date));
  static secondsFromEpochAsFloat = (date: Date): number => date.getTime() / kSecondInMillis;

  /** Milliseconds since a time of the device's clock. */
  static timeIntervalSinceDate = (milliseconds: number): number => Date.now() - milliseconds;

  /** The seconds from `b` to `a`, both in milliseconds. */
  static timeInterval = (a: number, b: number): number => (a - b) / kSecondInMillis;

  static deviceTimeMidnight = (): number => new Date().setHours(0, 0, 0, 0);
}
