/** Names days, as the calendar of the words of the day does: "2026-05-31" on the device's own calendar. */
export class WOTDDateUtils {
  static getConfigKey = (date: Date): string =>
    [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join('-');

  static isValidDateKey = (key: string): boolean => WOTDDateUtils.getDateForStringKey(key) !== undefined;

  /** The day's first moment. */
  static getDateForStringKey(key: string): Date | undefined {
    const [year, month, day] = key.split('-').map(Number);
    const date = new Date(year!, month! - 1, day);
    // "2026-02-30" would be a day in March.
    return WOTDDateUtils.getConfigKey(date) === key ? date : undefined;
  }
}

const two = (count: number) => String(count).padStart(2, '0');
