/*
 * Pins down the place, tier and share at, between and beyond the tiers, and without tiers.
 */
import { expect, it } from 'vitest';
import { progressOf, reachedTier, shareOfWay } from './progressOf';

const thresholds = [1, 3, 5, 10, 20];

// Two friends are halfway from 1 to 3, the first of four gaps: 0.5 / 4 = 0.125.
it.each([
  [0, -1, -1, 0],
  [1, 0, 0, 0],
  [2, 1.5, 0, 0.125],
  [3, 1, 1, 0.25],
  [4, 2.5, 1, 0.375],
  [20, 4, 4, 1],
  [25, 4, 4, 1],
])('%i friends: place %d, tier %i, %d of the way', (count, place, tier, share) => {
  expect([progressOf(count, thresholds), reachedTier(count, thresholds), shareOfWay(count, thresholds)]).toEqual([
    place,
    tier,
    share,
  ]);
});

it('knows no way without tiers', () => {
  expect([progressOf(3, []), reachedTier(3, []), shareOfWay(3, [])]).toEqual([0, -1, 0]);
});
