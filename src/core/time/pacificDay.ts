import { kDayInMillis } from './TimeConstants';

/** The game's day begins at midnight on the American west coast, wherever the player is. */
const kPacificTimeZone = 'US/Pacific';

let clock: Intl.DateTimeFormat | undefined;

/** How far the clocks there are from the world's, in milliseconds. */
function pacificOffset(time: number): number {
  clock ??= new Intl.DateTimeFormat('en-US', {
    timeZone: kPacificTimeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  const parts = Object.fromEntries(clock.formatToParts(time).map(({ type, value }) => [type, Number(value)]));
  const { year = 0, month = 1, day, hour, minute, second } = parts;
  return Date.UTC(year, month - 1, day, hour, minute, second) - Math.floor(time / 1000) * 1000;
}

/** The first moment of the day after the one that a moment belongs to there. One that no calendar has is in no day. */
export function nextPacificDay(time: number): number {
  if (Number.isNaN(new Date(time).getTime())) return Number.NaN;
  const there = time + pacificOffset(time);
  const midnight = (Math.floor(there / kDayInMillis) + 1) * kDayInMillis;
  // The clocks may change in between.
  const guess = midnight - pacificOffset(time);
  return midnight - pacificOffset(guess);
}
