/*
 * Checks how tiles travel between rack and board in a draft. Each test starts from the same sorted
 * draft and compares drafts through one short text: the slots from left to right with gaps as
 * underscores, then each laid tile with its square. Drafts are never changed in place, so one
 * result can serve several expectations.
 */
import { expect, it } from 'vitest';
import { moved, recalled, shuffledDraft, sorted, takenBack, type Draft } from './draft';

const empty = Array<string>(225).fill('');
const rack = ['A', 'B', 'C', 'D', 'E', 'F', '?'];
/**
 * With no earlier draft the rack fills the gaps from the left, which gives ABCDEF?.
 */
const draft = sorted(undefined, rack, empty);
const read = ({ slots, laid }: Draft) =>
  [slots.map(tile => tile ?? '_').join(''), laid.map(({ square, tile }) => `${tile}${square}`).join(' ')]
    .join(' ')
    .trim();

it('lays tiles, moves them on and takes them back', () => {
  const one = moved(draft, { slot: 1 }, { square: 112 });
  expect(read(one)).toBe('A_CDEF? B112');
  expect(read(moved(one, { square: 112 }, { square: 5 }))).toBe('A_CDEF? B5');
  expect(read(takenBack(one, 112))).toBe('ABCDEF?');
  // A tile that is laid on another one sends it to where it came from.
  expect(read(moved(one, { slot: 0 }, { square: 112 }))).toBe('B_CDEF? A112');
  // B and D leave gaps at slots 1 and 3; taken back in the order they were laid, each finds its
  // old place.
  expect(read(recalled(moved(one, { slot: 3 }, { square: 113 })))).toBe('ABCDEF?');
});

it('makes room on the rack', () => {
  // The gap that A leaves at slot 0 closes, B, C and D move left, and A lands at slot 3.
  expect(read(moved(draft, { slot: 0 }, { slot: 3 }))).toBe('BCDAEF?');
  expect(read(moved(draft, { slot: 6 }, { slot: 0 }))).toBe('?ABCDEF');
});

it('forgets the letter of a blank that goes back', () => {
  const blank = { ...moved(draft, { slot: 6 }, { square: 3 }), laid: [{ square: 3, tile: 'n' }] };
  expect(read(takenBack(blank, 3))).toBe('ABCDEF?');
});

it('keeps the order of the tiles that stay, and gives way to a word of the opponent', () => {
  const mixed = moved(moved(draft, { slot: 5 }, { slot: 0 }), { slot: 2 }, { square: 112 });
  expect(read(mixed)).toBe('FA_CDE? B112');
  expect(read(sorted(mixed, rack, empty))).toBe(read(mixed));
  // The square is taken, so B stays in the rack's rest and fills the gap at slot 2.
  expect(read(sorted(mixed, rack, empty.with(112, 'X')))).toBe('FABCDE?');
  // B was played, Z drawn for it.
  expect(read(sorted(mixed, ['A', 'C', 'D', 'E', 'F', '?', 'Z'], empty.with(112, 'B')))).toBe('FAZCDE?');
});

it('shuffles into another order', () => {
  // A shuffle that changes nothing is rotated by one tile, so no seed may give the old order.
  for (let seed = 0; seed < 50; seed++) expect(read(shuffledDraft(draft, seed))).not.toBe(read(draft));
});
