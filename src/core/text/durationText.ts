import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis, kWeekInMillis } from '../time/TimeConstants';
import { loc } from './loc';
import { sprintf } from './sprintf';

const lengths = {
  weeks: kWeekInMillis,
  days: kDayInMillis,
  hours: kHourInMillis,
  minutes: kMinuteInMillis,
  seconds: kSecondInMillis,
};
type Unit = keyof typeof lengths;
const { weeks: _, ...shorterThanWeeks } = lengths;

function split<Parts extends Unit>(milliseconds: number, units: Record<Parts, number>): Record<Parts, number> {
  const parts = { ...units };
  let rest = Math.max(0, milliseconds);
  for (const unit of Object.keys(units) as Parts[]) {
    parts[unit] = Math.floor(rest / units[unit]);
    rest %= units[unit];
  }
  return parts;
}

/** A duration split into whole units. */
export const getTimeComponents = (milliseconds: number): Record<Unit, number> => split(milliseconds, lengths);

/** The same with all its days together. */
export const getDaysAndLess = (milliseconds: number): Record<Exclude<Unit, 'weeks'>, number> =>
  split(milliseconds, shorterThanWeeks);

/**
 * A duration in its largest unit and the next, without those that are 0: "2d 5h", or "2 days 5 hours" when `long`.
 * Two hours and a second are "2h". A second begun counts as whole, so that a countdown shows 1 until it ends. Nothing
 * is left of 0 and less.
 */
export function durationText(milliseconds: number, { units = 2, long = false } = {}): string {
  const wholeSeconds = Math.ceil(milliseconds / kSecondInMillis) * kSecondInMillis;
  const parts = Object.entries(getDaysAndLess(wholeSeconds));
  const largest = parts.findIndex(([, count]) => count > 0);
  return parts
    .slice(largest, largest + units)
    .filter(([, count]) => count > 0)
    .map(([unit, count]) => sprintf(loc(`duration_${long ? 'long' : 'short'}_${unit}`, { count }), count))
    .join(' ');
}
