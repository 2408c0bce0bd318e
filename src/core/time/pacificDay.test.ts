import { expect, it } from 'vitest';
import { nextPacificDay } from './pacificDay';

it('answers no day for a moment that no calendar has', () => {
  expect([1e20, Number.NaN].map(nextPacificDay)).toEqual([Number.NaN, Number.NaN]);
});

it.each([
  ['just before midnight', '2026-01-10T07:59:00Z', '2026-01-10T08:00:00Z'],
  ['just after midnight', '2026-01-10T08:01:00Z', '2026-01-11T08:00:00Z'],
  ['on the night in which Europe’s clocks change', '2026-03-28T07:30:00Z', '2026-03-29T07:00:00Z'],
  ['on the day in which the clocks there change', '2026-03-08T09:00:00Z', '2026-03-09T07:00:00Z'],
  ['as they change back', '2026-11-01T08:00:00Z', '2026-11-02T08:00:00Z'],
])('a day ends at midnight on the west coast: %s', (_when, moment, end) => {
  expect(new Date(nextPacificDay(Date.parse(moment))).toISOString()).toBe(new Date(end).toISOString());
});
