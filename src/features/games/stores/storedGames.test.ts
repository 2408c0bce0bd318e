/*
 * Writes games with the two schemas, reads them back and compares the results. `gameOf` builds a
 * game, `written` turns an owner's games into text as storage would hold it, and `read` fills a
 * new observable map from that text. Games in play have to come back whole, while finished ones
 * only need what lists show. The tests also hold limits on size, the keeping of zeros, and what
 * happens to entries that are no games.
 */
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { readJson } from '@/core/model/mapping';
import { piecemeal } from '@/core/model/misfits';
import { UserModel } from '@/features/players';
import { GameModel } from '../models/GameModel';
import { finishedGames, runningGames } from './storedGames';

const kMe = 9_876_543_210;
const kStart = Date.parse('2026-03-01T12:00:00.000Z');
const kDay = 86_400_000;

/**
 * Shared by all tests, so a game that is read back gets the very same user objects as the one
 * written.
 */
const players = new Map<number, UserModel>();
const userStore = {
  currentUserId: kMe,
  // It is handed to `map` without its object, so it must not use `this`.
  getOrAddUser(id: number) {
    if (!players.has(id)) players.set(id, Object.assign(new (id === kMe ? Me : UserModel)(), { id }));
    return players.get(id)!;
  },
};

class Me extends UserModel {
  override get isCurrentUser() {
    return true;
  }
}

/** A game of the usual length, with ids as long as they get. */
function gameOf(id: number, count = 27): GameModel {
  // Fifty opponents in turn: game 4,000,000,007 leaves 7 and gets 1,234,000,007.
  const opponent = 1_234_000_000 + (id % 50);
  // Even indexes are the player's moves. With 27 moves the last has index 26, so it is the
  // player's and brings 46 points.
  const moves = Array.from({ length: count }, (_, move_index) => ({
    id: 148_000_000_000 + id * 100 + move_index,
    game_id: id,
    user_id: move_index % 2 ? opponent : kMe,
    move_index,
    from_x: 3,
    from_y: 10,
    to_x: 8,
    to_y: 10,
    text: 'QUArTZ',
    words: ['QUARTZ', 'AT'],
    points: 20 + move_index,
    created_at: new Date(kStart + move_index * kDay).toISOString(),
  }));
  const game = new GameModel();
  game.users = [kMe, opponent].map(userStore.getOrAddUser);
  const created_at = new Date(kStart).toISOString();
  const game_data = { game_lang: 'en', game_version: 1, rules: [{ Classic: {} }] };
  game.update({
    id,
    create_type: 'InviteFriend',
    created_at,
    created_by_user_id: kMe,
    random_seed: id,
    moves,
    game_data,
  });
  return game;
}

type Schema = ReturnType<typeof runningGames>;

/**
 * Both serializers ignore the map and take their games from `owner`, so an empty one will do.
 */
const written = (schema: Schema, owner: object) => JSON.stringify(schema.serializer(new Map(), 'gameMap', owner));
const read = (schema: Schema, text: string) => {
  const games = observable.map<number, GameModel>([], { deep: false });
  const { serializer, read: readGames, deserializer } = schema;
  // The schema's own `read` wants the target map as a third argument, which this wrapper adds.
  const into = { serializer, deserializer, read: (json: unknown, context: never) => readGames!(json, context, games) };
  runInAction(() => readJson(into as Schema, JSON.parse(text), { userStore }));
  return games;
};

/**
 * `moves.length` is compared too, although a finished game is stored with its last move only.
 */
const shown = ({ id, lastWord, lastMove, moves, opponent, opponentsScore, playersScore, gameType }: GameModel) =>
  JSON.stringify([id, lastWord, lastMove, moves.length, opponent?.id, opponentsScore, playersScore, gameType]);

it('a move writes the games in play, which come back whole', () => {
  const games = Array.from({ length: 40 }, (_, index) => gameOf(4_000_000_000 + index));
  const text = written(runningGames(), { runningGames: games, unsettledGames: [] });
  expect(text.length).toBeLessThan(150_000);
  const restored = [...read(runningGames(), text).values()];
  // Compared as JSON, so what a game serialises must be equal, in the same order.
  expect(restored.map(game => JSON.stringify(game))).toEqual(games.map(game => JSON.stringify(game)));
});

it('thousands of finished games take little room, and lists show them as before', () => {
  const games = Array.from({ length: 3000 }, (_, index) => gameOf(4_000_000_000 + index));
  const text = written(finishedGames(), { games });
  // That leaves about 500 characters for each game.
  expect(text.length).toBeLessThan(1_500_000);
  const restored = [...read(finishedGames(), text).values()];
  expect(restored.map(shown)).toEqual(games.map(shown));
  expect(restored.filter(game => game.hasMissingMoves || !game.isAbridged)).toEqual([]);
});

it('a ladder’s first bot keeps its place, which is 0', () => {
  const game = gameOf(1, 2);
  // `compact` drops only what equals the value of a fresh game. A test for truthiness there would
  // lose these zeros.
  game.game_data.update({ challenge_id: 6001, goal_index: 0, last_vision_move_index: 0 });
  const running = read(runningGames(), written(runningGames(), { runningGames: [game], unsettledGames: [] }));
  const finished = read(finishedGames(), written(finishedGames(), { games: [game] }));
  expect(running.get(1)!.game_data).toMatchObject({ goal_index: 0, last_vision_move_index: 0 });
  expect(finished.get(1)!.game_data.goal_index).toBe(0);
});

it('a game that cannot be read costs no other', () => {
  const text = written(runningGames(), { runningGames: [gameOf(1, 2)], unsettledGames: [gameOf(2, 2)] });
  const misfits = vi.fn();
  // The list of two becomes null, 7, game 3 and game 2. The first two are no games, and the others
  // must survive in this order.
  const restored = piecemeal(misfits, () => read(runningGames(), text.replace('{"id":1,', 'null,7,{"id":3,')));
  expect([...restored.keys()]).toEqual([3, 2]);
  expect(misfits).toHaveBeenCalledOnce();
});
