/*
 * Checks that tile ids stay with their tiles when a draft changes, although the draft itself knows
 * only letters.
 */
import { expect, it } from 'vitest';
import { moved, shuffledDraft, sorted } from './draft';
import { identify } from './tilesInHand';

const rack = ['E', 'A', 'E', 'S'];
const ids = [10, 11, 12, 13];

it('follows the very tile that was moved', () => {
  const start = sorted(undefined, rack, []);
  const before = identify(start, rack, ids);
  expect([...before]).toEqual([
    ['slot-0', 10],
    ['slot-1', 11],
    ['slot-2', 12],
    ['slot-3', 13],
  ]);
  // Slots 0, 1 and 3 still match and keep 10, 11 and 13, so the E on the square can only be 12.
  const laid = identify(moved(start, { slot: 2 }, { square: 112 }), rack, ids, before);
  expect([laid.get('square-112'), laid.get('slot-0')]).toEqual([12, 10]);
  const mixed = identify(shuffledDraft(start, 5), rack, ids, before);
  expect(new Set(mixed.values())).toEqual(new Set(ids));
});
