/*
 * Plays word rivals through the server's request handler as three devices would, and checks what
 * each of them hears back. Before each test the world is reset, the clock is faked and the players
 * get sessions whose messages land in one shared map. The helpers send requests, and the tests
 * take the newest message in that map as the state of the game. Time stands still until a test
 * lets it pass. The first test follows a game from match to rematch, the second covers clocks,
 * leaving and tickets.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { chooseMove } from '../../rules/chooseMove';
import { replay } from '../../rules/replay';
import { everydayWordsOf, wordsOf } from '../../rules/words/wordsOf';
import { tokenOf } from '../accounts';
import { controls } from '../control';
import { handle } from '../handle';
import { stars } from '../leaderboards/starsOfTheWeek';
import { playerById } from '../players';
import { openSession } from '../realtime';
import { currentWorld } from '../worlds';
import type { RivalsAnswer, RivalsRecord } from './rivalsRecord';

const kGreta = 102;
const kLeo = 103;
const kKofi = 111;
/**
 * What a player holds after the reset; a game costs one.
 */
const kTickets = 5;
/**
 * Has to be a quick play event that runs in the world chosen below, or `join` answers 404.
 */
const challenge_id = 7401;

/** What each player's device has heard of word rivals. */
const heard = new Map<number, { event: string; data: Required<RivalsAnswer> }[]>();
/**
 * Undefined until the player has heard something, so a match must come before the first use.
 */
const last = (id: number) => heard.get(id)!.at(-1)!;

/**
 * Loaded once, before any test fakes the timers.
 */
const [words, everyday] = await Promise.all([wordsOf('en'), everydayWordsOf('en')]);

beforeEach(() => {
  currentWorld().reset('everyday');
  vi.useFakeTimers();
  for (const id of [kGreta, kLeo, kKofi]) {
    heard.set(id, []);
    // Keeps the messages of word rivals alone: for other lines the pattern yields nothing, `json`
    // stays undefined and the line is dropped.
    const send = (line: string) => {
      const [, json] = /^ipub type:hubix\|wr_game msg:(.*)/.exec(line) ?? [];
      if (json) heard.get(id)!.push(JSON.parse(json) as ReturnType<typeof last>);
    };
    // Only `send` does anything here; the other members just complete the connection that a
    // session asks for.
    openSession({ send, query: {}, headers: {}, close() {}, cut() {}, onMessage() {}, onClose() {} }, tokenOf({ id }));
  }
});
afterEach(() => vi.useRealTimers());

/**
 * The async variant lets promises settle between timers, which the server's loops need: they set
 * their next timer only after awaited work.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * kSecondInMillis);

/**
 * The route is written as in the services, "METHOD path", and split at the space.
 */
async function ask<Body = RivalsAnswer>(id: number, route: string, body?: object, query = {}) {
  const [method = '', path = ''] = route.split(' ');
  const answer = await handle({
    method,
    path: `hubix/${path}`,
    query,
    body,
    headers: { authorization: tokenOf({ id }) },
  });
  return { status: answer!.status, body: answer!.body as Body };
}
const join = (id: number, more = {}) => ask(id, 'POST word_rivals/join', { challenge_id, ...more });
const start = (id: number, { id: game_id }: RivalsRecord) =>
  ask(id, 'POST word_rivals/start', { challenge_id, game_id });
const press = (name: string, value: unknown = null) =>
  controls['PUT switch']!({ body: { service: 'Word rivals', name, value } });
const ticketsOf = async (id: number) => (await ask<{ energy: number }>(id, 'GET users/current_energy')).body.energy;
/**
 * Scores are kept by `plid`, not by `id`; whoever has none counts as 0.
 */
const starsOf = (id: number) => stars.weekOf()!.scores.get(playerById(id)!.plid) ?? 0;

/**
 * Joining needs no time to pass, since the second search finds the first at once. Whoever joins
 * first also moves first, unless only the other is a newcomer. The record returned is the one
 * after both have started.
 */
async function meet(one: number, other: number, more = {}): Promise<RivalsRecord> {
  await join(one, more);
  await join(other, more);
  const { game } = last(one).data;
  expect(last(other).data.game.id).toBe(game.id);
  await start(one, game);
  await start(other, game);
  return last(one).data.game;
}

/**
 * Works out the move from the record alone, as a device would, and sends it for whoever's turn it
 * is. The constant in place of chance makes the choice repeatable.
 */
const play = (game: RivalsRecord) => {
  const header = { game_id: game.id, user_id: game.current_move_user_id, move_index: game.moves_count };
  const move = { ...header, ...chooseMove(replay(game), words, everyday, () => 0) };
  return ask(header.user_id, 'POST moves', { game_type: 'WordGame', move });
};
const take = (id: number, { id: game }: RivalsRecord, tile_id: unknown) =>
  ask(id, `PUT games/${game}`, { game_data: { intermediate_state: { tile_id } } });

it('lets two devices play a whole game, and meet again', async () => {
  const begun = await meet(kGreta, kLeo);
  expect(begun).toMatchObject({ moves: [], current_move_user_id: kGreta });
  const [greta, leo] = [starsOf(kGreta), starsOf(kLeo)];

  // Repeated requests lead to the same game, which is paid once.
  await join(kGreta);
  // Greta has started already: the second start must not take another ticket, so both players end
  // at 4 of 5.
  await start(kGreta, begun);
  expect(last(kGreta).data.game.id).toBe(begun.id);
  expect([await ticketsOf(kGreta), await ticketsOf(kLeo)]).toEqual([kTickets - 1, kTickets - 1]);

  let draftCount = 0;
  // The record is read anew after each request, also after `continue`, so the loop goes on from
  // what the server last told Greta.
  for (let game = begun; !game.is_over; game = last(kGreta).data.game) {
    const { pending_draft_move: draft, word_rivals_timestamp: clock } = game.game_data;
    if (!draft) {
      expect((await play(game)).status).toBe(200);
      continue;
    }
    draftCount += 1;
    // During a draft `current_move_user_id` already names who moves next, so whoever takes the
    // tile is read from the last move.
    const mover = game.last_move!.user_id;
    const rival = game.users.find(({ id }) => id !== mover)!.id as number;
    expect(clock).toMatchObject({ drafting_timestamp: { user_id: mover } });
    const [, { tile_id } = { tile_id: 0 }] = draft.choices;
    // While a draft is pending no word can be played, the other player cannot take the tile, and
    // 99 is not among the choices.
    if (draftCount === 1) {
      expect((await play(game)).status).toBe(412);
      expect((await take(rival, game, tile_id)).status).toBe(412);
      expect((await take(mover, game, 99)).status).toBe(412);
    }
    expect((await take(mover, game, tile_id)).status).toBe(200);
    // An offer holds for one answer, even where another place is still to be filled.
    expect((await take(mover, game, tile_id)).status).toBe(412);
    expect(last(kLeo)).toMatchObject({
      event: last(kLeo).data.game.game_data.pending_draft_move
        ? 'word_rivals_pending_draft_move'
        : 'word_rivals_game_update',
    });
  }
  const { game } = last(kLeo).data;
  // The 20 moves of both players are followed by one that ends the game, which makes 21.
  expect([draftCount > 20, game.moves_count]).toEqual([true, 21]);
  const winner = game.last_move!.to_x;
  // The closing move carries the winner's id in `to_x`. With 102 there Greta gains 5 stars and Leo
  // 1; an id of neither player means a draw, with 3 for each.
  const gains = { [kGreta]: [5, 1], [kLeo]: [1, 5] }[winner] ?? [3, 3];
  expect([starsOf(kGreta) - greta, starsOf(kLeo) - leo]).toEqual(gains);
  const { body } = await ask<{ games: object[] }>(kGreta, 'GET games');
  expect(body.games).not.toContainEqual(expect.objectContaining({ id: game.id }));

  const status = () => ask(kGreta, 'GET word_rivals/status', undefined, { challenge_id, game_id: String(game.id) });
  expect((await status()).status).toBe(200);
  // Somebody else who looks for a rival meanwhile gets neither of them.
  await join(kKofi);
  // Kofi is still searching, but for the first 6 seconds a search that names a previous game meets
  // only one that names the same game.
  expect((await meet(kLeo, kGreta, { previous_game_id: game.id })).id).not.toBe(game.id);
  await pass(60);
  expect((await status()).status).toBe(412);
});

it('goes on without whoever lets the time run out, and ends without whoever leaves', async () => {
  await join(kGreta);
  await join(kKofi, { is_ftue: true });
  const { game } = last(kKofi).data;
  // Greta searched first, yet the newcomer gets the first turn.
  expect([game.current_move_user_id, game.client_data_storage.ftue_game]).toEqual([kKofi, true]);
  await start(kKofi, game);
  // With one player missing no clock runs after 9 seconds; 2 seconds later the game has begun and
  // Kofi can play.
  await pass(9);
  expect(last(kKofi).data.game.game_data.word_rivals_timestamp).toBeUndefined();
  // Greta’s device does not come.
  await pass(2);
  await play(last(kKofi).data.game);
  const clockOf = ({ game_data }: RivalsRecord) =>
    Object.values(game_data.word_rivals_timestamp ?? {}).map(({ timestamp }) => timestamp - Date.now() / 1000);
  expect(clockOf(last(kKofi).data.game)).toEqual([20]);
  const { places = 0 } = replay(last(kKofi).data.game).draft ?? {};
  // Each empty place has a clock of 20 seconds, so 22 for each outlast them all, and Kofi's rack
  // is full again without a choice of his.
  await pass(22 * places);
  expect(replay(last(kKofi).data.game).racks[0]).toHaveLength(7);

  await pass(31);
  expect(last(kKofi)).toMatchObject({ event: 'word_rivals_auto_pass_move', data: { game: { is_over: false } } });
  await pass(32 * 2);
  expect(last(kKofi).data.game).toMatchObject({ is_over: true, last_move: { user_id: kGreta } });
  // Greta never started, so the lost game cost her nothing.
  expect(await ticketsOf(kGreta)).toBe(kTickets);

  // A search and a match end without a trace, a game is lost.
  press('A rival comes', 'at once');
  await join(kLeo);
  await ask(kLeo, 'POST word_rivals/leave', { challenge_id });
  await pass(30);
  expect(heard.get(kLeo)).toEqual([]);

  // The rival comes after half a second, so one second is enough for a match.
  await join(kLeo);
  await pass(1);
  const { game: match } = last(kLeo).data;
  await ask(kLeo, 'POST word_rivals/leave', { challenge_id });
  expect([(await start(kLeo, match)).status, await ticketsOf(kLeo)]).toEqual([412, kTickets]);

  await join(kLeo);
  await pass(1);
  const next = last(kLeo).data.game;
  await start(kLeo, next);
  await ask(kLeo, 'POST word_rivals/leave', { challenge_id, game_id: next.id });
  expect(last(kLeo).data.game).toMatchObject({ is_over: true, last_move: { from_x: 99, user_id: kLeo } });

  // One ticket went on the game above; four more games use up the rest, and the next search is
  // refused.
  for (let spent = 1; spent < kTickets; spent += 1) {
    await join(kLeo);
    await pass(1);
    await start(kLeo, last(kLeo).data.game);
    await ask(kLeo, 'POST word_rivals/leave', { challenge_id, game_id: last(kLeo).data.game.id });
  }
  expect((await join(kLeo)).status).toBe(402);
});
