import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { createGame } from '@simulator/server/games/createGame';
import { games } from '@simulator/server/games/games';
import { players } from '@simulator/server/players';
import { makeMove } from '@simulator/server/games/playMove';
import { controls } from '@simulator/server/control';
import { codesOf } from '@simulator/rules/Move';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { disturb, phone, requests } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const [kMaya, kDot] = [101, 14];

/** Maya begins with few games that wait for her, or with as many as she has. */
async function play(waiting: 'few' | 'as they are' = 'few', fault?: Parameters<typeof disturb>[0]) {
  controls['POST reset']!({ body: {} });
  await turn('Bots', 'Famous visitor', 'nobody');
  await turn('Bots', 'Games that wait for Maya', waiting);
  if (fault) disturb(fault);
  const played = await playGame();
  const { app } = played;
  const gameStore = app.get(DomainStoreTypes.Game);
  return {
    ...played,
    gameStore,
    partnersStore: app.get(DomainStoreTypes.PracticePartners),
    fetchGames: async () => {
      void gameStore.fetchGames({ forceRefresh: true });
      await pass(2000);
    },
  };
}

/** The bots whom the app has asked the server to let begin. */
const begun = () =>
  requests().flatMap(({ title, body }) => {
    const { opponent_id, game } = (body ?? {}) as {
      opponent_id?: number;
      game?: { game_data: { practice_partner?: true } };
    };
    return title === 'POST hubix/games' && game?.game_data.practice_partner ? [opponent_id] : [];
  });

it('lets one bot begin a game for a player with little to do, and the next one only after an answer and a pause', async () => {
  const { fetchGames, gameStore, partnersStore } = await play();
  expect(begun()).toHaveLength(1);
  const game = partnersStore.games.pendingAutostartGame!;
  expect(game).toMatchObject({ isLocalPlayersTurn: true, isCreatedByLocalPlayer: false });
  await pass(2 * kHourInMillis);
  expect(begun()).toHaveLength(1);

  const onServer = games.now.all.find(({ id }) => id === game.id)!;
  makeMove(onServer, kMaya, { ...codesOf.decline(), points: 0 });
  await fetchGames();
  expect(gameStore.getGame(game.id)).toMatchObject({ isDeclinedByLocalPlayer: true });
  await pass(kHourInMillis - 5 * kMinuteInMillis);
  expect(begun()).toHaveLength(1);
  await pass(10 * kMinuteInMillis);
  expect(begun()).toHaveLength(2);
});

it('has one game begun for two devices that ask in the same moment', async () => {
  const { fetchGames, gameStore, partnersStore } = await play('as they are');
  const ask = gameStore.createGame.bind(gameStore);
  vi.spyOn(gameStore, 'createGame').mockImplementationOnce(async wish => {
    // The other device is a little faster, and has chosen another bot.
    await createGame(players.now[0]!, { ...wish, opponent_id: kDot, random_seed: 1 });
    return ask(wish);
  });
  await turn('Bots', 'Games that wait for Maya', 'few');
  await fetchGames();
  await pass(kMinuteInMillis);
  const running = games.now.all.filter(game => 'practice_partner' in game.game_data);
  expect([begun().length, running.length]).toEqual([1, 1]);
  expect(partnersStore.games.pendingAutostartGame?.id).toBe(running[0]!.id);
});

it('counts its attempts anew once the player answers a bot', async () => {
  const { app, partnersStore } = await play();
  const { id } = partnersStore.games.pendingAutostartGame!;
  runInAction(() => (partnersStore.autostartAttemptNumber = 2));
  const move = {
    id: 1,
    game_id: id,
    user_id: kMaya,
    move_index: 1,
    from_x: 7,
    to_x: 8,
    from_y: 7,
    to_y: 7,
    text: 'AT',
  };
  app.get(ServiceTypes.EventEmitter).emit(PyxoEvent.PostHubixMoves, { move });
  await pass(100);
  expect(partnersStore.autostartAttemptNumber).toBe(0);
});

it('leaves a player alone who has enough to do, or wants no such games', async () => {
  const { app, partnersStore, userStore } = await play('as they are');
  expect([begun(), partnersStore.conditions.yourTurnGamesCount > partnersStore.settings.pvpMoveThreshold]).toEqual([
    [],
    true,
  ]);
  runInAction(() => (userStore.currentUser.playing_now_opt_out = 'true'));
  await turn('Bots', 'Games that wait for Maya', 'few');
  void app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
  await pass(10_000);
  expect([
    begun(),
    partnersStore.conditions.isEligibleForAutoGameCreate,
    partnersStore.conditions.yourTurnGamesCount,
  ]).toEqual([[], true, 1]);
});

it.each([
  [412, 1, 'asks again after an hour when the server says no'],
  [500, 4, 'asks three more times when the server is in trouble'],
])('after the status %i, %i times: %s', async (status, count) => {
  await play('few', { route: 'POST hubix/games', status, times: 20 });
  await pass(50 * kMinuteInMillis);
  expect(begun()).toHaveLength(count);
  phone.server.world.faults = [];
  await pass(20 * kMinuteInMillis);
  expect(begun()).toHaveLength(count + 1);
});

it('plays another game after one that has come to its end, once, whatever becomes of the answer', async () => {
  const { fetchGames, gameStore, partnersStore } = await play();
  const { id } = partnersStore.games.pendingAutostartGame!;
  disturb({ route: 'PUT hubix/games/:id', status: 0, times: 20 });
  const onServer = games.now.all.find(game => game.id === id)!;
  makeMove(onServer, kMaya, { ...codesOf.pass(), points: 0 });
  makeMove(
    onServer,
    onServer.playerIds.find(player => player !== kMaya)!,
    { ...codesOf.over(kMaya), points: 0 },
  );
  await fetchGames();
  await pass(kMinuteInMillis);
  expect(begun()).toHaveLength(2);
  expect(partnersStore.games.pendingAutostartGame!.opponent).toBe(gameStore.getGame(id)!.opponent);

  const rematch = games.now.all.find(game => game.id === partnersStore.games.pendingAutostartGame!.id)!;
  makeMove(rematch, kMaya, { ...codesOf.decline(), points: 0 });
  await fetchGames();
  await pass(10 * kMinuteInMillis);
  expect(begun()).toHaveLength(2);
});

it('asks for no second rematch where another device was faster', async () => {
  const { fetchGames, gameStore, partnersStore } = await play();
  const ended = games.now.all.find(({ id }) => id === partnersStore.games.pendingAutostartGame!.id)!;
  const bot = ended.playerIds.find(player => player !== kMaya)!;
  makeMove(ended, kMaya, { ...codesOf.pass(), points: 0 });
  makeMove(ended, bot, { ...codesOf.over(kMaya), points: 0 });
  const ask = gameStore.createGame.bind(gameStore);
  vi.spyOn(gameStore, 'createGame').mockImplementationOnce(async wish => {
    // The other device has yet to mark the old game.
    await createGame(players.now[0]!, { ...wish, random_seed: 1 });
    return ask(wish);
  });
  await fetchGames();
  await pass(kMinuteInMillis);
  const rematch = games.now.all.find(({ id }) => id === partnersStore.games.pendingAutostartGame!.id)!;
  makeMove(rematch, kMaya, { ...codesOf.pass(), points: 0 });
  const count = games.now.all.length;
  await fetchGames();
  await pass(kMinuteInMillis);
  expect(games.now.all).toHaveLength(count);
});

it('lets a bot begin a game for a newcomer after a while, also where nobody experiments with it', async () => {
  controls['POST reset']!({ body: { scenario: 'newcomer' } });
  await turn('Experiments', 'Name', { name: 'PracticePartners', fields: { Variant: undefined } });
  const { userStore } = await playGame();
  expect([userStore.loggedInUser?.type, begun()]).toEqual(['New', []]);
  await pass(15 * kMinuteInMillis);
  expect(begun()).toHaveLength(1);
});

it('knows of its own rematch from the moment in which a game ends', async () => {
  const { gameStore, partnersStore } = await play();
  const game = partnersStore.games.pendingAutostartGame!;
  const onServer = games.now.all.find(({ id }) => id === game.id)!;
  const bot = onServer.playerIds.find(player => player !== kMaya)!;
  makeMove(onServer, kMaya, { ...codesOf.pass(), points: 0 });
  makeMove(onServer, bot, { ...codesOf.over(bot), points: 0 });
  void gameStore.fetchGames({ forceRefresh: true });
  while (!game.isGameOver) await pass(1);
  const rematches = Promise.all([
    partnersStore.autostarts.whenBegunBy(bot),
    partnersStore.autostarts.whenBegunBy(kMaya),
  ]);
  await pass(5000);
  expect(partnersStore.games.pendingAutostartGame).toBeDefined();
  expect(await rematches).toEqual([partnersStore.games.pendingAutostartGame, undefined]);
});
