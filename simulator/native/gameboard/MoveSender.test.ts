/*
 * Plays both the games' copy and the script for a MoveSender: requests are only noted down, and
 * each test hands in the answers itself, in the order and with the status it needs. A move counts
 * as waiting while its id in the copy is 0, so the ids show what became of it.
 */
import { expect, it } from 'vitest';
import type { Move } from '../../rules/Move';
import type { BoardGame } from './Board';
import { MoveSender } from './MoveSender';

function setUp() {
  const games = new Map<number, Move[]>([1, 2, 3].map(id => [id, []]));
  const requests: string[] = [];
  const mended: number[] = [];
  const sender = new MoveSender({
    games: {
      get all() {
        return [...games].map(([id, moves]) => ({ id, moves }) as unknown as BoardGame);
      },
      merge(records) {
        for (const { id, moves } of records as BoardGame[]) games.get(id)![moves![0]!.move_index] = moves![0]!;
      },
      // Takes out the move and whatever was played after it in that game.
      withdraw: ({ game_id, move_index }) => void games.get(game_id)!.splice(move_index),
    },
    request: (requestId, move) => requests.push(`${requestId} ${move.game_id}`),
    mend: id => mended.push(id),
  });
  const send = (game_id: number, minute: number) =>
    sender.send({ id: 0, game_id, move_index: 0, created_at: `2026-01-01T00:0${minute}` } as Move);
  const idsOf = (game: number) => games.get(game)!.map(({ id }) => id);
  return { sender, send, requests, mended, idsOf };
}

it('sends each move once, and those that got no answer again, in the order in which they were made', () => {
  const { sender, send, requests, idsOf } = setUp();
  send(3, 1);
  send(1, 2);
  sender.sendWaiting();
  expect(requests).toEqual(['move-1 3', 'move-2 1']);

  // Answered in reverse, so the order of the second round can only come from created_at: game 3 at
  // minute 1, then game 1 at minute 2.
  sender.answered({}, 601, 'move-2');
  sender.answered({}, 601, 'move-1');
  expect([idsOf(1), idsOf(3)]).toEqual([[0], [0]]);
  sender.sendWaiting();
  expect(requests.slice(2)).toEqual(['move-3 3', 'move-4 1']);
  sender.answered({ move: { id: 77, game_id: 3, move_index: 0 } }, 200, 'move-3');
  sender.sendWaiting();
  expect([idsOf(3), requests.length]).toEqual([[77], 4]);
});

it('takes back what the server refuses, and asks for the game where it was there already', () => {
  const { sender, send, mended, idsOf } = setUp();
  send(1, 1);
  send(2, 2);
  // The move in this answer is not merged, since that takes status 200.
  sender.answered({ move: { id: 5, game_id: 1, move_index: 0 } }, 412, 'move-1');
  sender.answered({}, 409, 'move-2');
  // The script mends the game of a refused move itself.
  expect([idsOf(1), idsOf(2), mended]).toEqual([[], [0], [2]]);
});
