// @vitest-environment jsdom
import { runInAction } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { SoloChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SoloChallengeCreateGameSource } from '../models/SoloChallengeCreateGameSource';
import { phone } from '../../../../tools/test/player';
import { pass, skip, turn } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

/**
 * True starts the event and false ends it. Tests let time pass afterwards, before they look at
 * what the app made of it.
 */
const flash = (runs: boolean) => turn('Flash ladder', 'A flash ladder runs', runs);

async function play() {
  const game = await playAs();
  const { app } = game;
  const navigation = app.get(ServiceTypes.Navigation);
  const goTo = (route: NavigationRouteName) => runInAction(() => (navigation.currentRoute = route));
  // Each test begins on the board, where the introduction is not due. Only a change to GameList
  // can bring it up.
  goTo(NavigationRouteName.Gameboard);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  return { ...game, goTo, dialogs, series: app.get(ScreenStoreTypes.FlashSoloChallenge) };
}

it('introduces itself on home, once for each event', async () => {
  const { dialogs, goTo, series } = await play();
  // The spy still calls the real method, so the id of the event is stored as in the app. Without
  // that, the second visit would count another call.
  const show = vi.spyOn(series, 'showFlashSoloChallengeAvailableDialog');
  flash(true);
  await pass(5000);
  expect(show).not.toHaveBeenCalled();
  // The counts add up over the rounds: the first visit makes 1, a visit without an event leaves it
  // at 1, and a new event makes 2.
  for (const [event, count] of [
    [() => {}, 1],
    [() => flash(false), 1],
    [() => flash(true), 2],
  ] as const) {
    event();
    await pass(5000);
    goTo(NavigationRouteName.GameList);
    await pass(10_000);
    expect(show).toHaveBeenCalledTimes(count);
    for (const dialog of dialogs.dialogsOnScreen) void dialog.dismiss();
    await pass(5000);
    // Leaving home turns the condition false, so that the next visit can make it true again and
    // set off the watch.
    goTo(NavigationRouteName.Gameboard);
    // One piece of news a day.
    await skip(kDayInMillis);
  }
});

it('tells players who are away a minute after its beginning, unless they do not want to know', async () => {
  const { app, series } = await play();
  const notices = app.get(DomainStoreTypes.LocalNotification);
  const [set, cancel] = [
    vi.spyOn(notices, 'scheduleLocalNotification'),
    vi.spyOn(notices, 'cancelLocalNotificationsByType'),
  ];
  const type = SoloChallengeNotificationType.FlashSoloChallengeAvailable;
  const settings = app.get(DomainStoreTypes.Settings);
  settings.setOptedIntoSoloChallengeNotifs(false);
  expect(cancel.mock.calls.map(([, cancelled]) => cancelled)).toContain(type);
  settings.setOptedIntoSoloChallengeNotifs(true);
  // The first call for this type, if there is one. Calls for other kinds of notice go through the
  // same method.
  const notice = set.mock.calls.find(([{ identifier }]) => identifier.type === type)?.[0];
  const [ladder] = series.soloChallengeStore.upcomingSoloChallenges;
  expect(notice?.text?.message).toContain('Quick Dash');
  // A precision of -3 allows a difference of less than 500 ms from the 60,000 ms expected.
  expect(notice!.date.getTime() - ladder!.challengeModel.startTime).toBeCloseTo(kMinuteInMillis, -3);
  // Opting out has already cancelled this type once. Without the clearing, that call would fail
  // the last check.
  cancel.mockClear();
  await skip(5 * kDayInMillis);
  await pass(2 * kMinuteInMillis);
  // Its event has begun, whether or not the app knows it yet.
  expect(cancel.mock.calls.map(([, cancelled]) => cancelled)).not.toContain(type);
});

it('a game that outlives its ladder goes on against the same bot', async () => {
  const { app, series } = await play();
  flash(true);
  await pass(5000);
  // Not awaited yet: time has to pass first, or a step in it that waits for the clock could hold
  // up the test.
  const created = series.createGame(0, SoloChallengeCreateGameSource.LadderFree);
  await pass(5000);
  const game = (await created)!;
  const { GameboardGameSerializer } = await import('@/features/board');
  // Reads the bot's name in two ways, from the common store and from the last user of the
  // serialised game, as both have to outlive the ladder.
  const bots = () => [
    app.get(ScreenStoreTypes.SoloChallengeCommon).botInGame(game)?.displayName,
    new GameboardGameSerializer(game).users.map(({ displayName }) => displayName).at(-1),
  ];
  const before = bots();
  flash(false);
  await pass(5000);
  // Makes sure that the ladder is really gone, since otherwise the comparison below would prove
  // nothing.
  expect(series.soloChallengeStore.currentChallenge).toBeNull();
  expect([before, bots()]).toEqual([
    ['Quick Dash', 'Quick Dash'],
    ['Quick Dash', 'Quick Dash'],
  ]);
});

it('a wait that the board has skipped is that of its own ladder', async () => {
  const { app, series } = await play();
  const { raise } = await import('@simulator/native/RNAppBridge');
  const free = [app.get(ScreenStoreTypes.SoloChallenge), series].map(store =>
    vi.spyOn(store, 'handleSCBypassTimeRemainingForGoalEvent'),
  );
  flash(true);
  await pass(5000);
  raise('SoloChallengeBypassTimeRemainingForGoal');
  // In the order of the array above: the main ladder handles the event once and the flash ladder
  // not at all, although one is running.
  expect(free.map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
});

it('the end page says that a film comes before the game with a bot that rests', async () => {
  const { app, series } = await play();
  flash(true);
  await pass(5000);
  const board = app.get(ScreenStoreTypes.Gameboard);
  // The promise is left alone because the test looks at the board, where the game has to turn up
  // by itself.
  void series.createGame(0, SoloChallengeCreateGameSource.LadderFree);
  await pass(5000);
  expect(board.attachedGame?.isSoloSeries).toBe(true);
  turn('Solo series', 'Maya wins: 3 stars', null);
  await pass(5000);
  const { serializedModel: page } = app.get(UtilTypes.GameboardSoloChallengeEOGModel);
  // Compares only the two named fields, so the page may carry more.
  expect(page?.next).toMatchObject({ name: 'Quick Tilde', isForFilm: true });
});
