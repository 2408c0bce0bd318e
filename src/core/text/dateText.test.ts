/*
 * Checks that server patterns are translated for the date library, and that an invalid date gives
 * an empty text instead of an exception.
 */
import { expect, it } from 'vitest';
import { dateText, dateTextBy } from './dateText';
import { LocUtils } from './LocUtils';

const day = new Date(2026, 11, 5, 18, 7);

// An empty pattern formats to nothing and "hologram" makes the library throw; both end at the
// fallback `MMM d`.
it.each([
  ['MMMM D, YYYY', 'December 5, 2026'],
  ['dddd, Do [of] MMMM', 'Saturday, 5th of December'],
  ["EEEE, d 'de' MMMM yyyy", 'Saturday, 5 de December 2026'],
  ['', 'Dec 5'],
  ['hologram', 'Dec 5'],
])('writes a date by the pattern of a server: %s', (pattern, text) => {
  expect(dateTextBy(pattern, day, 'MMM d')).toBe(text);
});

it('writes nothing for a date that is none', () => {
  // A `Date` reaches only 8.64e15 milliseconds either side of 1970.
  const absurd = 1e20;
  for (const date of [absurd, Number.NaN, new Date(absurd), new Date('hologram')]) {
    expect([dateText(date, 'PP'), dateTextBy('MMMM', date, 'PP'), LocUtils.getFormattedDate(date)]).toEqual([
      '',
      '',
      '',
    ]);
  }
});
