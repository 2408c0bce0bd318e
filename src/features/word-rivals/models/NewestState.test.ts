/*
 * Checks which states of a game `NewestState` takes for outdated, by noting one state and asking
 * about another.
 */
import { beforeEach, expect, it } from 'vitest';
import { NewestState } from './NewestState';
import type { RivalsGameRecord } from './RivalsGameRecord';

let newest: NewestState;
beforeEach(() => {
  newest = new NewestState();
});

/**
 * Only the fields that `NewestState` reads, hence the cast. Without `moves`, the count comes from
 * `moves_count`.
 */
const game = (moves_count: number, drafted?: number, is_over = false) =>
  ({
    id: 7,
    moves_count,
    is_over,
    game_data: { pending_draft_move: drafted === undefined ? null : { move_index: drafted } },
  }) as unknown as RivalsGameRecord;

it.each([
  ['the next move', game(3), game(4), false],
  ['the same state once more', game(3), game(3), false],
  ['a move less', game(3), game(2), true],
  ['the end', game(3), game(3, undefined, true), false],
  ['a game that goes on behind its end', game(3, undefined, true), game(3), true],
  ['the end once more', game(3, undefined, true), game(3, undefined, true), false],
])('knows whether %s is old', (_what, known, told, isOld) => {
  newest.note(known);
  // With 0 known moves, only the noted state can make the other one old.
  expect(newest.isOld(told, 0)).toBe(isOld);
});

it('takes no draft back that is over, and knows the next game for another one', () => {
  newest.note(game(3, 2));
  newest.note(game(3));
  // Both states have 3 moves, so only the remembered draft can tell that this one is past.
  expect(newest.isOld(game(3, 2), 0)).toBe(true);
  newest.forget();
  // Without `forget`, 0 moves would be fewer than the 3 noted, and the new game would count as
  // old.
  expect(newest.isOld(game(0), 0)).toBe(false);
});
