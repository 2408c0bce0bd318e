// @vitest-environment jsdom
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { allChallenges } from '@simulator/server/challenges/challenges';
import { controls } from '@simulator/server/control';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play, playAs, refuseOnce } from '../../../../tools/test/players';
import { CasualGameStatus } from './models/gameData';
import { CasualGameEventState } from './models/CasualGameEventState';

afterAll(phone.server.close);

// Loaded when first needed, which no clock of a test can wait for.
beforeAll(() =>
  Promise.all([import('./dialogs/CasualGameEventPurchaseConfirmationDialog'), import('@/ui/dialog/error/ErrorDialog')]),
);

type Game = Awaited<ReturnType<typeof play>>;

const kWheel = 7500;
const kRecords = 'POST hubix/casual_games/record_progress';
const { BasicUnlocked, BonusForSale, BonusUnlocked, UnlockForSale } = CasualGameEventState;

function wheelOf({ app }: Game) {
  const store = app.get(DomainStoreTypes.CasualGameEvent);
  const event = () => store.getCasualGameEventById(kWheel)!;
  /** As its page does it. */
  const solve = (number: number) => {
    const { gameData } = event();
    const puzzles = gameData!.puzzles.map(puzzle =>
      puzzle.number === number ? { ...puzzle, status: CasualGameStatus.Complete } : puzzle,
    );
    return store.recordProgress(kWheel, 0, CasualGameStatus.Complete, 9, { ...gameData, puzzles });
  };
  const state = () => store.casualGameEventState(event());
  const solveAll = async (...numbers: number[]) => {
    for (const number of numbers) {
      void solve(number);
      await pass(kSecondInMillis);
    }
  };
  const screens = app.get(ScreenStoreTypes.CasualGameEvent);
  return { store, event, solveAll, state, screens, dialogs: app.get(ScreenStoreTypes.Dialog) };
}
type Wheel = ReturnType<typeof wheelOf>;

/** The app was closed, and she comes back. */
function playAgain() {
  killApp();
  return play();
}

it('opens in phases', async () => {
  const wheel = wheelOf(await playAs('Maya'));
  expect([wheel.state(), wheel.event().numberAvailablePuzzles]).toEqual([BasicUnlocked, 3]);
  await wheel.solveAll(1, 2, 3);
  expect([wheel.state(), wheel.event().progress]).toEqual([UnlockForSale, 3]);
  await skip(4 * kHourInMillis + kMinuteInMillis);
  expect([wheel.state(), wheel.event().numberAvailablePuzzles]).toEqual([BasicUnlocked, 3]);
});

it('keeps what was solved while the server is away, also when the app ends', async () => {
  const wheel = wheelOf(await playAs('Maya'));
  disturb(kRecords, 503);
  await wheel.solveAll(1, 2);
  expect(wheel.event().progress).toBe(2);
  const again = wheelOf(await playAgain());
  expect(again.event().progress).toBe(2);
  mend();
  const later = wheelOf(await playAgain());
  expect([later.event().challengeModel.totalProgress, later.store.unsentRecords.size]).toEqual([2, 0]);
});

it('sends what was solved before the player signs out', async () => {
  const game = await playAs('Maya');
  const { isWorkUnsent } = await import('@/net/login/unsentWork');
  disturb(kRecords, 503);
  await wheelOf(game).solveAll(1);
  await pass(kMinuteInMillis);
  expect(isWorkUnsent()).toBe(true);
  mend();
  const before = countOf(kRecords);
  void game.loginStore.attemptLogout();
  await pass(2 * kSecondInMillis);
  expect(countOf(kRecords)).toBe(before + 1);
});

it('what was solved stays so, though the server refuses it once', async () => {
  const wheel = wheelOf(await playAs('Maya'));
  for (const [index, status] of [400, 403, 429].entries()) {
    refuseOnce(kRecords, status);
    await wheel.solveAll(index + 1);
    expect(wheel.event().progress).toBe(index + 1);
    await pass(30 * kSecondInMillis);
    expect([wheel.event().challengeModel.totalProgress, wheel.store.unsentRecords.size]).toEqual([index + 1, 0]);
  }
});

it('brings what was solved without a network to the server as soon as there is one', async () => {
  const game = await playAs('Maya');
  const wheel = wheelOf(game);
  game.setOnline(false);
  await wheel.solveAll(1);
  await pass(3 * kMinuteInMillis);
  game.setOnline(true);
  await pass(10 * kSecondInMillis);
  expect([wheel.event().challengeModel.totalProgress, wheel.store.unsentRecords.size]).toEqual([1, 0]);
});

describe('opening the next puzzles', () => {
  /** Presses the button of the info dialog, twice, and answers the question about the price. */
  async function buy({ screens, event, dialogs }: Wheel, isWanted = true) {
    const sales = [screens.startPurchaseFlow(event()), screens.startPurchaseFlow(event())];
    await pass(kSecondInMillis);
    const [question] = dialogs.dialogsOnScreen;
    question?.setResult(isWanted);
    void question?.dismiss();
    await pass(kMinuteInMillis);
    void dialogs.dismissAll();
    await pass(kSecondInMillis);
    return Promise.all(sales);
  }
  const purchases = () => countOf('POST hubix/coin_transactions');
  const coinsOf = ({ app }: Game) => app.get(DomainStoreTypes.Economy).coinBalance;

  async function begin() {
    const game = await playAs('Maya');
    const wheel = wheelOf(game);
    await wheel.solveAll(1, 2, 3);
    return { game, wheel };
  }

  it('costs coins once, and they stay open', async () => {
    const { game, wheel } = await begin();
    expect(await buy(wheel, false)).toEqual([false, false]);
    expect(coinsOf(game)).toBe(1250);
    expect(await buy(wheel)).toEqual([true, true]);
    expect([coinsOf(game), purchases(), wheel.state()]).toEqual([1230, 1, BasicUnlocked]);
    expect(wheelOf(await playAgain()).event().numberAvailablePuzzles).toBe(3);
  });

  it('costs nothing where they have opened by themselves meanwhile', async () => {
    const { game, wheel } = await begin();
    const sale = wheel.screens.startPurchaseFlow(wheel.event());
    await pass(kSecondInMillis);
    const [question] = wheel.dialogs.dialogsOnScreen;
    await skip(4 * kHourInMillis + kMinuteInMillis);
    void question!.dismiss(true);
    await pass(kSecondInMillis);
    expect([await sale, coinsOf(game), wheel.dialogs.isShowingDialog]).toEqual([true, 1250, false]);
  });

  it('costs nothing where another device has opened them while this one slept', async () => {
    const { game, wheel } = await begin();
    game.setForeground(false);
    await pass(kMinuteInMillis);
    turn('Word wheel', 'The next phase opens for Maya', null);
    await pass(kMinuteInMillis);
    game.network.delay = 3 * kSecondInMillis;
    game.setForeground(true);
    expect(await buy(wheel)).toEqual([true, true]);
    expect([coinsOf(game), purchases()]).toEqual([1250, 0]);
  });

  it('is paid for once when it fails afterwards', async () => {
    const { game, wheel } = await begin();
    disturb(kRecords, 503);
    expect(await buy(wheel)).toEqual([false, false]);
    expect([coinsOf(game), wheel.state()]).toEqual([1230, UnlockForSale]);
    mend();
    const again = wheelOf(await playAgain());
    expect(await buy(again)).toEqual([true, true]);
    expect([purchases(), again.state(), again.store.paidEvents]).toEqual([1, BasicUnlocked, []]);
  });
});

it('asks for coins, then for a film, and for coins again where there is none', async () => {
  const game = await playAs('Maya');
  const wheel = wheelOf(game);
  const price = () => {
    const info = wheel.screens.pricingInfo(wheel.event());
    return info?.type === 'coin' ? info.package.coin_cost : info?.type;
  };
  await wheel.solveAll(1, 2, 3);
  expect(price()).toBe(20);
  await skip(5 * kHourInMillis);
  await wheel.solveAll(4, 5, 6);
  expect(price()).toBe('watch_to_earn');
  game.app.get(ScreenStoreTypes.WatchToEarn).temporarilyBlockFeatureSpecificW2E = true;
  expect(price()).toBe(20);
});

it('goes on with bonus sets: one is free after each wait', async () => {
  const wheel = wheelOf(await playAs('Maya'));
  await wheel.solveAll(1, 2, 3);
  await skip(5 * kHourInMillis);
  await wheel.solveAll(4, 5, 6);
  await skip(5 * kHourInMillis);
  await wheel.solveAll(7, 8, 9);
  expect([wheel.state(), wheel.event().numberBonusPuzzles]).toEqual([BonusForSale, 0]);
  await skip(5 * kHourInMillis);
  const warmLaunch = () => wheel.store.unlockFreeBonusPuzzles(wheel.event());
  await Promise.all([warmLaunch(), warmLaunch(), pass(kSecondInMillis)]);
  expect([wheel.state(), wheel.event().numberBonusPuzzles]).toEqual([BonusUnlocked, 3]);
  // They count at once: the page's end tells how many there were.
  disturb(kRecords, 503);
  await wheel.solveAll(10, 11, 12);
  expect([wheel.state(), wheel.store.numBonusPuzzleCompleted]).toEqual([BonusForSale, 3]);
});

it.each([
  ['opens its box once all is solved', true],
  ['ends without a dialog where it has none', false],
])('%s', async (_how, hasBox) => {
  await phone.reset();
  const wheel = allChallenges().find(({ id }) => id === kWheel)!;
  if (!hasBox) Object.assign(wheel, { reward: undefined });
  const { app } = await play();
  turn('Word wheel', 'Maya has solved all', null);
  await pass(kMinuteInMillis);
  expect(app.get(ScreenStoreTypes.Dialog).isShowingDialog).toBe(hasBox);
});

it('spends coins on a hint once, also where the answer gets lost', async () => {
  const game = await playAs('Maya');
  const { event, store } = wheelOf(game);
  controls['PUT faults']!({ body: { route: 'POST hubix/casual_games/power_up', status: 0, isDone: true } });
  const hint = store.usePowerup(kWheel);
  await pass(kMinuteInMillis);
  expect([await hint, game.app.get(DomainStoreTypes.Economy).coinBalance]).toEqual([-1, 1240]);
  expect(countOf('POST hubix/casual_games/power_up')).toBe(1);
  // The page shows it on each device.
  const [puzzle] = event().gameData!.puzzles;
  expect(event().gameData!['letters']).toEqual({ [puzzle!.id]: 1 });
});

describe('notices', () => {
  const planned = ({ app }: Game, text: string) => {
    const notices = app.get(DomainStoreTypes.LocalNotification).identifiersModel;
    return [...notices.getNotificationsIdentifiersOfType(LocalNotificationFeature.CasualGame, text)].length;
  };

  it('come for each phase and before the end, once the player has begun', async () => {
    const game = await playAs('Maya');
    const wheel = wheelOf(game);
    expect([planned(game, 'FreePuzzle'), planned(game, 'EndingSoon')]).toEqual([0, 0]);
    await wheel.solveAll(1);
    expect([planned(game, 'FreePuzzle'), planned(game, 'EndingSoon')]).toEqual([2, 1]);
    const again = await playAgain();
    expect([planned(again, 'FreePuzzle'), planned(again, 'EndingSoon')]).toEqual([2, 1]);
  });

  it('go with their player, as do the puzzles', async () => {
    const game = await playAs('Maya');
    const wheel = wheelOf(game);
    await wheel.solveAll(1);
    void game.loginStore.attemptLogout();
    await pass(kMinuteInMillis);
    game.signIn('Greta').catch(() => {});
    await pass(kMinuteInMillis);
    expect([planned(game, 'FreePuzzle'), wheel.event().progress]).toEqual([0, 0]);
  });
});

it('ends under one’s hands: what was solved counts', async () => {
  const game = await playAs('Maya');
  const wheel = wheelOf(game);
  const { gameData } = wheel.event();
  await skip(wheel.event().challengeModel.timeLeft);
  await pass(2 * kMinuteInMillis);
  expect(wheel.store.runningChallenges.length).toBe(0);
  expect(wheel.store.eventListenerDisposable.size).toBe(0);
  const puzzles = gameData!.puzzles.map(each => (each.number === 1 ? { ...each, status: 'complete' } : each));
  const answer = wheel.store.recordProgress(kWheel, 0, 'complete', 9, { puzzles });
  await pass(kSecondInMillis);
  expect(await answer).toMatchObject({ challenge: { progress: [{ progress: 1 }] } });
});
