import { expect, it } from 'vitest';
import { isRow, type LeagueRow, withZones } from './LeagueRows';

const draw = (count: number, up: number, down: number) =>
  withZones(
    Array.from({ length: count }, (_, index) => ({ rank: index + 1 }) as LeagueRow),
    up,
    down,
  )
    .map(item => (isRow(item) ? item.rank : item))
    .join(' ');

it('draws lines between clubs that go up, stay and go down', () => {
  expect(draw(8, 3, 2)).toBe('1 2 3 up 4 5 6 down 7 8');
  expect(draw(4, 3, 2)).toBe('1 2 3 up down 4');
  expect(draw(3, 5, 5)).toBe('1 2 3 up');
  expect(draw(1, 0, 5)).toBe('down 1');
  expect(draw(1, 0, 0)).toBe('1');
  expect(draw(0, 5, 5)).toBe('');
});
