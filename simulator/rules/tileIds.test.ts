/*
 * Checks that each tile keeps its number, its place in the first bag, while it moves between rack
 * and bag. Records are built from moves, `replay` tells the letters on the rack, and `rackIdsIn`
 * the numbers in the same order, so both can be compared index by index.
 */
import { expect, it } from 'vitest';
import { codesOf, type Codes, type MoveData } from './Move';
import { replay, type PlayedGame } from './replay';
import { rackIdsIn } from './tileIds';

type Step = Codes & { readonly user_id: number; readonly data?: MoveData };
const game = (...moves: readonly Step[]): PlayedGame => ({
  random_seed: 4711,
  created_by_user_id: 1,
  game_data: { game_lang: 'en' },
  moves: moves.map((move, move_index) => ({ id: 0, game_id: 0, points: 0, created_at: '', move_index, ...move })),
});
const rack = (played: PlayedGame) => replay(played).racks[0];
const lay = (text: string, data?: MoveData): Step => ({
  user_id: 1,
  from_x: 7,
  from_y: 7,
  to_x: 6 + text.length,
  to_y: 7,
  text,
  ...(data && { data }),
});

it('numbers tiles as they lie in the first bag', () => {
  expect(rackIdsIn(game())).toEqual([
    [0, 1, 2, 3, 4, 5, 6],
    [7, 8, 9, 10, 11, 12, 13],
  ]);
  const [first = ''] = rack(game());
  const [ids] = rackIdsIn(game(lay(first)));
  expect(ids.slice(0, 6)).toEqual([1, 2, 3, 4, 5, 6]);
  // The two racks hold 0 to 13, so whatever is drawn from the bag starts at 14.
  expect(ids[6]).toBeGreaterThan(13);
});

it('knows a tile again that was swapped away, whatever is drawn in between', () => {
  let played = game();
  const letters = [...rack(played)];
  // Before the first move a tile's number is its index on the first rack.
  const idOf = new Map(letters.map((letter, index) => [letter, index]));
  const seen = new Set<number>();
  for (let turn = 0; turn < 40; turn++) {
    const moves = (played.moves ?? []) as unknown as Step[];
    // A new record each turn: `rackIdsIn` remembers its answer by object and would not notice
    // moves added to an old one.
    played = game(...moves, { user_id: 1, ...codesOf.swap(rack(played)) });
    const ids = rackIdsIn(played)[0];
    // No tile may be on the rack twice.
    expect(new Set(ids).size).toBe(7);
    for (const [index, letter] of rack(played).entries()) {
      // There is one tile with each of these letters.
      if ('QJXZK'.includes(letter) && idOf.has(letter)) expect(ids[index]).toBe(idOf.get(letter));
      idOf.set(letter, ids[index]!);
      seen.add(ids[index]!);
    }
  }
  // 14 tiles on the racks and 91 in the bag are numbered 0 to 104; one that comes back gets no new
  // number.
  expect(Math.max(...seen)).toBeLessThan(105);
});

it('goes by the word’s own tiles where letters say too little', () => {
  const letters = rack(game());
  const twice = letters.find((letter, index) => letters.indexOf(letter) !== index);
  // Two of a kind, or the test says nothing.
  expect(twice).toBeDefined();
  // Indexes serve as numbers here, since nothing has moved yet.
  const [first, second] = letters.flatMap((letter, index) => (letter === twice ? index : []));
  expect(rackIdsIn(game(lay(twice!)))[0]).not.toContain(first);
  // Without `tile_ids` the first of the two goes; naming the second keeps the first on the rack.
  const [chosen] = rackIdsIn(game(lay(twice!, { tile_ids: [second!] })));
  expect([chosen.includes(first!), chosen.includes(second!)]).toEqual([true, false]);
});
