/*
 * Checks the game routes through real requests to a test server, from creating and playing games
 * to rematches, nudges, late turns and tilesets. Helpers send requests under a player's token,
 * press the simulator's switches and move its clock. Some tests reach into the server's own
 * records with gameById and makeMove to prepare a position quickly, which works because the server
 * runs in the same process. The world is shared and is reset before each test, so tests must not
 * lean on what an earlier one left.
 */
import { createHash } from 'node:crypto';
import { setTimeout } from 'node:timers/promises';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { chooseMove } from '../../rules/chooseMove';
import type { Move } from '../../rules/Move';
import { codesOf } from '../../rules/Move';
import { replay } from '../../rules/replay';
import { everydayWordsOf, friendlyWordsOf, wordsOf } from '../../rules/words/wordsOf';
import { tokenOf } from '../accounts';
import { gameById } from '../games/games';
import { makeMove } from '../games/playMove';
import type { GameRecord } from '../games/records';
import { startTestServer } from '../testServer';

/**
 * Started once for all tests here; the world inside is what changes between them.
 */
const server = await startTestServer();
afterAll(server.close);
beforeEach(() => server.world.reset('everyday'));

const kMaya = 101;
const kGreta = 102;
const kIvy = 16;

/**
 * Sends one request as the player with this id and returns the status beside the parsed body, so
 * refusals can be checked without catching anything. The answer has to be JSON, even for a
 * refusal.
 */
async function ask<T>(id: number, method: string, path: string, body?: object): Promise<{ status: number; body: T }> {
  const response = await fetch(new URL(`hubix/${path}`, server.url), {
    method,
    headers: { authorization: tokenOf({ id }) },
    ...(body && { body: JSON.stringify(body) }),
  });
  return { status: response.status, body: (await response.json()) as T };
}
type GamesAnswer = { games: GameRecord[]; user: Record<string, number[]> };
const fetchGames = async (id: number, query = '') => (await ask<GamesAnswer>(id, 'GET', `games?${query}`)).body;
/**
 * Presses a switch of the Games service. Those that act for a player use Greta unless the Player
 * switch has chosen another.
 */
const press = (name: string, value: unknown = null) =>
  fetch(new URL('../simulator/switch', server.url), {
    method: 'PUT',
    body: JSON.stringify({ service: 'Games', name, value }),
  });

/**
 * The offset is sent in milliseconds, so moveClock(7) sends 604,800,000.
 */
const moveClock = (days: number) =>
  fetch(new URL('../simulator/clock', server.url), {
    method: 'PUT',
    body: JSON.stringify({ offset: days * kDayInMillis }),
  });

/**
 * Maya is the creator. What stands in rest is spread last and replaces the defaults, and an
 * undefined opponent drops out of the JSON, which asks for a search.
 */
const create = (opponent_id: number | undefined, rest: object = {}) =>
  ask<GameRecord>(kMaya, 'POST', 'games', {
    create_type: 'InviteFriend',
    opponent_id,
    random_seed: 7,
    game: { game_data: { game_lang: 'en' } },
    ...rest,
  });

/** A word that the player can lay now. */
async function wordIn(game: GameRecord): Promise<Partial<Move>> {
  // Replays the moves so far and chooses for whoever is to move. The random function returns 0
  // each time, so the choice does not vary by chance.
  const [words, everyday] = [await wordsOf('en'), await everydayWordsOf('en')];
  const header = { game_id: game.id, user_id: game.current_move_user_id, move_index: game.moves.length };
  return { ...header, ...chooseMove(replay(game), words, everyday, () => 0) };
}
/**
 * Signs the request with the token of the move's own player, so a test for a wrong turn has to
 * change user_id and nothing else.
 */
const send = (move: Partial<Move>) =>
  ask<{ move: Move }>(move.user_id!, 'POST', 'moves', { game_type: 'WordGame', move });

it('tells a player of the own games, and later only what is new', async () => {
  const { games, user } = await fetchGames(kMaya);
  const [waiting, over] = [
    games.filter(game => game.current_move_user_id === kMaya),
    games.filter(game => game.is_over),
  ];
  // The lists of ids in user must agree with the games and keep their order, as toEqual compares
  // position by position.
  expect(games.every(game => game.users.some(({ id }) => id === kMaya))).toBe(true);
  expect(user.server_game_ids).toEqual(games.map(({ id }) => id));
  expect(user.your_turn_server_game_ids).toEqual(waiting.filter(game => !game.is_over).map(({ id }) => id));
  expect(over.length).toBeGreaterThan(2);

  // The highest id seen serves as the mark for the next fetch, the way a device would ask for
  // news.
  const highest = Math.max(...games.flatMap(({ moves }) => moves.map(({ id }) => id)));
  expect((await fetchGames(kMaya, `moves_since=${highest}`)).games).toEqual([]);
  await press('Moves now');
  const [news, ...others] = (await fetchGames(kMaya, `moves_since=${highest}`)).games;
  // Only Greta's new move may come back. An empty others shows that unchanged games are left out.
  expect([news?.moves.map(({ user_id }) => user_id), others]).toEqual([[kGreta], []]);
});

it('creates a game, in which the creator begins, and refuses who has too many', async () => {
  const { body: game } = await create(kGreta);
  expect(game).toMatchObject({ current_move_user_id: kMaya, moves: [], is_over: false, random_seed: 7 });
  // It shows at the opponent's with its first word.
  expect((await fetchGames(kGreta)).user.server_game_ids).not.toContain(game.id);
  // The creator sees the game at once although it has no move yet.
  expect((await fetchGames(kMaya)).user.your_turn_server_game_ids).toContain(game.id);

  // Creates games until one is refused. The loop has no body and ends through the server's limit
  // alone; without a limit it would run on until the test times out.
  while ((await create(kGreta)).status === 200);
  expect((await create(kGreta)).status).toBe(412);
  // Now another player, 107, invites Maya, whose table is full. The status differs from the one
  // for her own attempt: 409 instead of 412.
  expect(
    (
      await ask(107, 'POST', 'games', {
        create_type: 'Memories',
        opponent_id: kMaya,
        random_seed: 1,
        game: { game_data: { game_lang: 'en' } },
      })
    ).status,
  ).toBe(409);
});

it('gives both players the same game when each asks for a rematch', async () => {
  const [over] = (await fetchGames(kMaya)).games.filter(
    game => game.is_over && game.users.some(({ id }) => id === kGreta),
  );
  const rematch = { create_type: 'Memories', game: { game_data: { game_lang: 'en' } }, previous_game_id: over!.id };
  const askAgain = (id: number, opponent_id: number, random_seed: number) =>
    ask<GameRecord>(id, 'POST', 'games', { ...rematch, opponent_id, random_seed });
  // The requests run one after the other, because the second await starts after the first has its
  // answer. The seeds differ on purpose: the second player still gets the game that the first one
  // created.
  const [own, theirs] = [await askAgain(kMaya, kGreta, 1), await askAgain(kGreta, kMaya, 2)];
  expect(theirs.body.id).toBe(own.body.id);
  expect((await fetchGames(kGreta)).user.their_turn_server_game_ids).toContain(own.body.id);
});

it('stores a word once, whoever sends it how often, and no other one in its place', async () => {
  const { body: game } = await create(kGreta);
  const word = await wordIn(game);
  // Both copies are sent without waiting, as a device does that repeats a request. One is stored,
  // and the other gets 409, which says that this very move is already there.
  const answers = await Promise.all([send(word), send(word)]);
  expect(answers.map(({ status }) => status)).toEqual([200, 409]);
  expect(answers[0]!.body.move).toMatchObject(word);

  // The same index with another column is a different word, not a repetition, so the status is
  // 412. The next line fails for another reason: after Maya's word the move with index 1 is
  // Greta's.
  expect((await send({ ...word, to_x: word.to_x! + 1 })).status).toBe(412);
  expect((await send({ ...word, user_id: kMaya, move_index: 1 })).status).toBe(412);
  const { games } = await fetchGames(kGreta);
  // A count of 1 proves that none of the repeated or refused moves was stored.
  expect(games.find(({ id }) => id === game.id)).toMatchObject({ moves_count: 1, current_move_user_id: kGreta });
});

// Each case is sent as Maya's first move in a new game, where it is her turn and index 0 is right.
// So the refusal can come from the content of the move alone.
it.each([
  ['no word', { text: 'QXZ', from_x: 6, to_x: 8, from_y: 7, to_y: 7, points: 12 }],
  ['tiles that are not on the rack', { text: 'ZOOLOGIST', from_x: 3, to_x: 11, from_y: 7, to_y: 7, points: 12 }],
  ['points for nothing', { ...codesOf.pass(), points: 50 }],
  ['the end of a game that goes on', { ...codesOf.over(kMaya), points: 0 }],
])('does not take %s', async (_what, move) => {
  const { body: game } = await create(kGreta);
  expect((await send({ game_id: game.id, user_id: kMaya, move_index: 0, ...move })).status).toBe(412);
});

it('plays a game to its end with both devices, and either may close it', async () => {
  let { body: game } = await create(kGreta);
  // Fetches the game again, since the record returned on creation does not follow later moves.
  const current = async () => (await ask<GameRecord[]>(kMaya, 'GET', `games/show_multiple?ids=${game.id}`)).body[0]!;
  // Four passes, two by each player, take the indexes 0 to 3. Fetching after each one supplies the
  // next mover and the next index.
  for (let passes = 0; passes < 4; passes++) {
    const header = { game_id: game.id, user_id: game.current_move_user_id, move_index: game.moves.length };
    expect((await send({ ...header, ...codesOf.pass(), points: 0 })).status).toBe(200);
    game = await current();
  }
  // The end takes index 4, right after the passes. It names nobody in codesOf.over, and the
  // variant that names Maya is refused with 412.
  const draw = { game_id: game.id, move_index: 4, ...codesOf.over(undefined), points: 0 };
  expect((await send({ ...draw, ...codesOf.over(kMaya), user_id: kMaya })).status).toBe(412);
  expect((await send({ ...draw, user_id: kMaya })).status).toBe(200);
  // Greta's device reports the same end a moment later and gets 409: the end is stored already,
  // whoever sent it.
  expect((await send({ ...draw, user_id: kGreta })).status).toBe(409);
  // Four passes and one end make 5 moves, so the second report added none.
  expect(await current()).toMatchObject({ is_over: true, moves_count: 5 });
});

it('lets no bot play on once a player has made the last move', async () => {
  const { body } = await create(kIvy);
  const game = gameById(body.id)!;
  const pass = { ...codesOf.pass(), points: 0 };
  // Calls makeMove directly, past the route. The word takes index 0 and the three passes below 1
  // to 3, which leaves the fourth pass in a row to Maya.
  makeMove(game, kMaya, (await wordIn(body)) as Move);
  for (const player of [kIvy, kMaya, kIvy]) makeMove(game, player, pass);
  // Awaited before the last pass, so that the short wait below need not cover a first loading of
  // this word list.
  await friendlyWordsOf('en');
  const header = { game_id: game.id, user_id: kMaya };
  // This pass does go through the route, as a player's move would, and that gives the bot its
  // chance to answer.
  expect((await send({ ...header, move_index: 4, ...pass })).status).toBe(200);
  // The bot has had the time to answer.
  await setTimeout(50);
  // If the bot had moved in the meantime, index 5 would be taken and this end would be refused.
  expect((await send({ ...header, move_index: 5, ...codesOf.over(kMaya), points: 0 })).status).toBe(200);
});

it('closes a game that was played out when its end has got lost', async () => {
  const { body } = await create(kGreta);
  const game = gameById(body.id)!;
  // Four passes finish the play, but nobody sends the closing move, as when both devices drop out.
  for (const player of [kMaya, kGreta, kMaya, kGreta]) makeMove(game, player, { ...codesOf.pass(), points: 0 });
  await moveClock(8);
  // The answer is not needed. The fetch itself matters, because the route settles late turns
  // before it answers.
  await fetchGames(kMaya);
  // The end is entered for Greta, who passed last, and is the one that names nobody.
  expect(game.moves.at(-1)).toMatchObject({ user_id: kGreta, ...codesOf.over(undefined) });
});

it('finds an opponent after the first word, and tells of it', async () => {
  // The search has to be set before the game is created and the first word is sent.
  await press('Search ends', 'after the first word');
  const { body: game } = await create(undefined);
  expect(game).toMatchObject({ is_matchmaking: true, current_move_user_id: kMaya });
  const { body } = await send(await wordIn(game));
  // Asks from the id of Maya's own word on. The game comes back with no moves, so it is listed for
  // its change alone: the opponent has been found.
  const { games } = await fetchGames(kMaya, `moves_since=${body.move.id}`);
  expect(games).toMatchObject([{ id: game.id, is_matchmaking: false, was_matchmaking: true, moves: [] }]);
  expect(games[0]!.users).toHaveLength(2);
});

it('nudges once, and only who is late', async () => {
  const { user } = await fetchGames(kMaya);
  const nudge = async (id?: number) => (await ask(kMaya, 'POST', `games/${id}/nudge`)).status;
  // In this game Maya herself is to move, so nobody else is late.
  expect(await nudge(user.your_turn_server_game_ids![0])).toBe(412);
  const [late] = user.their_turn_server_game_ids!;
  // The array awaits one nudge before it sends the next. The second falls within the pause of an
  // hour and gets 409.
  expect([await nudge(late), await nudge(late)]).toEqual([200, 409]);
});

it('ends a game in which a player has let the time run out', async () => {
  const { user } = await fetchGames(kMaya);
  const late = user.your_turn_server_game_ids!;
  // Seven days are enough for the open turns to run out; the fetch after it enters the ends.
  await moveClock(7);
  const { games, user: later } = await fetchGames(kMaya);
  // No game waits for Maya any more, yet the list of her games is the same as before: late games
  // are ended, not removed.
  expect([later.your_turn_server_game_ids, later.server_game_ids]).toEqual([[], user.server_game_ids]);
  const last = games.find(({ id }) => id === late[0])?.moves.at(-1);
  // The closing move belongs to the player who was late, and its four coordinates of 99 lie off
  // the board.
  expect(last).toMatchObject({ user_id: kMaya, from_x: 99, from_y: 99, to_x: 99, to_y: 99 });
});

it('repeats the games that have ended', async () => {
  const before = (await fetchGames(kMaya)).games;
  await press('3,000 finished games');
  const { games } = await fetchGames(kMaya);
  // Relies on the copies being listed after the games that were there before.
  const added = games.slice(before.length);
  expect(added.length).toBe(3000);
  // A copied move must carry the id of its new game, not that of the game it was copied from.
  expect(added.every(({ id, is_over, moves }) => is_over && moves.every(move => move.game_id === id))).toBe(true);
});

it('lets players wear other tiles in one game alone, and tells the opponent', async () => {
  const { games } = await fetchGames(kGreta);
  // Looks for a running game of both players from Greta's side, because she is the one who has to
  // hear of the change.
  const game = games.find(({ is_over, users }) => !is_over && users.some(({ id }) => id === kMaya))!;
  const newest = Math.max(...games.flatMap(({ moves }) => moves.map(({ id }) => id)));
  const wear = (tileset_id: string) => ask(kMaya, 'PUT', `games/${game.id}/tiles`, { tileset_id });
  // A refusal comes first, then a success, so the news below also shows that the refused tileset
  // was not kept.
  expect([(await wear('tileset_frost')).status, (await wear('tileset_candy')).status]).toEqual([422, 200]);
  const news = (await fetchGames(kGreta, `moves_since=${newest}`)).games;
  // No move has been made, and still this one game counts as new for Greta.
  expect(news.map(({ id }) => id)).toEqual([game.id]);
  const worn = news[0]!.users.map(({ id, custom_tileset_id_for_game: tiles }) => [id, tiles]);
  expect(Object.fromEntries(worn)).toEqual({ [kMaya]: 'tileset_candy', [kGreta]: undefined });
});

it('begins games of newcomers in the language of their first device', async () => {
  // Replaces the everyday world that beforeEach has set up.
  server.world.reset('newcomer');
  // The hash covers the same name and version that stand in the address below. Changing one of
  // them means changing both places.
  const hash = createHash('sha1').update('Lorimo3, 5.12').digest('hex');
  const path = `hubix/sessions/create?bundle_name=Lorimo3&client_version=5.12&hash=${hash}`;
  // Two sessions of one player in different languages. The order matters: French comes first and
  // has to remain when the German device follows.
  for (const language of ['fr', 'de']) {
    const headers = { authorization: tokenOf({ id: kMaya }), 'accept-language': language };
    expect((await fetch(new URL(path, server.url), { method: 'POST', headers })).status).toBe(200);
  }
  const { users } = (await create(kGreta)).body;
  expect(users.find(({ id }) => id === kMaya)).toMatchObject({ user_locales: { WordGame: 'fr' } });
});
