/*
 * Runs the board against a copy of the games in memory: what it sends is added to game 7 and told
 * back to it at once, as a move of the other player is. Timers are faked, so showing a word and
 * the ad take no real time. The tests follow a word from laying to rest, then drafts under the
 * opponent's moves, the end of a game and a change of games.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { codesOf, type Move } from '../../rules/Move';
import { replay } from '../../rules/replay';
import type { WordList } from '../../rules/words/WordList';
import { moved } from './draft';
import type { BoardGame } from './Board';
import { Gameboard } from './Gameboard';

const kOwn = 1;
const kOther = 2;

/** A board between the two, on a copy of the games that lives in memory. */
function setUp(...made: readonly Partial<Move>[]) {
  const listeners = new Set<() => void>();
  const moves = made.map((move, move_index) => ({ id: 9, points: 0, move_index, ...move }) as Move);
  const games = {
    all: [7, 8].map((id): BoardGame => ({
      id,
      random_seed: id,
      created_by_user_id: kOwn,
      users: [{ id: kOwn }, { id: kOther }],
      moves,
    })),
    subscribe: (listener: () => void) => listeners.add(listener) && (() => void listeners.delete(listener)),
  };
  // Game 7 has to become a new object: the board replays the moves only when the game it finds is
  // not the one it holds.
  const add = (move: Partial<Move>) => {
    games.all = games.all.map(game =>
      game.id === 7 ? { ...game, moves: [...game.moves!, { points: 0, ...move } as Move] } : game,
    );
    for (const listener of listeners) listener();
  };
  const sent: Move[] = [];
  const board = new Gameboard({
    games,
    userId: () => kOwn,
    // Any letters are a word here.
    wordsFor: async () => ({ has: () => true }) as unknown as WordList,
    send(move) {
      sent.push(move);
      add(move);
    },
    mend: vi.fn(),
    now: () => 0,
  });
  return { board, sent, add };
}

/** Lays the first tiles of the rack from the middle of the board on. */
const lay = (board: Gameboard, count: number) => {
  // Square 112 is 7 * 15 + 7, the middle; two tiles fill 112 and 113, sent as x 7 to 8 in row 7.
  for (let slot = 0; slot < count; slot++) board.sort(draft => moved(draft, { slot }, { square: 112 + slot }));
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('plays a word, shows it, and goes on after the ad', async () => {
  const { board, sent } = setUp();
  board.open(7);
  lay(board, 2);
  expect(board.now?.canPlay).toBe(false);
  // Only now the words are there.
  await vi.advanceTimersByTimeAsync(0);
  expect(board.now?.canPlay).toBe(true);

  board.play();
  // Does nothing: the first call has already come back through the games and put the board into
  // 'playing'.
  board.play();
  expect(sent).toMatchObject([{ user_id: kOwn, move_index: 0, from_x: 7, to_x: 8, from_y: 7, id: 0 }]);
  const phases = [board.now?.phase];
  board.subscribe(() => phases.push(board.now?.phase));
  // A text of two letters takes 2 * 40 + 180 + 600 = 860 ms, then the ad 300.
  await vi.advanceTimersByTimeAsync(5000);
  expect([...new Set(phases)]).toEqual(['playing', 'showingAd', 'resting']);
});

it('gives back the tiles that the opponent’s word lies on, and keeps the others', async () => {
  const { board, add } = setUp(codesOf.pass());
  board.open(7);
  lay(board, 1);
  board.sort(draft => moved(draft, { slot: 1 }, { square: 0 }));
  const [tile] = replay({ random_seed: 7, created_by_user_id: kOwn }).racks[1];
  // Runs down over squares 112 and 127, so the own tile on 112 has to go back.
  add({ id: 10, user_id: kOther, move_index: 1, from_x: 7, to_x: 7, from_y: 7, to_y: 8, text: `${tile}${tile}` });
  expect(board.now?.draft.laid.map(({ square }) => square)).toEqual([0]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(board.now?.phase).toBe('resting');
});

it('closes a game that has come to its end, with who has won', () => {
  const passes = [kOwn, kOther, kOwn].map(user_id => ({ ...codesOf.pass(), user_id }));
  // The 5 points put seat 0 ahead, so that there is a winner to name.
  const { board, sent, add } = setUp(...passes.with(0, { ...passes[0]!, points: 5 } as never));
  board.open(7);
  expect(sent).toEqual([]);
  add({ ...codesOf.pass(), id: 12, user_id: kOther, move_index: 3 });
  // The other device says so itself; only who finds it so later helps out.
  expect(sent).toEqual([]);
  // Opening checks for the end, which the fourth pass coming in did not. The end goes out under
  // the id of whoever moved last, here kOther.
  board.open(7);
  expect(sent).toMatchObject([{ from_x: 100, to_x: kOwn, user_id: kOther, move_index: 4 }]);
  expect(board.now?.position.result).toEqual({ winner: 0 });
});

it('keeps the laid tiles of each game while another one is open', () => {
  const { board } = setUp();
  board.open(7);
  lay(board, 3);
  board.open(8);
  expect(board.now?.draft.laid).toEqual([]);
  board.close();
  expect(board.now).toBeUndefined();
  board.open(7);
  expect(board.now?.draft.laid).toHaveLength(3);
});
