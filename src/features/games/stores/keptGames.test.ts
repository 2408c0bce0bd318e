/*
 * Launches the app on a simulated phone and server, and checks how thousands of finished games are
 * stored, restored and fetched. Before each test the phone is reset and finished games are
 * repeated on the server. `written` gathers the lengths of what is stored, `answers` the lengths
 * of the lists sent. Killing the app and launching again shows what came from storage and what had
 * to be asked for.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { repeatFinishedGames } from '@simulator/server/games/games';
import { phone, requests } from '../../../../tools/test/player';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

afterAll(phone.server.close);

/** Lists of games that the server has sent, by their length. */
const answers = () =>
  requests().flatMap(({ title, ...answer }) => (title === kFetch ? JSON.stringify(answer).length : []));
const kFetch = 'GET hubix/games';
/**
 * An answer with more characters than this counts as the whole list, a shorter one as an update.
 */
const kWholeList = 1_000_000;

/** By key, how much has been written of the games. */
let written: Record<string, number[]> = {};

beforeEach(async () => {
  await phone.reset();
  written = {};
  // One entry for each write, so the length of an array says how often its key was written.
  phone.hasWritten = (key, text) => {
    if (key.includes('Game')) (written[key] ??= []).push(text.length);
  };
  repeatFinishedGames(3000);
});

/**
 * `written` is emptied between the kill and the launch, so that it holds only what the new launch
 * writes.
 */
async function playAgain() {
  killApp();
  written = {};
  const { app } = await play();
  return app.get(DomainStoreTypes.Game);
}

it('thousands of finished games are written in small pieces, and only where one has changed', async () => {
  await play();
  const gameStore = await playAgain();
  expect(gameStore.finishedGames.length).toBeGreaterThan(3000);
  const finishedRows = () => Object.keys(written).filter(key => key.startsWith('Finished'));
  // Rows that were restored whole give no reason to write them again.
  expect(finishedRows()).toEqual([]);

  written = {};
  turn('Games', 'Player', 'Greta');
  turn('Games', 'Resigns', null);
  await pass(kSecondInMillis);
  expect(finishedRows()).toHaveLength(1);
  // Two keys, each written once: one finished row, and one key that begins otherwise.
  expect(Object.values(written).map(({ length }) => length)).toEqual([1, 1]);
  expect(Math.max(...Object.values(written).flat())).toBeLessThan(100_000);
});

it('a row of them that cannot be read comes from the server', async () => {
  const { app } = await play();
  const all = app.get(DomainStoreTypes.Game).games.length;
  // One failed row makes `restoreGames` set `highestMoveId` to 0, so the server sends all moves
  // again.
  phone.unreadableRows.add('FinishedGames3');
  expect((await playAgain()).games.length).toBe(all);
  expect(Object.keys(written)).toContain('FinishedGames3');
  // Counted after the repair: the next launch must read the rewritten row and not ask for the
  // whole list again.
  const asked = answers().filter(length => length > kWholeList).length;
  expect((await playAgain()).games.length).toBe(all);
  expect(answers().filter(length => length > kWholeList).length).toBe(asked);
});

it('those of an earlier version, which had them in one row, are still here', async () => {
  await play();
  killApp();
  const rows = await phone.plainStorage.getMany(await phone.plainStorage.getAllKeys());
  // The digit keeps the single row `FinishedGames` out of the match.
  const keys = Object.keys(rows).filter(key => /^FinishedGames\d/.test(key));
  const gameMap = keys.flatMap(key => (JSON.parse(rows[key]!) as { gameMap: object[] }).gameMap);
  await phone.plainStorage.removeMany(keys);
  await phone.plainStorage.setItem('FinishedGames', JSON.stringify({ gameMap }));
  // With all routes failing, the games can come from storage alone.
  phone.server.world.faults = [{ route: '*', status: 0 }];
  // The second launch finds them in rows of their own.
  for (const _ of [1, 2]) expect((await playAgain()).finishedGames.length).toBe(gameMap.length);
  expect((await phone.plainStorage.getItem('FinishedGames'))!.length).toBeLessThan(100);
});

it('arrive once at a first sign-in, however long that takes', async () => {
  const { app, network, signIn } = await playInMemory();
  await pass(kSecondInMillis);
  network.delay = 10 * kSecondInMillis;
  // Not awaited, since the answer arrives only as `pass` moves the time on.
  signIn('Maya').catch(() => {});
  await pass(2 * kMinuteInMillis);
  expect(app.get(DomainStoreTypes.Game).finishedGames.length).toBeGreaterThan(3000);
  expect(answers().filter(length => length > kWholeList)).toHaveLength(1);
  // Further requests were made, so the single whole list is not due to a lack of asking.
  expect(answers().length).toBeGreaterThan(1);
});
