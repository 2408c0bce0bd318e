/*
 * Plays the return of a player through the whole app in memory, against the simulated server: Maya
 * signs in after forty days, asks for her gift, loses answers, leaves and starts again. Each
 * helper that opens the app hands back the stores of that one run, so after `reopen` a test has to
 * read from the new result. Phone and server start over before each test. Nothing here waits by
 * the clock: `pass` lets the time go by that requests and repeats need.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { controls } from '@simulator/server/control';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

/**
 * The user id that a move must carry to count as Maya's.
 */
const kMaya = 101;

async function open(isNew = false) {
  const played = await playInMemory();
  // Not awaited, since signing in needs the time that passes on the next line. Without `isNew`
  // nobody signs in, and the app goes by what the device has kept.
  if (isNew) void played.signIn('Maya');
  await pass(5000);
  const { app } = played;
  return {
    ...played,
    rux: app.get(DomainStoreTypes.ReturnUserExperience),
    economyStore: app.get(DomainStoreTypes.Economy),
    gameStore: app.get(DomainStoreTypes.Game),
  };
}

/** Maya installs the app anew after forty days. */
async function comeBack() {
  await turn('Coming back', 'Maya was away for', '40 days');
  return open(true);
}

/** Closes the app and starts it again. */
async function reopen({ setForeground }: Pick<Awaited<ReturnType<typeof open>>, 'setForeground'>) {
  // The app goes to the background and has a second there before it ends, as when a player leaves
  // it. Stores from before belong to the run that was killed.
  setForeground(false);
  await pass(1000);
  killApp();
  setForeground(true);
  return open();
}

/** The next grants are done, but their answers are lost; or they are refused. */
const disturbGrants = (fault: object) =>
  controls['PUT faults']!({ body: { route: 'POST hubix/packages/grant', ...fault } });

it('gives a gift to whoever was away for long enough, once', async () => {
  const played = await comeBack();
  const { rux, economyStore, userStore } = played;
  // 86,400,000 milliseconds are a day. Rounding takes away the seconds that `open` has let pass on
  // top of the forty days.
  expect([rux.isGiftDue, Math.round(userStore.timeAway! / 86_400_000)]).toEqual([true, 40]);
  const coins = economyStore.coinBalance;
  // Nobody notices that one answer gets lost.
  disturbGrants({ status: 0, isDone: true, times: 1 });
  // The promise can settle only while time passes, so awaiting it here would hold up the test.
  void rux.grantGift();
  await pass(2000);
  // The server did pay at the lost answer, so asking again must not pay twice: that would make
  // 200.
  expect([economyStore.coinBalance - coins, rux.isGiftDue]).toEqual([100, false]);
  expect(rux.giftData!.normalRewards.map(({ grantedCount }) => grantedCount)).toEqual([100, 2, 1]);
  expect(rux.giftData!.specialRewards).toHaveLength(1);
  expect((await reopen(played)).rux.isGiftDue).toBe(false);
});

it('tries again at the next launch what did not arrive, and stops where the server has given it', async () => {
  const first = await comeBack();
  // One lost answer is made up for unseen, as above; four in a row are enough for `grantGift` to
  // give up.
  disturbGrants({ status: 0, isDone: true, times: 4 });
  const coins = first.economyStore.coinBalance;
  // The handler is attached before time passes, so the rejection is never left without one.
  const failure = first.rux.grantGift().catch(() => 'failed');
  await pass(10_000);
  expect([await failure, first.rux.giftData]).toEqual(['failed', undefined]);
  // The purse is right all the same.
  expect(first.economyStore.coinBalance - coins).toBe(100);
  const { rux } = await reopen(first);
  // The player no longer counts as lapsed at this launch, yet the gift is still due: that has
  // outlived the restart.
  expect([rux.isLapserUser, rux.isGiftDue]).toEqual([false, true]);
  rux.grantGift().catch(() => {});
  await pass(2000);
  expect([rux.isGiftDue, rux.rewardState.grantFailed]).toEqual([false, false]);
});

it('keeps the gift for players who leave before it has come', async () => {
  const { rux } = await reopen(await comeBack());
  expect([rux.isLapserUser, rux.isGiftDue]).toEqual([false, true]);
});

it('thins the games list until the player is back in play', async () => {
  let played = await comeBack();
  const { gameStore, rux } = played;
  const gameId = gameStore.getActiveGames()[0]!.id;
  // `move` is spread last, so each call below can spoil just one field of an otherwise fitting
  // move.
  const answer = (move: object) =>
    played.app
      .get(ServiceTypes.EventEmitter)
      .emit<string>(PyxoEvent.PostHubixMoves, { move: { id: 7, user_id: kMaya, game_id: gameId, ...move } });
  expect([rux.shouldFilterGame, rux.movesCount]).toEqual([true, 0]);
  const finished = gameStore.games.filter(game => game.isGameOver);
  expect(finished.filter(rux.gameFilter).every(game => game.isLocalPlayerWinner)).toBe(true);
  // At least one finished game has to go, or a filter that lets everything through would pass.
  expect(finished.filter(rux.gameFilter).length).toBeLessThan(finished.length);

  // No id, another player, another game: none of the three may raise the count, which the fitting
  // move then brings to 1.
  for (const other of [{ id: 0 }, { user_id: 102 }, { game_id: 1 }]) answer(other);
  answer({});
  expect(rux.movesCount).toBe(1);
  played = await reopen(played);
  const state = () => [played.rux.shouldFilterGame, played.rux.movesCount];
  expect(state()).toEqual([true, 1]);
  // With the move from before the restart these make three. The third ends the filter and leaves
  // -1 instead of 3, and -1 also holds after the next launch.
  answer({});
  answer({});
  expect(state()).toEqual([false, -1]);
  played = await reopen(played);
  expect(state()).toEqual([false, -1]);
});

it('counts from what the device knew where the first answer comes late', async () => {
  const first = await comeBack();
  // The first two requests fail with 503, so the answer arrives only after the app has been
  // running for a while.
  controls['PUT faults']!({ body: { route: 'GET hubix/users/matching_hubixids', status: 503, times: 2 } });
  // By the time of the answer the server knows that the player is here.
  const { userStore } = await reopen(first);
  await pass(60_000);
  expect(userStore.timeAway).toBeLessThan(60_000);
});
