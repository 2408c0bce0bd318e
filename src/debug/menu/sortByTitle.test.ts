import { expect, it } from 'vitest';
import { sortByTitle } from './sortByTitle';

it.each([
  ['the highest priority first, then titles', [['a', 1], ['b'], ['c', 3], ['Z'], ['d', 0]], 'c a d Z b'],
  [
    'equal priorities by title',
    [
      ['b', 2],
      ['a', 2],
      ['c', NaN],
    ],
    'a b c',
  ],
  ['untitled entries where they were put', [['b'], [undefined], ['a']], 'b - a'],
] as const)('puts %s', (_rule, entries, order) => {
  const cells = entries.map(([title, priority]) => ({ title, priority }));
  expect(sortByTitle(cells)).toBe(cells);
  expect(cells.map(({ title = '-' }) => title).join(' ')).toBe(order);
});
