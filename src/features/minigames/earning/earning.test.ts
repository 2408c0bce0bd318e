/*
 * Plays the earning of points from end to end against a simulated server: tiles are drawn, words
 * laid, and points sent, delayed, refused or booked. Most tests start from one helper that opens a
 * game and wraps the store's calls for it. They then move time forward and compare the balance on
 * the device, which includes waiting points, with what the server has booked. Server and phone are
 * shared by the tests, so each one depends on the reset before it.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { flipsOf, pointsOf, setPoints } from '@simulator/server/minigames/balances';
import { kReefFlip, kReefShell, kShoreShell } from '@simulator/server/minigames/eventGoods';
import { kReefHunt, kResourceEvent } from '@simulator/server/minigames/plannedMinigames';
import { finishStage } from '@simulator/server/minigames/stages';
import { playerCalled } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, skip } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playGame, refuseOnce } from '../../../../tools/test/players';

afterAll(phone.server.close);
// Without this, points booked by one test would shift the starting balance of 14 points and 3
// flips that others count from.
beforeEach(() => phone.reset());

const kPoints = 'POST hubix/minigames/points';
/** Each of seven tiles counts for both events. */
const kAll = 14;
/**
 * Ids follow the places of the letters, so in "HONEYQ" the H is tile 0 and the Q tile 5. The same
 * place in a later call means the same tile.
 */
const tilesOf = (letters: string, first = 0) =>
  letters.split('').map((letter, index) => ({ id: first + index, letter: letter.charCodeAt(0) }));

/** Maya, or somebody else, with a game against a player. */
async function play(name?: string) {
  const game = await playGame(name);
  const { app } = game;
  const store = app.get(DomainStoreTypes.MinigameEvents);
  const games = app.get(DomainStoreTypes.Game).getActiveGames(each => each.isPvp && each.hasValidUsers);
  const event = store.minigameEvents[0]!;
  // The balance is a list in the order in which balanceOf builds its object: points first, then
  // resources.
  return {
    ...game,
    store,
    event,
    gameId: games[0]!.id,
    /** On the device: what fills the meter, and flips. */
    balance: () => Object.values(store.balanceOf(event)),
    // A refusal comes back as its reason, a string; otherwise only the tiles are returned.
    draw: async (letters: string, guaranteed = 0) => {
      const result = await store.calculateTileEventPointsAndPersist(games[0]!.id, tilesOf(letters), guaranteed);
      return typeof result === 'string' ? result : result.tiles;
    },
    // Letters have to stand where they stood in the draw, since a tile's points are found by its
    // id.
    playTiles: (letters: string) => store.calculateResourceEarnedAndNotifyServer(games[0]!.id, tilesOf(letters)),
  };
}
const maya = () => playerCalled('Maya')!;
/** On the server. */
const booked = () => [pointsOf(maya(), kReefShell), flipsOf(maya(), kReefHunt)];

it('lists the events whose stages are known, and asks once for those of the others', async () => {
  const { store } = await play();
  expect(store.minigameEvents.map(({ localizedThemeName }) => localizedThemeName)).toEqual([
    'Reef Hunt',
    'Shore Pairs',
    'Night Dive',
  ]);
  // The resource event is held apart from the three minigames listed above.
  expect(store.minigameResourceEvent?.challengeId).toBe(kResourceEvent);
  expect(store.getResourceCoinProduct(kReefHunt)?.localizedProductName).toBe('flips');
  await pass(20 * kSecondInMillis);
  expect(store.challengesFetched).toHaveLength(5);
});

it('gives a tile its points once, the same on every device', async () => {
  const { draw, gameId, store } = await play();
  // With every hit certain, the counts are the quantities of the rules: H and Y give 2, Q gives 3
  // and the others 1.
  const first = await draw('HONEYQA', kAll);
  expect(Object.values(first).map(points => (points as Record<string, number>)[kReefShell])).toEqual([
    2, 1, 1, 1, 2, 3, 1,
  ]);
  // This draw guarantees nothing, yet gives the same points, because known tiles are not rolled
  // again.
  expect(await draw('HONEYQA')).toEqual(first);
  await pass(5 * kSecondInMillis);
  // Nothing is left unsent, so the tiles found after the reinstall must have come from the server.
  expect(store.pendingGameModelUpdateRequests.size).toBe(0);

  // Another device begins with what the server knows.
  killApp();
  await phone.reinstall();
  const other = await play();
  const game = other.store.gameOf(gameId)!;
  expect(other.store.getTileEventPointsFromGameModel(game)).toEqual(first);
});

it('rolls alike before the devices have heard of each other', async () => {
  const { rollOf } = await import('./rollOf');
  const rolls = Array.from({ length: 400 }, (_, tile) => rollOf(7, tile, kReefShell));
  expect(rolls).toEqual(rolls.map((_, tile) => rollOf(7, tile, kReefShell)));
  expect(rolls.every(roll => roll >= 0 && roll < 1)).toBe(true);
  // A precision of one digit allows a difference below 0.05, so more than 100 and fewer than 140
  // of the 400 rolls have to lie under 0.3.
  expect(rolls.filter(roll => roll < 0.3).length / 400).toBeCloseTo(0.3, 1);
});

it('turns a full meter into flips, and what is left over counts on', async () => {
  const { balance, draw, playTiles } = await play();
  expect(balance()).toEqual([14, 3]);
  await draw('HONEYQA', kAll);
  // The six tiles carry 2 + 1 + 1 + 1 + 2 + 3 = 10 points. With the 14 before, that is 24: one
  // full meter of 20, 4 left over and 5 flips on top of 3.
  const earnings = await playTiles('HONEYQ');
  expect(earnings?.[kReefShell]).toMatchObject({
    pointsBefore: 14,
    pointsEarned: 10,
    pointsMax: 20,
    resourcesEarned: 5,
  });
  // Read before time moves on, so the points still count as waiting. The same numbers after the
  // booking show that they are not added a second time.
  expect(balance()).toEqual([4, 8]);
  await pass(kSecondInMillis);
  expect([booked(), balance()]).toEqual([
    [4, 8],
    [4, 8],
  ]);
  // These tiles are on the board now.
  expect(await playTiles('HONEYQ')).toBeUndefined();
});

it.each([
  ['without a network', async (game: { setOnline: (isOnline: boolean) => void }) => game.setOnline(false)],
  ['while the server fails', async () => disturb(kPoints, 503)],
  ['where only the answers get lost', async () => disturb(kPoints, 0)],
])('earns %s, and books each word once later, also after a restart', async (_when, trouble) => {
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  const { balance, draw, playTiles } = await play();
  await draw('HONEYQA', kAll);
  await trouble({ setOnline: online => simulatedDevice.change({ online }) });
  await playTiles('HO');
  // The null characters fill places 0 and 1, so N keeps tile id 2. HO brought 3 points, which made
  // 17; these four bring 7 and fill the meter at 24.
  await playTiles('\0\0NEYQ');
  await pass(10 * kSecondInMillis);
  // The device already shows the balance to come, while the server's is unchanged.
  expect([booked(), balance()]).toEqual([
    [14, 3],
    [4, 8],
  ]);
  // The app goes before the trouble ends, so the points can only arrive if the queue outlives the
  // restart.
  killApp();
  mend();
  simulatedDevice.change({ online: true });
  const next = await play();
  await pass(60 * kSecondInMillis);
  // A second booking would show: HO counted twice would leave 7 points, and NEYQ counted twice 11.
  expect([booked(), next.balance()]).toEqual([
    [4, 8],
    [4, 8],
  ]);
  expect(next.store.pendingDoobersEarnedRequests).toEqual([]);
});

it.each([400, 401, 403, 408, 409, 429])('one %s takes away no points, and brings none twice', async status => {
  const { balance, draw, playTiles } = await play();
  await draw('HONEYQA', kAll);
  refuseOnce(kPoints, status);
  await playTiles('HONEYQ');
  await pass(30 * kSecondInMillis);
  // Lost points would leave 14 and 3; points booked twice would make 34, which shows as 14 and 8.
  expect([balance(), booked()]).toEqual([
    [4, 8],
    [4, 8],
  ]);
});

it('lets go of points that the server refuses', async () => {
  const { balance, draw, playTiles, store } = await play();
  await draw('HONEYQA', kAll);
  // Unlike the single refusals above, this status lasts. The entry is dropped after two requests,
  // and the balance falls back from 17 to 14 points.
  disturb(kPoints, 422);
  await playTiles('HO');
  await pass(60 * kSecondInMillis);
  expect([balance(), store.pendingDoobersEarnedRequests, countOf(kPoints)]).toEqual([[14, 3], [], 2]);
});

it('draws fewer points after many, until tomorrow', async () => {
  const { store } = await play();
  // The limit lies between these two values: 39 points keep the full chance, 40 halve it.
  store.eventPointsThrottlingData.set(kReefShell, { earnedSinceTime: Date.now(), pointsEarned: 39 });
  expect(store.getThrottlingMultipler(kReefShell)).toBe(1);
  store.eventPointsThrottlingData.set(kReefShell, { earnedSinceTime: Date.now(), pointsEarned: 40 });
  // Each kind of point has its own count, so the other one keeps its full chance.
  expect([store.getThrottlingMultipler(kReefShell), store.getThrottlingMultipler(kShoreShell)]).toEqual([0.5, 1]);
  // A window ends after exactly one day, with its count still in the map.
  await skip(kDayInMillis);
  expect(store.getThrottlingMultipler(kReefShell)).toBe(1);
});

it('follows what other devices have earned when the player returns', async () => {
  const { balance, setForeground } = await play();
  // Changed on the server alone, so 19 reaches the meter only if the app asks again.
  setPoints(maya(), kReefShell, 19);
  setForeground(false);
  await pass(10 * kSecondInMillis);
  setForeground(true);
  await pass(10 * kSecondInMillis);
  expect(balance()).toEqual([19, 3]);
});

it('leaves the next player nothing', async () => {
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  const { draw, loginStore, playTiles, signIn, store } = await play();
  await draw('HONEYQA', kAll);
  // Offline, the points of the next word stay in the queue, so the logout happens with something
  // still to send.
  simulatedDevice.change({ online: false });
  await playTiles('HONEY');
  // Neither the logout nor the sign-in is awaited; both run while the test moves time forward.
  void loginStore.attemptLogout();
  await pass(20 * kSecondInMillis);
  simulatedDevice.change({ online: true });
  void signIn('Greta');
  await pass(60 * kSecondInMillis);
  expect(store.minigameEvents[0]?.challengeModel.minigame_inventory_resources[kReefFlip]).toBeUndefined();
  // A count of zero shows that the points did not go out under the next player's name either.
  expect([store.pendingDoobersEarnedRequests, countOf(kPoints)]).toEqual([[], 0]);
  expect(store.pendingGameModelUpdateRequests.size).toBe(0);
});

it('the board shows the points of the next event once the first one is complete', async () => {
  const { app, store } = await play();
  const screens = app.get(ScreenStoreTypes.MinigameEvents);
  expect(screens.eventOnBoard?.challengeId).toBe(kReefHunt);
  // The number of stages is not assumed: each turn finishes one on the server and refreshes, until
  // the device sees the event as complete.
  while (!store.getMinigameEvent(kReefHunt)!.isComplete) {
    finishStage(maya(), kReefHunt);
    void store.refreshMinigameEvents(true);
    await pass(kSecondInMillis);
  }
  // The two differ on purpose: the button keeps the completed event, while the board moves on to
  // the next.
  const shown = [screens.hudButtonMinigameEvent, screens.eventOnBoard];
  expect(shown.map(event => event?.localizedThemeName)).toEqual(['Reef Hunt', 'Shore Pairs']);
});

it('answers the board in any case', async () => {
  const { app, gameId } = await play();
  const { nativeModule } = await import('@/core/native/nativeModule');
  const answers: unknown[] = [];
  const bridge = nativeModule<{ callback: unknown }>('RNGameboardBridge');
  // Collects each answer with its callback id in the order given, so a missing, doubled or
  // misplaced one fails the comparison.
  vi.spyOn(bridge as { callback(id: string, text: string): void }, 'callback').mockImplementation((id, text) =>
    answers.push([id, JSON.parse(text)]),
  );
  const screens = app.get(ScreenStoreTypes.MinigameEvents);
  screens.changeEventData(kReefHunt, { hasShownStartOfEventDialog: true });
  await screens.handleTileDraw({ callbackId: 'a' });
  await screens.handleTileDraw({ callbackId: 'b', componentProps: { gameId: 5, tiles: tilesOf('A') } });
  await screens.handleTileDraw({ callbackId: 'c', componentProps: { gameId, tiles: tilesOf('Q') } });
  await screens.handleTilePlay({ callbackId: 'd' });
  await screens.handleTilePlay({ callbackId: 'e', componentProps: { gameId, userId: 102, tiles: [] } });
  // Missing props, an unknown game and a word without tiles are each answered under their own id.
  // Only the tile drawn in the known game comes back with a point.
  expect(answers).toEqual([
    ['a', { tiles: {} }],
    ['b', { gameId: 5, tiles: {} }],
    ['c', { gameId, tiles: { 0: kReefShell } }],
    ['d', {}],
    ['e', {}],
  ]);
});
