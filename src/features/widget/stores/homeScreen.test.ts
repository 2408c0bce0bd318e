/*
 * Plays the app in memory against simulated native bridges and checks what reaches the home
 * screen: the number on the app's badge and the data of the widget. The tests begin with
 * playWatched, which starts the app first and only then puts spies on the bridges, so what was
 * written during the start is not recorded. They then change stores, push payloads or move the app
 * between foreground and background, let time go by with pass, and compare the spies' calls with
 * the stores' own values.
 */
import { expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { phone } from '../../../../tools/test/player';
import { killApp, pass } from '../../../../tools/test/playInMemory';
import { disturb, play, playAs } from '../../../../tools/test/players';
import type { WidgetData } from '../widgetData';

// Set before a test starts the app: the tests below need unread conversations and a club with a
// badge count above zero.
phone.addFeatures('chat', 'clubs');

/** The app has played for a while, and what it leaves on the home screen is watched from now on. */
async function playWatched() {
  const played = await playAs('Maya');
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  const { default: widgetBridge } = await import('@simulator/native/RNWidgetBridge');
  const { default: appBridge } = await import('@simulator/native/RNAppBridge');
  // The spies record calls and still let them through, so getAppBadgeCount goes on answering with
  // what was set.
  const saved = vi.spyOn(widgetBridge as { saveWidgetData(data: WidgetData): void }, 'saveWidgetData');
  const pushed = vi.spyOn(widgetBridge as { handleYourTurnPNData(data: WidgetData): void }, 'handleYourTurnPNData');
  const counts = vi.spyOn(appBridge, 'setAppBadgeCount');
  // The tests read the outcome right after a push, with no pass between, so its handling has to be
  // synchronous.
  const push = (payload: object) =>
    played.app.get(ServiceTypes.EventEmitter).emit(HybridAppEvents.GetWidgetDataForYourMovePN, payload);
  return { ...played, simulatedDevice, appBridge, saved, pushed, counts, push };
}

it('shows what waits for the player, writes a burst once, and leaves nothing of a player who has gone', async () => {
  const { app, appBridge, counts, saved } = await playWatched();
  const waiting = app.get(ScreenStoreTypes.AppBadge);
  expect(await appBridge.getAppBadgeCount()).toBe(waiting.badgeCount);
  expect(waiting.gameCount).toBeGreaterThan(2);
  expect(waiting.unreadConversationsCount).toBeGreaterThan(0);

  const before = waiting.badgeCount;
  const results = app.get(ScreenStoreTypes.GameList).getGamesInSection('Results');
  for (const game of results.slice(0, 2)) app.get(DomainStoreTypes.Game).hideGame(game);
  await pass(1000);
  // Two games hidden in a row make one write with the final number: from 9 that is [[7]], not
  // [[8], [7]].
  expect(counts.mock.calls).toEqual([[before - 2]]);
  // The hidden games came from the results, which change the badge but not the widget's data.
  expect(saved.mock.calls).toEqual([]);

  void app.get(DomainStoreTypes.Login).attemptLogout();
  await pass(5000);
  expect(counts.mock.lastCall).toEqual([0]);
  // Empty lists are written over the old data; writing nothing would leave the former player's
  // games in the widget.
  expect(saved.mock.lastCall).toEqual([{ yourTurnGames: [], otherGameModes: [], pvpGameModes: [] }]);
});

it('leaves the number that a notification has raised until it knows what waits in the club, too', async () => {
  const first = await playWatched();
  const { badgeCount } = first.app.get(ScreenStoreTypes.AppBadge);
  // Without a share from the club the number would be complete at once, and the test would prove
  // nothing.
  expect(first.app.get(ScreenStoreTypes.Guilds).guildAppBadgeCount).toBeGreaterThan(0);
  first.appBridge.setAppBadgeCount!(badgeCount + 1);
  killApp();
  disturb('GET guilds/v3/app/:app/guild/:guild/request/full', 503);
  await play();
  // Imported again after the restart instead of using first.appBridge.
  const { default: appBridge } = await import('@simulator/native/RNAppBridge');
  expect(await appBridge.getAppBadgeCount()).toBe(badgeCount + 1);
  await pass(10_000);
  expect(await appBridge.getAppBadgeCount()).toBeLessThan(badgeCount + 1);
});

it('corrects the number when the player leaves, for what notifications have raised in vain', async () => {
  const { app, appBridge, setForeground } = await playWatched();
  setForeground(false);
  await pass(1000);
  const { badgeCount } = app.get(ScreenStoreTypes.AppBadge);
  // Raised by one in the background, as a notification would do while the app cannot recount.
  appBridge.setAppBadgeCount!(badgeCount + 1);
  setForeground(true);
  await pass(5000);
  setForeground(false);
  // No time passes after the app has left the foreground, so the correction may not wait for a
  // delay.
  expect(await appBridge.getAppBadgeCount()).toBe(badgeCount);
});

it('tells a widget everything as soon as there is one, and works nothing out before', async () => {
  const { app, saved, simulatedDevice } = await playWatched();
  simulatedDevice.change({ hasWidget: false });
  const build = vi.spyOn(app.get(ScreenStoreTypes.Widget), 'buildWidgetData');
  const [game] = app.get(ScreenStoreTypes.GameList).yourTurnGames;
  app.get(DomainStoreTypes.Game).hideGame(game!);
  await pass(1000);
  // Neither built nor saved: without a widget even the work of gathering the data is spared.
  expect([build.mock.calls, saved.mock.calls]).toEqual([[], []]);
  simulatedDevice.change({ hasWidget: true });
  await pass(1000);
  expect(saved.mock.calls).toHaveLength(1);
  const [data] = saved.mock.lastCall!;
  expect(data.yourTurnGames).toHaveLength(2);
  expect([...data.otherGameModes, ...data.pvpGameModes].map(({ type }) => type)).toEqual([
    'PracticeMode',
    'WOTD',
    'NewGame',
    'Social',
  ]);
});

it('puts a pushed move first, and counts its points once', async () => {
  const { app, push, pushed, saved, setForeground } = await playWatched();
  const game = app
    .get(DomainStoreTypes.Game)
    .runningGames.find(({ isLocalPlayersTurn, id }) => !isLocalPlayersTurn && id > 0)!;
  // Only the opponent's side grows, since the pushed move is theirs: 120 to 100 with 25 points
  // gives "120 – 125".
  const scoreWith = (points: number) => `${game.playersScore} – ${game.opponentsScore + points}`;
  push({ game_id: String(game.id), mp: '25', wp: 'quartz' });
  expect(pushed.mock.lastCall![0].yourTurnGames[0]).toMatchObject({
    gameId: game.id,
    lastPlayedWord: 'QUARTZ',
    playersScoreString: scoreWith(25),
    showTiles: true,
  });
  // The id may also come under g and as a number. Points that are no number add 0 and do not spoil
  // the score.
  push({ g: game.id, mp: 'many' });
  expect(pushed.mock.lastCall![0].yourTurnGames[0]).toMatchObject({ playersScoreString: scoreWith(0) });

  // Here the store already holds the move that is pushed, so its points are in opponentsScore and
  // must not be added again.
  const known = app.get(ScreenStoreTypes.GameList).yourTurnGames.find(({ lastWord }) => lastWord)!;
  push({ game_id: known.id, mp: known.lastMoveScore, wp: known.lastWord });
  expect(pushed.mock.lastCall![0].yourTurnGames[0]).toMatchObject({
    playersScoreString: `${known.playersScore} – ${known.opponentsScore}`,
  });

  // Other news leave it where it is, until the player comes back.
  const firstOf = () => saved.mock.lastCall![0].yourTurnGames[0]?.gameId;
  const other = app.get(ScreenStoreTypes.GameList).yourTurnGames.find(({ id }) => id !== known.id)!;
  app.get(DomainStoreTypes.Game).hideGame(other);
  await pass(1000);
  expect(firstOf()).toBe(known.id);
  setForeground(false);
  await pass(1000);
  setForeground(true);
  await pass(1000);
  expect(saved.mock.lastCall![0].yourTurnGames).toHaveLength(2);

  const { length } = pushed.mock.calls;
  // An id of 99,999, a fraction, an object and no id at all: none of them may reach the widget.
  for (const payload of [{ game_id: 99_999 }, { game_id: '5001.5' }, { game_id: { id: 5001 } }, {}]) push(payload);
  expect(pushed.mock.calls).toHaveLength(length);
});
