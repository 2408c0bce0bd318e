import { expect, it } from 'vitest';
import { planFlights, type PointTile } from './flights';

const area = { width: 400, height: 800 };
const kSide = { width: 0.06, height: 0.03 };
const tileAt = (id: number, left: number, bottom: number): PointTile => ({
  id,
  letter: 65,
  points: 1,
  rect: { ...kSide, left, bottom },
});

it.each([
  ['along a row', [tileAt(2, 0.5, 0.5), tileAt(1, 0.3, 0.5)], [1, 2], { x: 0, y: -24 }],
  ['at the top', [tileAt(1, 0.3, 0.85), tileAt(2, 0.5, 0.85)], [1, 2], { x: 0, y: 24 }],
  ['in a column', [tileAt(2, 0.5, 0.4), tileAt(1, 0.5, 0.5)], [1, 2], { x: -24, y: 0 }],
  ['down the left edge', [tileAt(1, 0.1, 0.5), tileAt(2, 0.1, 0.4), tileAt(3, 0.1, 0.3)], [1, 2, 3], { x: 24, y: 0 }],
  ['alone', [tileAt(1, 0.1, 0.5)], [1], { x: 0, y: -24 }],
])('points leave a word %s', (_where, tiles, order, popUp) => {
  const plans = planFlights(tiles, area);
  expect(plans.map(({ tile }) => tile.id)).toEqual(order);
  for (const plan of plans) expect(plan.popUp).toEqual({ x: expect.closeTo(popUp.x), y: expect.closeTo(popUp.y) });
});
