import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { codesOf, kindOf } from '@simulator/rules/Move';
import { gameById } from '@simulator/server/games/games';
import { makeMove } from '@simulator/server/games/playMove';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { phone, requests } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kMaya = 101;
const kPost = 'POST hubix/moves';
const ownGames = [5001, 5002, 5003] as const;

async function play(name = 'Maya') {
  const stores = await playGame(name);
  const gameStore = stores.app.get(DomainStoreTypes.Game);
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  /** As on the native board. */
  const passIn = async (id: number) => {
    gameboard.open(id);
    gameboard.pass();
    await pass(0);
  };
  return { ...stores, gameboard, gameStore, passIn };
}

const posted = () => requests().filter(({ title }) => title === kPost);
/** How many moves the server knows of each game. */
const onServer = () => ownGames.map(id => gameById(id)!.moves.length);
const plusOne = (counts: readonly number[]) => counts.map(count => count + 1);

it('moves made without network go out in order and once each, after a restart too', async () => {
  const before = onServer();
  const { gameStore, passIn, setOnline } = await play();
  setOnline(false);
  for (const id of ownGames) await passIn(id);
  const standings = () => ownGames.map(id => gameStore.getGame(id)!.isLocalPlayersTurn);
  expect(standings()).toEqual([false, false, false]);
  await pass(kMinuteInMillis);
  expect(onServer()).toEqual(before);

  killApp();
  const { setOnline: connect } = await play();
  connect(true);
  await pass(kMinuteInMillis);
  expect(onServer()).toEqual(plusOne(before));
  const sent = posted().map(({ body }) => (body as { move: { game_id: number } }).move.game_id);
  expect(sent).toEqual(ownGames);
});

it('a move whose answer was lost is there once and counts once, and nobody hears of a fault', async () => {
  const before = onServer();
  const { app, gameStore, passIn } = await play();
  const counted = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(PyxoEvent.PostHubixMoves, ({ move }) => counted(move?.id));
  phone.server.world.faults = [{ route: kPost, status: 0, times: 1, isDone: true }];
  await passIn(5001);
  await pass(kMinuteInMillis);
  expect(onServer()[0]).toBe(before[0]! + 1);
  expect(gameStore.getGame(5001)!.hasPendingMove).toBe(false);
  expect(counted.mock.calls).toEqual([[gameById(5001)!.moves.at(-1)!.id]]);
});

it.each([400, 401, 403, 404, 408, 410, 412, 421, 422, 425, 426, 429])('one %s takes back no word', async status => {
  const before = onServer();
  const { gameStore, passIn } = await play();
  phone.server.world.faults = [{ route: kPost, status, times: 1 }];
  await passIn(5001);
  await pass(kSecondInMillis);
  expect([posted().length, gameStore.getGame(5001)!.isLocalPlayersTurn]).toEqual([1, false]);
  await pass(kMinuteInMillis);
  expect([onServer()[0], gameStore.getGame(5001)!.hasPendingMove]).toEqual([before[0]! + 1, false]);
});

it('what somebody else has played on this device is not sent again and again', async () => {
  const { app } = await play();
  const { nativeGames } = await import('@simulator/native/nativeGames');
  const { moveSender } = await import('@simulator/native/gameboard/theBoard');
  const { moves, playerIds } = gameById(5001)!;
  const user_id = playerIds.find(id => id !== kMaya)!;
  const move = {
    ...codesOf.pass(),
    id: 0,
    game_id: 5001,
    user_id,
    move_index: moves.length,
    created_at: '',
    points: 0,
  };
  moveSender.send(move as never);
  await pass(3 * kMinuteInMillis);
  expect(posted()).toHaveLength(2);
  expect(nativeGames.all.find(({ id }) => id === 5001)!.moves).toHaveLength(moves.length);
  expect(app.get(DomainStoreTypes.MoveCreation).isMoveWaiting).toBe(false);
});

it.each([
  ['the app ended', false],
  ['the answer to the move before was lost', true],
])('who gives up after a move loses the game, though %s', async (_, isOnline) => {
  const before = onServer();
  const { gameboard, passIn, setOnline } = await play();
  setOnline(isOnline);
  // After six attempts the native part has to send the request again.
  phone.server.world.faults = [{ route: kPost, status: 503, times: 6 }];
  await passIn(5001);
  await pass(kSecondInMillis);
  gameboard.resign();
  await pass(kSecondInMillis);
  if (!isOnline) {
    killApp();
    phone.server.world.faults = [];
    await play();
  }
  await pass(3 * kMinuteInMillis);
  const { moves } = gameById(5001)!;
  expect(moves.slice(before[0]).map(move => [move.user_id, kindOf(move)])).toEqual([
    [kMaya, 'pass'],
    [kMaya, 'resign'],
  ]);
});

it('who gives up without network loses the game, though the opponent has moved since', async () => {
  const { gameboard, gameStore, setOnline } = await play();
  setOnline(false);
  gameboard.open(5007);
  gameboard.resign();
  await pass(kSecondInMillis);
  await turn('Games', 'Player', 'Greta');
  await turn('Games', 'Moves now', null);
  setOnline(true);
  await pass(kMinuteInMillis);
  const last = gameById(5007)!.moves.at(-1)!;
  expect([last.user_id, kindOf(last), gameStore.getGame(5007)!.moves.length]).toEqual([kMaya, 'resign', 10]);
});

it('the end of a game that the native part has lost is forgotten', async () => {
  const { gameboard, setOnline } = await play();
  setOnline(false);
  gameboard.open(5001);
  gameboard.resign();
  await pass(kSecondInMillis);
  const { nativeGames } = await import('@simulator/native/nativeGames');
  nativeGames.keepOnly([5002]);
  killApp();
  const { gameStore } = await play();
  expect(gameStore.getGame(5001)!.isLocalPlayersTurn).toBe(true);
});

/** The opponent gives up, and the device does not hear of it. */
async function resignUnseen(): Promise<void> {
  await turn('Moves', 'Hide live moves', true);
  const game = gameById(5001)!;
  makeMove(
    game,
    game.playerIds.find(id => id !== kMaya)!,
    { ...codesOf.resign(), points: 0 },
  );
}

it.each([
  ['a wrong echo', () => turn('Moves', 'Echo another move', true)],
  ['a move on a stale board', resignUnseen],
])('after %s the game is as the server has it', async (_, disturb) => {
  const { gameStore, passIn } = await play();
  await disturb();
  await passIn(5001);
  await pass(5 * kSecondInMillis);
  const ids = gameStore.getGame(5001)!.moves.map(move => move?.id);
  expect(ids).toEqual(gameById(5001)!.moves.map(({ id }) => id));
});

it('moves that wait at a sign-out never go out for the next player', async () => {
  const before = onServer();
  const { loginStore, passIn, signIn } = await play();
  phone.server.world.faults = [{ route: kPost, status: 503 }];
  for (const id of ownGames) await passIn(id);
  await pass(kSecondInMillis / 10);
  void loginStore.attemptLogout();
  // It tries once more.
  await pass(5 * kSecondInMillis);
  const count = posted().length;
  phone.server.world.faults = [];
  void signIn('Greta');
  await pass(kMinuteInMillis);
  expect(onServer()).toEqual(before);
  expect(posted()).toHaveLength(count);
});
