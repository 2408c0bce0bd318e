/*
 * Checks dealing, drawing, swapping, spelling, scoring, finding words and closing a game. A record
 * made by `game` goes through `replay`, and the position that comes out is handed to `spell`,
 * `findPlays` or `closingOf`. Deals come from one seed, so racks and bags are compared with the
 * opening of that seed and not with letters written out here. Where a situation would take many
 * moves to reach, fields of a replayed position are overwritten instead.
 */
import { describe, expect, it } from 'vitest';
import { boostedIn } from './boost';
import { layoutOf, squareAt, classicLayout } from './Layout';
import { codesOf, kindOf, type Codes } from './Move';
import { closingOf, replay, type PlayedGame, type Position } from './replay';
import { findPlays } from './findPlays';
import { spell } from './spell';
import { buildWordList } from './words/WordList';

const kSeed = 4711;
/**
 * A move's own fields win over the defaults, as they are spread last. `move_index` does more than
 * number the moves: a swap shuffles the bag with the seed plus this index plus one.
 */
const game = (...moves: (Codes & { user_id: number; points?: number })[]): PlayedGame => ({
  random_seed: kSeed,
  created_by_user_id: 1,
  game_data: { game_lang: 'en' },
  moves: moves.map((move, move_index) => ({ id: 0, game_id: 0, points: 0, created_at: '', move_index, ...move })),
});

/** A board on which these rows lie, from the top left corner. */
const table = (rows: readonly string[], layout = classicLayout): Position => {
  const squares = layout.bonuses.map(() => '');
  rows.forEach((row, y) =>
    row.split('').forEach((tile, x) => tile !== ' ' && (squares[squareAt(layout, x, y)] = tile)),
  );
  // Racks, bag and scores stay those of the opening, so the tiles on the board are extra and come
  // out of no rack.
  return { ...replay(game(), layout), squares, moveCount: 1 };
};
const lay = (text: string, x: number, y: number) =>
  text.split('').map((tile, index) => ({ square: squareAt(classicLayout, x + index, y), tile }));

it('deals the same tiles from the same seed, and draws as many as were laid', () => {
  const start = replay(game());
  expect(start.racks.map(rack => rack.length)).toEqual([7, 7]);
  expect(start.bag).toHaveLength(91);
  expect(replay(game())).toEqual(start);

  const [a = '', b = '', ...rest] = start.racks[0];
  const text = a + b;
  const next = replay(game({ user_id: 1, from_x: 7, from_y: 7, to_x: 8, to_y: 7, text, points: 9 }));
  // Both letters leave from the front of the rack, the others keep their order, and what is drawn
  // goes to the end.
  expect(next.racks[0]).toEqual([...rest, ...start.bag.slice(0, 2)]);
  expect(next).toMatchObject({ turn: 1, scores: [9, 0], moveCount: 1 });
});

it('keeps all tiles in the game when some are swapped', () => {
  const start = replay(game());
  const swapped = replay(game({ user_id: 1, ...codesOf.swap(start.racks[0].slice(0, 3)) }));
  // Sorted, because tiles that are given back get shuffled into the bag and may lie anywhere in
  // it.
  const all = ({ racks, bag }: Position) => [...racks.flat(), ...bag].sort();
  expect(all(swapped)).toEqual(all(start));
  expect(swapped.racks[0].slice(0, 4)).toEqual(start.racks[0].slice(3));
});

it('does not bring tiles back with the next extra swap', () => {
  const { racks } = replay(game());
  const tiles = racks[0].join('');
  const first = { move_index: 0, tiles };
  const once = replay({ ...game(), game_data: { extra_swaps: [first] } });
  // The second swap has to name the letters that the first one brought, as the rack has changed by
  // then.
  const second = { move_index: 0, tiles: once.racks[0].join('') };
  const twice = replay({ ...game(), game_data: { extra_swaps: [first, second] } });
  expect(twice.racks[0].toSorted()).not.toEqual(racks[0].toSorted());
  // A plain swap draws from the front of the bag. An extra one must leave the next seven tiles in
  // place, or it would change what is drawn later.
  expect(twice.bag.slice(0, 7)).toEqual(replay(game()).bag.slice(0, 7));
});

// The text alone decides nothing: a pass that carries one is still a pass. An ending that names no
// winner reads as a draw.
it.each([
  [codesOf.pass(), 'pass'],
  [{ ...codesOf.pass(), text: 'auto_pass' }, 'pass'],
  [{ from_x: 0, from_y: 0, to_x: 0, to_y: 2, text: 'TEA' }, 'play'],
  [codesOf.swap(['A', '?']), 'swap'],
  [codesOf.resign(), 'resign'],
  [codesOf.timeout(), 'timeout'],
  [codesOf.over(12), 'over'],
  [codesOf.over(undefined), 'draw'],
  [{ ...codesOf.pass(), from_x: 95 }, 'draw'],
])('reads %o as %s', (codes, kind) => expect(kindOf(codes)).toBe(kind));

it('counts letters, words and what they cross', () => {
  const empty = table([]);
  // A blank counts nothing. Two letters lie on triple ones.
  expect(spell(empty, lay('HOnEY', 5, 7))).toMatchObject({
    words: ['HONEY'],
    points: 3 * 3 + 1 + 0 + 1 + 4 * 3,
    isJoined: true,
  });
  // The T lies in the same column as the H above, on a triple letter, and so counts 3. The letters
  // make 28, doubled 56; the 49 for a full rack is added after the doubling, which gives 105.
  expect(spell(empty, lay('QUARTZY', 1, 7))?.points).toBe((9 + 2 + 1 + 1 + 3 + 8 + 4) * 2 + 49);
  // It crosses nothing, runs through no older tile and misses the start.
  expect(spell(empty, lay('TEA', 0, 0))?.isJoined).toBe(false);
  // ON beside TEA spells three words; the double letter under the N counts in both of its words.
  const joined = spell(table(['      TEA']), [...lay('ON', 6, 1)]);
  // The main word comes first, then the crossing ones in the order of the laid tiles: O under T, N
  // under E.
  expect(joined).toMatchObject({ words: ['ON', 'TO', 'EN'], isJoined: true });
});

it('knows no word where tiles have a gap or no common line', () => {
  // The line through the first tile stops at the empty square, so the A is not part of it.
  expect(spell(table([]), [...lay('TE', 5, 7), ...lay('A', 8, 7)])).toBeUndefined();
  // The first two tiles share a row, which settles the direction; the A below is left out of that
  // line.
  expect(spell(table([]), [...lay('TE', 5, 7), ...lay('A', 5, 8)])).toBeUndefined();
});

const words = buildWordList('AENST', ['ANT', 'ATE', 'EAT', 'NET', 'SEAT', 'TEA', 'TEN']);

// TE and EA only begin words, TEAS runs on past one, and DOG has letters outside the list's
// alphabet.
it('tells words from their beginnings and from others', () => {
  expect(['TEA', 'SEAT', 'TE', 'TEAS', 'EA', '', 'DOG'].map(word => words.has(word))).toEqual([
    true,
    true,
    ...Array<boolean>(5).fill(false),
  ]);
});

it('finds words on any board, around blocked squares and through its own start', () => {
  const layout = layoutOf(['-- -- ## -- --', '-- -- ## ** --', '-- -- -- -- --']);
  const opening = { ...replay(game(), layout), racks: [['T', 'E', 'A'], []] } as unknown as Position;
  const read = findPlays(opening, 0, words).map(laid => laid.map(({ square, tile }) => `${tile}${square}`).join(' '));
  // Squares count row by row, five to a row, so 3, 8 and 13 are one column with the start in its
  // middle. Across, the blocked square leaves just two squares at the start, too few for these
  // words.
  expect(read.toSorted()).toEqual(['A3 T8 E13', 'E3 A8 T13', 'T3 E8 A13']);
});

it('ends when nobody goes on, or when one has no tile left and gets those of the other', () => {
  const passes = [1, 2, 1, 2].map(user_id => ({ user_id, ...codesOf.pass() }));
  expect(closingOf(replay(game(...passes.slice(1))))).toBeUndefined();
  // The fourth pass in a row ends it. At 0 to 0 there is no lead, hence no winner.
  expect(closingOf(replay(game(...passes)))).toEqual({ points: 0 });

  // Seat 0 moved last and is out. It gets 9 for the Q and nothing for the blank: 10 + 9 beats 15.
  const out = { ...replay(game()), bag: [], turn: 1, racks: [[], ['Q', '?']], scores: [10, 15] } as unknown as Position;
  expect(closingOf(out)).toEqual({ points: 9, winner: 0 });
  expect(replay(game(...passes, { user_id: 2, ...codesOf.over(2) })).result).toEqual({ winner: 1 });
});

describe('a game that ends after so many moves', () => {
  const extra_rules = [{ MoveCountGameOverRule: { move_count: 2, game_over_delay: 1 } }];
  // Three at most, one fewer than end a game by themselves, so that here only the count of moves
  // can close it.
  const passes = [1, 2, 1].map(user_id => ({ user_id, ...codesOf.pass() }));
  const played = (count: number, choice: object = {}) =>
    replay({ ...game(...passes.slice(0, count)), game_data: { extra_rules, ...choice } });

  it.each([
    ['goes on before', played(1), { movesLeft: 1, isMoveOffered: false }, false],
    ['waits for the player’s choice', played(2), { movesLeft: 0, isMoveOffered: true }, false],
    ['ends where the player wants no more', played(2, { rejected_desperate_buy: true }), { movesLeft: 0 }, true],
    ['goes on for a bought move', played(2, { used_desperate_buy: true }), { movesLeft: 1 }, false],
    ['ends after it', played(3, { used_desperate_buy: true }), { movesLeft: 0, isMoveOffered: false }, true],
  ])('%s', (_case, position, expected, isPlayedOut) => {
    expect(position).toMatchObject(expected);
    expect(closingOf(position) !== undefined).toBe(isPlayedOut);
  });
});

it('counts the tiles more that a row of wins has made better, for their owner alone', () => {
  const streak_bonus = { points: 3, tiles: 2 };
  const position = replay({ ...game(), game_data: { game_lang: 'en', streak_bonus } });
  const { tiles } = position.boost!;
  expect(tiles).toHaveLength(2);
  const laid = tiles.map((tile, index) => lay(tile, 7 + index, 7)).flat();
  const usual = spell(replay(game()), laid)!.points;
  // Two tiles at 3 points each, added after letter and word factors.
  expect(spell(position, laid)?.points).toBe(usual + 6);
  expect(spell({ ...position, turn: 1 }, laid)?.points).toBe(usual);
});

it('counts the first single tiles of a word more for a piece, and neither blanks nor letters that it has twice', () => {
  const tileBoost = { points: 5, tiles: 2 };
  const gainOf = (text: string) => {
    const laid = text.split('').map((tile, index) => ({ square: 112 + index, tile }));
    // `spell` gets the tiles from last to first, so the gain may not depend on the order of
    // laying.
    const points = (position: object) => spell({ ...replay(game()), ...position }, laid.toReversed())!.points;
    return [
      points({ tileBoost }) - points({}),
      boostedIn(laid, tileBoost)
        .map(({ tile }) => tile)
        .join(''),
    ];
  };
  // Two tiles at 5 points make 10. EERIE has E three times, which leaves R and I; the blank w is
  // passed over for O and R; DADA has no single letter.
  expect(['WORD', 'EERIE', 'wORD', 'DADA'].map(gainOf)).toEqual([
    [10, 'WO'],
    [10, 'RI'],
    [10, 'OR'],
    [0, ''],
  ]);
});
