// @vitest-environment jsdom
import { runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '@/features/energy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { createGame } from '@simulator/server/games/createGame';
import { players } from '@simulator/server/players';
import { disturb, phone } from '../../../tools/test/player';
import { pass, turn } from '../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../tools/test/players';

afterAll(phone.server.close);
phone.addFeatures('ads');
beforeEach(() => phone.reset());

const [kDot, kDash, kComma] = [0, 1, 2];
const press = (name: string, value: unknown = true) => turn('Solo series', name, value);

/** Maya has beaten Dot and Dash. Dash rests, and costs 20 coins or a film; Comma is next, for her only ticket. */
async function play() {
  const game = await playGame();
  runInAction(() => (game.app.get(ServiceTypes.Navigation).currentRoute = NavigationRouteName.GameList));
  const store = game.app.get(DomainStoreTypes.SoloChallenge);
  const ui = game.app.get(ScreenStoreTypes.SoloChallenge);
  const energy = game.app.get(DomainStoreTypes.Energy);
  const economy = game.app.get(DomainStoreTypes.Economy);
  const dialogUIStore = game.app.get(ScreenStoreTypes.Dialog);
  vi.spyOn(game.app.get(DomainStoreTypes.Game), 'openGame').mockReturnValue();
  const watch = vi.spyOn(game.app.get(ScreenStoreTypes.WatchToEarn), 'showWatchToEarn').mockResolvedValue(true);
  const ladder = () => store.currentChallenge!;
  const goal = (index: number) => ladder().getGoalForIndex(index)!;
  const status = (index: number) => ui.ctaStatusOf(goal(index), ladder());
  return {
    ...game,
    store,
    ui,
    watch,
    ladder,
    goal,
    status,
    /** Tickets and coins. */
    held: () => [energy.energy(EnergyType.SoloSeriesEnergy), economy.coinBalance],
    tap: (index: number) => ui.handleGameCreateCTAPress(status(index), goal(index), ladder()),
    titles: () =>
      dialogUIStore.dialogsOnScreen.map(({ render }) => (render() as ReactElement<{ title?: string }>).props.title),
    answer: (isYes: boolean) => {
      const dialog = dialogUIStore.dialogsOnScreen.at(-1)!;
      dialog.setResult(isYes);
      void dialog.dismiss();
    },
  };
}
const games = () => countOf('POST hubix/games');
const unlocks = () => countOf('POST hubix/users/unlock');

it('a ladder says what each goal offers', async () => {
  const { ladder, status, store, ui } = await play();
  expect(store.currentChallengeSequence?.eventName).toBe('Winter climb');
  expect([kDot, kDash, kComma].map(index => [ui.getSoloBotDisplayName(index), status(index)])).toEqual([
    ['Dot', 'MasteryCompleted'],
    ['Dash', 'WatchToEarn'],
    ['Comma', 'Energy'],
  ]);
  expect([ladder().latestPlayableGoalIndex, store.currentChallengeSequence?.latestPlayableGoalIndex]).toEqual([2, 2]);
});

it.each([
  ['it is known late whose they are', 'GET hubix/users/matching_hubixids', 4],
  ['the other devices stay unknown', 'GET storage/private_blobs/:name', 999],
  ['the server gives nothing at first', 'POST hubix/packages/grant', 4],
])('the first tokens come, also where %s', async (_where, route, times) => {
  disturb({ route, status: 503, times });
  const { app } = await playGame();
  await pass(20_000);
  expect(app.get(DomainStoreTypes.SoloChallengeCommon).hasReceivedTokensFTUEGrant).toBe(true);
});

describe('a game for a ticket', () => {
  it('begins once, however often it is pressed; until it is over no other does', async () => {
    const { held, status, store, tap, titles } = await play();
    void tap(kComma);
    void tap(kComma);
    await pass(3000);
    expect([games(), held(), status(kDash), status(kComma)]).toEqual([1, [0, 1250], 'WatchToEarnOccupied', 'Continue']);
    expect(store.mostRecentGame?.game_data).toMatchObject({ challenge_id: 6001, goal_index: 2 });
    void tap(kDash);
    await pass(100);
    expect([titles(), games()]).toEqual([['One bot at a time'], 1]);
  });

  it.each([
    ['is there although its answer was lost', { status: 0, isDone: true }, [0, 1250], 'Continue'],
    ['that the server has not heard of costs nothing', { status: 0 }, [1, 1250], 'Energy'],
    ['costs nothing when it is refused', { status: 409 }, [1, 1250], 'Energy'],
  ])('%s', async (_case, fault, expected, next) => {
    const { held, status, tap } = await play();
    disturb({ route: 'POST hubix/games', ...fault });
    void tap(kComma);
    await pass(20_000);
    expect([held(), status(kComma), games()]).toEqual([expected, next, 1]);
  });

  it('leads to more tickets where another device has spent them', async () => {
    const { held, tap, titles, network } = await play();
    // The word of it is lost.
    network.delay = 5000;
    turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Solo series': 0 } });
    void tap(kComma);
    await pass(30_000);
    expect([held()[0], titles().length]).toEqual([0, 1]);
  });

  it('has no reason to fetch all games anew, on any ladder', async () => {
    phone.addFeatures('solo-challenge');
    turn('Flash ladder', 'A flash ladder runs', true);
    const { held, tap } = await play();
    const fetched = countOf('GET hubix/games');
    void tap(kComma);
    await pass(5000);
    expect([held()[0], countOf('GET hubix/games')]).toEqual([0, fetched]);
  });

  it('says so without a network, and takes nothing', async () => {
    const { held, setOnline, tap, titles } = await play();
    setOnline(false);
    void tap(kComma);
    await pass(2000);
    expect([held(), games(), titles().length]).toEqual([[1, 1250], 0, 1]);
  });
});

describe('a bot that rests', () => {
  it('plays for a film; one that has brought no game counts for the next try', async () => {
    const { app, status, tap, watch, held } = await play();
    const count = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
    watch.mockResolvedValueOnce(false);
    void tap(kDash);
    await pass(2000);
    press('Refuse the next game');
    void tap(kDash);
    await pass(5000);
    const films = count.mock.calls.map(([record]) => record).filter(({ counter }) => counter === 'watch_to_earn');
    expect(films.map(({ kingdom, class: isSeen }) => [kingdom, isSeen])).toEqual([
      ['grant', 'no'],
      ['grant', 'yes'],
    ]);
    expect([games(), status(kDash)]).toEqual([1, 'Free']);
    // The app tells the server of films through the device, which plays none here.
    expect([watch.mock.calls.length, held()]).toEqual([2, [1, 1250]]);
  });

  it('plays for coins after a question, once, and keeps no coins for a game that did not come', async () => {
    const { answer, held, status, ui, goal, ladder, titles } = await play();
    const pay = () => ui.createGameAfterPayToPlay(kDash, ladder());
    press('Refuse the next game');
    void pay();
    void pay();
    await pass(100);
    expect([titles(), status(kDash)]).toEqual([['Play right now?'], 'Pay']);
    answer(true);
    await pass(5000);
    expect([unlocks(), games(), held(), status(kDash)]).toEqual([1, 1, [1, 1230], 'Free']);
    void ui.handleGameCreateCTAPress('Free', goal(kDash), ladder());
    await pass(5000);
    expect([unlocks(), games(), held(), status(kDash)]).toEqual([1, 2, [1, 1230], 'Continue']);
  });

  it.each([
    ['went through although its answer was lost', { status: 0, isDone: true }, 1230, 'Continue'],
    ['costs nothing where the server has not heard of it', { status: 0 }, 1250, 'WatchToEarn'],
  ])('a payment that %s', async (_case, fault, coins, next) => {
    const { held, ladder, status, ui } = await play();
    disturb({ route: 'POST hubix/users/unlock', ...fault });
    void ui.createGameAfterPayToPlay(kDash, ladder(), true);
    await pass(20_000);
    expect([unlocks(), held()[1], status(kDash)]).toEqual([1, coins, next]);
  });

  it('is free when the wait ends during the question', async () => {
    const { answer, held, ladder, status, ui } = await play();
    void ui.createGameAfterPayToPlay(kDash, ladder());
    await pass(2 * kHourInMillis);
    answer(true);
    await pass(5000);
    expect([unlocks(), held()[1], status(kDash)]).toEqual([0, 1250, 'Continue']);
  });

  it('a late answer does not bring a paid wait back', async () => {
    const { goal, ladder, network, store, ui } = await play();
    network.delay = 3000;
    void store.refreshChallenge();
    await pass(100);
    network.delay = 0;
    press('Refuse the next game');
    void ui.createGameAfterPayToPlay(kDash, ladder(), true);
    await pass(10_000);
    expect(goal(kDash).nextAttemptRemainingTimeInMillis).toBe(0);
  });
});

describe('when a game is over', () => {
  it('the next bot opens, also where the server’s word of it is lost', async () => {
    const { goal, ladder, status, store, tap } = await play();
    void tap(kComma);
    await pass(3000);
    turn('Challenges', 'Messages', 'do not come');
    press('Maya wins: 3 stars');
    await pass(100);
    expect([store.mostRecentGame?.isGameOver, status(kComma), ladder().latestPlayableGoalIndex]).toEqual([
      true,
      'EnergyOccupied',
      kComma,
    ]);
    await pass(3000);
    expect([goal(kComma).attempt_meta?.stars, status(kComma), status(3)]).toEqual([3, 'MasteryCompleted', 'Energy']);
  });

  it('players who press another bot before it is booked hear that, and the server is asked at once', async () => {
    const { status, tap, titles } = await play();
    void tap(kComma);
    await pass(3000);
    turn('Challenges', 'Messages', 'do not come');
    press('Maya wins: 3 stars');
    await pass(100);
    void tap(kDash);
    await pass(500);
    expect([titles(), status(kComma)]).toEqual([['Almost there'], 'MasteryCompleted']);
  });

  it('a lost one can be played again', async () => {
    const { goal, status, tap } = await play();
    void tap(kComma);
    await pass(3000);
    press('Maya loses');
    await pass(1000);
    expect([goal(kComma).last_attempt_failed, status(kComma)]).toEqual([true, 'Energy']);
  });
});

it('the end page leads on: to the next bot, and to the same again', async () => {
  const { store, tap, ui } = await play();
  turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Solo series': 5 } });
  await pass(100);
  const opponent = () => ui.getSoloBotDisplayName(store.mostRecentGame!.game_data.goal_index!);
  void tap(kComma);
  await pass(3000);
  for (const [result, request, next] of [
    ['1 star', ui.handleAdvanceRequested, 'Tilde'],
    ['Maya loses', ui.handleRematchRequested, 'Tilde'],
  ] as const) {
    press(result);
    await pass(1000);
    void request();
    void request();
    await pass(5000);
    expect([opponent(), store.hasActiveCurrentChallengeGame]).toEqual([next, true]);
  }
  expect(games()).toBe(3);
});

it('the end page leads to the ladder where the bot has given all its stars', async () => {
  const { app, tap, ui } = await play();
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate').mockResolvedValue(undefined as never);
  void tap(kComma);
  await pass(3000);
  press('Maya wins: 3 stars');
  await pass(1000);
  void ui.handleRematchRequested();
  await pass(1000);
  expect(games()).toBe(1);
  expect(navigate).toHaveBeenCalledWith(
    expect.objectContaining({ routeName: NavigationRouteName.SoloChallengeLadder }),
  );
});

it('a game that another device has begun goes on here', async () => {
  const { status } = await play();
  const game = { game_data: { game_lang: 'en', challenge_id: 6001, goal_index: kComma } };
  await createGame(players.now[0]!, { create_type: 'SoloSeries', random_seed: 7, opponent_id: 11, game });
  await pass(3000);
  expect(status(kComma)).toBe('Continue');
});

it('the next player climbs a ladder of their own', async () => {
  const { ladder, loginStore, signIn, store, tap } = await play();
  void tap(kComma);
  await pass(3000);
  void loginStore.attemptLogout();
  await pass(20_000);
  void signIn('Greta');
  await pass(8000);
  // A game that has begun by itself.
  expect(store.gamesForCurrentChallengeSequence.map(({ game_data }) => game_data.auto_start)).toEqual([true]);
  expect([ladder().latestPlayableGoalIndex, ladder().masteryProgress]).toEqual([0, 0]);
});

describe('a link', () => {
  it('spends nothing unasked', async () => {
    const { held, ui } = await play();
    void ui.executeDeepLink();
    await pass(5000);
    expect([games(), held()]).toEqual([0, [1, 1250]]);
  });
});
