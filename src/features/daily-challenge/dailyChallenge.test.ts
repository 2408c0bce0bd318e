import { runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kStoreNoAdsProductId } from '@/core/catalogue/productIds';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { chooseMove } from '@simulator/rules/chooseMove';
import { replay } from '@simulator/rules/replay';
import { friendlyWordsOf, wordsOf } from '@simulator/rules/words/wordsOf';
import { controls } from '@simulator/server/control';
import { boxPackageId } from '@simulator/server/catalogue';
import { purseOf } from '@simulator/server/purses';
import { killApp, pass, skip, turn } from '../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playGame, refuseOnce } from '../../../tools/test/players';
import { phone } from '../../../tools/test/player';
import { claimTypeOf, DailyChallengeSurfacingContext } from './dailyWords';

const { Gameslist } = DailyChallengeSurfacingContext;
const kMove = 'POST hubix/daily_challenges/move';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** The app with its native board. Who was signed in at the last launch still is. */
async function play(name?: string) {
  const game = await playGame(name);
  const { dailyBoards } = await import('@simulator/native/daily/theDailyBoards');
  const { raise } = await import('@simulator/native/RNAppBridge');
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const { app } = game;
  const store = app.get(DomainStoreTypes.DailyChallenge);
  const screenStore = app.get(ScreenStoreTypes.DailyChallenge);
  await pass(kSecondInMillis);
  return {
    ...game,
    dailyBoards,
    gameboard,
    raise,
    screenStore,
    store,
    isBoxOpen: () =>
      app.get(ScreenStoreTypes.Popup).currentDismissUniqueKey?.startsWith('DailyChallengeReward') === true,
    progress: () => store.currentChallenge.dailyChallengeProgress,
    async start() {
      void screenStore.requestStartDailyChallenge(Gameslist);
      await pass(kSecondInMillis);
    },
    /** Lays a word on the board that is open, and answers its points. */
    async playWord() {
      const [board] = dailyBoards.all;
      const position = replay(board!);
      const [words, friendly] = await Promise.all([wordsOf('en'), friendlyWordsOf('en')]);
      const choice = chooseMove(position, words, friendly, () => 0);
      const header = { id: 0, game_id: board!.id, user_id: 101, move_index: position.moveCount, created_at: '' };
      dailyBoards.addMove({ ...choice, ...header });
      await pass(kSecondInMillis);
      return choice.points;
    },
    async next() {
      raise('DailyChallengeNextGameFetch');
      raise('DailyChallengeGameRequest', { anything: true });
      await pass(kSecondInMillis);
    },
  };
}

it('deals boards for one word each, and a board that was left is the next one again', async () => {
  const { dailyBoards, next, playWord, progress, start, store } = await play();
  expect([store.shouldShowOnHome, store.dailyChallengeBoardsAvailable]).toEqual([true, 12]);
  await start();
  const first = dailyBoards.day!.boardId;
  await start();
  expect([dailyBoards.day!.boardId, dailyBoards.all[0]!.moves!.length > 1]).toEqual([first, true]);
  const points = await playWord();
  expect([progress(), store.dailyChallengeBoardsAvailable]).toEqual([points, 11]);
  await next();
  expect([dailyBoards.day!.boardId === first, dailyBoards.day!.progress]).toEqual([false, points]);
  expect(countOf(kMove)).toBe(1);
});

describe('words', () => {
  it('wait for the network, also when the app was closed, and count once each', async () => {
    const { next, playWord, progress, setOnline, start, store } = await play();
    await start();
    setOnline(false);
    let points = await playWord();
    await next();
    points += await playWord();
    expect([progress(), store.unsentWords.length]).toEqual([0, 2]);
    await pass(kSecondInMillis);
    killApp();
    const again = await play();
    expect(again.store.unsentWords).toHaveLength(2);
    again.setOnline(true);
    await pass(5 * kSecondInMillis);
    expect([again.progress(), again.store.unsentWords.length]).toEqual([points, 0]);
    expect(again.store.dailyChallengeBoardsAvailable).toBe(10);
  });

  it('wait for their player, whose session the servers have ended, also when a sign-in is given up', async () => {
    const { loginStore, playWord, progress, signIn, start, store } = await play();
    await start();
    disturb('*', 403);
    const points = await playWord();
    await pass(30 * kSecondInMillis);
    expect(loginStore.isLoggedInToHubix).toBe(false);
    void loginStore.attemptLogout();
    await pass(10 * kSecondInMillis);
    mend();
    void signIn('Maya');
    await pass(kMinuteInMillis);
    expect([progress(), store.unsentWords.length]).toEqual([points, 0]);
  });

  it.each([400, 401, 429])('stay though the server answers one %s', async status => {
    const { playWord, progress, start, store } = await play();
    await start();
    refuseOnce(kMove, status);
    const points = await playWord();
    await pass(30 * kSecondInMillis);
    expect([progress(), store.unsentWords.length]).toEqual([points, 0]);
  });

  it('that the server takes for none hold up no others', async () => {
    const { next, playWord, progress, start, store } = await play();
    await start();
    disturb(kMove, 412);
    await playWord();
    await pass(2 * kSecondInMillis);
    mend();
    await next();
    expect(progress()).toBe(0);
    expect([await playWord(), store.unsentWords.length]).toEqual([progress(), 0]);
  });
});

describe('the goal', () => {
  /** One word away from it. */
  const leadToGoal = async () => {
    turn('Challenges', 'Player', 'Maya');
    turn('Challenges', 'Challenge', '8001 daily_points_200');
    for (let tenths = 0; tenths < 9; tenths += 1) turn('Challenges', 'Add a tenth', null);
    await pass(kSecondInMillis);
  };

  async function reach(game: Awaited<ReturnType<typeof play>>) {
    await leadToGoal();
    await game.start();
    let points = 0;
    while (points < 20) {
      points += await game.playWord();
      if (points < 20) await game.next();
    }
  }

  it('brings a box, also after the next start if it still waits', async () => {
    const game = await play();
    await reach(game);
    expect([game.isBoxOpen(), game.store.currentChallenge.isChallengeComplete]).toEqual([true, true]);
    killApp();
    const again = await play();
    await vi.waitFor(() => expect(again.isBoxOpen()).toBe(true));
  });

  it('opens the boxes of two days one after the other', async () => {
    const purse = purseOf({ id: 101 });
    for (const day of [7998, 7999]) purse.promise(claimTypeOf(day), boxPackageId('mystery_box_bronze_01'));
    const { app } = await play();
    const state = () => app.get(ScreenStoreTypes.Popup).debugGetPopupState();
    // Both are there: one is open, and the other waits for its turn.
    await vi.waitFor(() => expect(state().match(/DailyChallengeReward\d+/g)).toHaveLength(2));
  });

  it('is celebrated where it was reached, and elsewhere only after the next start', async () => {
    const game = await play();
    turn('Challenges', 'Player', 'Maya');
    turn('Challenges', 'Challenge', '8001 daily_points_200');
    turn('Challenges', 'Finish', null);
    await pass(5 * kSecondInMillis);
    expect([game.store.waitingBoxes.length, game.isBoxOpen()]).toEqual([1, false]);
  });

  it('lets players go after ten seconds where the box does not come', async () => {
    const game = await play();
    vi.spyOn(game.store, 'getDailyChallengeMysteryBox').mockReturnValue(undefined);
    await reach(game);
    await pass(8 * kSecondInMillis);
    expect(game.dailyBoards.day!.isGoodbye).toBe(false);
    await pass(2 * kSecondInMillis);
    expect(game.dailyBoards.day!.isGoodbye).toBe(true);
  });
});

it('ends with the boards of the day, and begins anew at midnight, also over an open board', async () => {
  turn('Daily challenge', 'Boards a day', '3');
  const { app, dailyBoards, next, playWord, progress, start, store } = await play();
  const notices = app.get(ScreenStoreTypes.InlineNotification);
  const tell = vi.spyOn(notices, 'showInlineNotification');
  // Other features have their news, too.
  const told = () => tell.mock.calls.filter(([{ uniqueIdentifier }]) => uniqueIdentifier === 'DailyChallengeNewDay');
  await start();
  let points = await playWord();
  await next();
  points += await playWord();
  await next();
  const untilMidnight = new Date().setHours(24, 0, 1, 0) - Date.now();
  await skip(untilMidnight);
  await pass(kMinuteInMillis);
  const yesterday = dailyBoards.day!.boardId;
  expect([progress(), store.dailyChallengeBoardsAvailable]).toEqual([0, 3]);
  points += await playWord();
  expect([progress(), store.freeBoardsRemaining, countOf(kMove)]).toEqual([0, 3, 3]);
  expect(told()).toEqual([]);
  for (const _ of [1, 2, 3]) {
    await next();
    const [notice] = told().map(([{ renderContent }]) => renderContent() as ReactElement<{ message: string }>);
    expect(notice!.props.message).toBe(`You ended yesterday with ${points} points.`);
    expect(dailyBoards.day!.boardId).not.toBe(yesterday);
    await playWord();
  }
  expect(told()).toHaveLength(1);
  expect([store.currentChallenge.limitReached, store.shouldShowFeature, store.shouldShowOnHome]).toEqual([
    true,
    false,
    true,
  ]);
});

it('shows no board without its goal, also a moment after midnight', async () => {
  const { dailyBoards, next, playWord, progress, start } = await play();
  await start();
  await playWord();
  // All players would ask at once for what is new: this one is the last.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await skip(new Date().setHours(24, 0, 1, 0) - Date.now());
  while (progress() > 0) await pass(100);
  await next();
  vi.mocked(Math.random).mockRestore();
  await pass(kSecondInMillis);
  expect(dailyBoards.day).toMatchObject({ progress: 0, goal: 200 });
});

describe('without ads', () => {
  async function playFreeBoards() {
    turn('Economy', 'Gift for', 'Maya');
    turn('Economy', 'Product', kStoreNoAdsProductId);
    turn('Economy', 'Give it', null);
    const game = await play();
    await game.start();
    await game.playWord();
    for (const _ of [1, 2]) {
      await game.next();
      await game.playWord();
    }
    const films = game.app.get(ScreenStoreTypes.WatchToEarn);
    const { default: gameboardBridge } = await import('@simulator/native/RNGameboardBridge');
    const answers = vi.spyOn(gameboardBridge, 'callback').mockReturnValue(undefined as never);
    const dialogUIStore = game.app.get(ScreenStoreTypes.Dialog);
    vi.spyOn(game.app.get(ServiceTypes.Navigation), 'isOnGameboard', 'get').mockReturnValue(true);
    return {
      ...game,
      answers: () => answers.mock.calls.map(([id, text]) => [id, JSON.parse(text)]),
      film: vi.spyOn(films, 'showWatchToEarn'),
      async ask(callbackId: number) {
        game.raise('DailyChallengeW2EOutcomeRequest', { callbackId });
        await pass(kSecondInMillis);
      },
      async close(result?: boolean) {
        const dialog = dialogUIStore.dialogsOnScreen.at(-1)!;
        await Promise.all([dialog.dismiss(result), pass(2 * kSecondInMillis)]);
      },
    };
  }

  it('a film brings three more boards, and the board hears of every other end, too', async () => {
    const { answers, ask, close, film, store } = await playFreeBoards();
    expect([store.freeBoardsRemaining, store.shouldShowFeatureExplained.value]).toEqual([0, true]);
    await ask(7);
    await close();
    film.mockResolvedValueOnce(false);
    await ask(8);
    await close(true);
    film.mockResolvedValueOnce(true);
    await ask(9);
    await close(true);
    expect(answers()).toEqual([
      [7, { watchToEarnOutcomeCode: 'Declined' }],
      [8, { watchToEarnOutcomeCode: 'Declined' }],
      [9, { numMovesGranted: 3, watchToEarnOutcomeCode: 'AcceptedAndWatched' }],
    ]);
    expect(store.freeBoardsRemaining).toBe(3);
  });

  it('a film is offered also where the server has boards only after it, and not before it has answered', async () => {
    const { app, close, screenStore, start, store } = await playFreeBoards();
    const offer = vi.spyOn(screenStore, 'showWatchToEarnDialog').mockResolvedValue();
    const ask = vi.spyOn(app.get(ServiceTypes.DailyChallenge), 'fetchDailyChallengeGame');
    runInAction(() => (store.dailyChallengeGames = []));
    ask.mockRejectedValueOnce(new Error('The line is broken')).mockResolvedValue(undefined as never);
    await start();
    await close();
    expect(offer).not.toHaveBeenCalled();
    await pass(kMinuteInMillis);
    await start();
    expect(offer).toHaveBeenCalledOnce();
  });

  it('no film is offered once all boards of the day are played', async () => {
    turn('Daily challenge', 'Boards a day', '3');
    const { close, screenStore, start, store } = await playFreeBoards();
    const offer = vi.spyOn(screenStore, 'showWatchToEarnDialog');
    await start();
    expect([store.freeBoardsRemaining, store.currentChallenge.limitReached]).toEqual([0, true]);
    await close();
    expect(offer).not.toHaveBeenCalled();
  });

  it('nor by the board, whose last word the server has yet to answer', async () => {
    turn('Daily challenge', 'Boards a day', '3');
    controls['PUT faults']!({ body: { route: kMove, delay: 4 * kSecondInMillis } });
    const { answers, ask, close, screenStore } = await playFreeBoards();
    const offer = vi.spyOn(screenStore, 'showWatchToEarnDialog');
    await ask(7);
    await pass(9 * kSecondInMillis);
    await close();
    expect(offer).not.toHaveBeenCalled();
    expect(answers()).toEqual([[7, { watchToEarnOutcomeCode: 'NotEligible' }]]);
  });
});

it('reminds in the evening, and its link opens a board', async () => {
  const { dailyBoards, playWord, screenStore, start, store } = await play();
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const reminders = () =>
    deviceNotifications.now.scheduled
      .filter(({ message }) => /puzzle/.test(message))
      .map(({ date, message }) => [new Date(date).getHours(), /midnight/.test(message)]);
  const noon = new Date().setHours(36, 0, 0, 0);
  await skip(noon - Date.now());
  await pass(5 * kSecondInMillis);
  expect(reminders()).toEqual([[18, false]]);
  await start();
  await playWord();
  expect(reminders()).toEqual([[18, true]]);
  runInAction(() => (store.localNotifsSettingEnabled = false));
  await pass(kSecondInMillis);
  expect(reminders()).toEqual([]);

  const played = dailyBoards.day!.boardId;
  void screenStore.executeDeepLink();
  await pass(kSecondInMillis);
  expect(dailyBoards.day!.boardId).not.toBe(played);
});

it('reminds in the evening also where the server has told nothing since the night', async () => {
  const planned = ({ app }: Awaited<ReturnType<typeof play>>) =>
    [...app.get(DomainStoreTypes.LocalNotification).plannedNotices.values()].filter(
      ({ feature }) => feature === LocalNotificationFeature.DailyChallenge,
    ).length;
  const evening = await play();
  await skip(new Date().setHours(44, 0, 0, 0) - Date.now());
  await pass(kMinuteInMillis);
  expect(planned(evening)).toBe(1);
  evening.setForeground(false);
  disturb('*', 0);
  await skip(13 * kHourInMillis);
  evening.setForeground(true);
  await pass(kMinuteInMillis);
  expect(planned(evening)).toBe(1);
  killApp();
  const morning = await play();
  await pass(kMinuteInMillis);
  expect(planned(morning)).toBe(1);
  mend();
});
