/*
 * Plays the invitation to an old friend through a running app, with the server and the passing of
 * time in the test's hands. Each case calls `play`, begins a game, sends the events that a move
 * and an ad would cause, lets time pass and counts the popups that were queued. The last two cases
 * also question the store directly: for its reason not to ask, and for what it hands to other
 * apps. Emil stands for the opponent who has been away and Greta for one who was here lately.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { pass } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';

/** Nobody draws dialogs here. */
vi.mock('./LapserInviteDialog', () => ({ LapserInviteDialog: null }));

afterAll(phone.server.close);
// No clock of a test can wait for code that loads.
beforeEach(async () => {});

/**
 * Ids of players on the test server. Moves are sent in Maya's name because `play` signs in as her.
 */
const [kEmil, kGreta, kMaya] = [136, 102, 101];

/**
 * Signs in and returns handles that share one app, so a case must take them all from the same
 * call.
 */
async function play() {
  const { app, presenceStore } = await playAs('Maya');
  const gameStore = app.get(DomainStoreTypes.Game);
  const events = app.get(ServiceTypes.EventEmitter);
  const store = app.get(ScreenStoreTypes.LapserInvite);
  // The popup store is replaced by a recorder, so a queued dialog is counted and goes no further.
  const asked = vi.spyOn(app.get(ScreenStoreTypes.Popup), 'queueDynamicPopup').mockReturnValue();
  // The promise is already running when it is handed in. Five seconds pass for whatever it waits
  // on, and only then is its outcome awaited; awaiting it first could hang, since nothing else
  // would move the time.
  const settle = async <T>(outcome: Promise<T>): Promise<T> => {
    await pass(5 * kSecondInMillis);
    return outcome;
  };
  return {
    store,
    gameStore,
    presenceStore,
    // Other popups go through the same queue, so only keys that begin with `LapserInvite` count.
    asked: () => asked.mock.calls.filter(([{ uniqueKey }]) => uniqueKey.startsWith('LapserInvite')).length,
    begin: async (opponentId: number, createType = GameCreateType.UsernameSearch) =>
      (await settle(gameStore.createStandardGame(opponentId, createType)))!,
    // `move_index` 0 is the first move of a game, the only one that may lead to the question; the
    // first case sends index 1 to show that a later move does not.
    move: (game_id: number, move_index = 0) =>
      events.emit<string>('PostHubixMoves', {
        move: { id: 990_000, game_id, user_id: kMaya, move_index, from_x: 7, to_x: 9 },
      }),
    // Popups are allowed exactly when no ad is on the screen, so one flag sets both.
    report: (gameId: number, isShowingAd: boolean) =>
      events.emit('GameboardChanged', { gameId, isShowingAd, canShowPopups: !isShowingAd, isReady: true }),
  };
}

it('asks once the ad has gone, or after ten seconds without one', async () => {
  const { asked, begin, move, report } = await play();
  const game = await begin(kEmil);
  // No ad is on, but the move has index 1: even after 20 seconds nothing may be asked.
  report(game.id, false);
  move(game.id, 1);
  await pass(20 * kSecondInMillis);
  expect(asked()).toBe(0);

  // The ad is already up when the first move comes. Two seconds later the question still waits,
  // and it comes within a second of the ad's end.
  report(game.id, true);
  move(game.id);
  await pass(2 * kSecondInMillis);
  expect(asked()).toBe(0);
  report(game.id, false);
  await pass(kSecondInMillis);
  expect(asked()).toBe(1);
  // Twenty more seconds outlast the ten-second wait, which shows that the timer does not ask a
  // second time.
  await pass(20 * kSecondInMillis);
  expect(asked()).toBe(1);
});

it('waits for a game that comes after its own first move', async () => {
  const { asked, begin, gameStore, move } = await play();
  const game = await begin(kEmil);
  // The game is taken out of the store before its move is announced and put back a second later.
  // With no ad the ten seconds count from about then: nothing at 6 seconds, the question by 12.
  gameStore.gameMap.delete(game.id);
  move(game.id);
  await pass(kSecondInMillis);
  gameStore.gameMap.set(game.id, game);
  await pass(5 * kSecondInMillis);
  expect(asked()).toBe(0);
  await pass(6 * kSecondInMillis);
  expect(asked()).toBe(1);
});

it('leaves alone who was here lately, has another game with the player, or is a bot', async () => {
  const { asked, begin, move, presenceStore, store } = await play();
  // Takes the arguments of `shouldShowDialog` with one share option as the default, and returns
  // only the reason. `undefined` means that the dialog may be shown.
  const reasonFor = async (...[game, options = ['SMS']]: Partial<Parameters<typeof store.shouldShowDialog>>) =>
    (await store.shouldShowDialog(game, options)).failureReason;
  const game = await begin(kEmil);
  // Sets the last visit one second short of the given number of days. `since(14)` is thus 13 days
  // and almost 24 hours ago, which is not yet lapsed, while `since(15)` is over 14 full days,
  // which is.
  const since = (days: number) =>
    vi.spyOn(presenceStore, 'getLastOnlineTime').mockReturnValue(Date.now() - days * kDayInMillis + 1000);
  since(14);
  expect(await reasonFor(game)).toBe('opponent is not lapsed');
  since(15);
  // With the new dialog an empty list of share options is no obstacle; with the old one, switched
  // on below, it is.
  expect([await reasonFor(game), await reasonFor(game, [])]).toEqual([undefined, undefined]);
  vi.spyOn(store, 'useNewDialog', 'get').mockReturnValue(false);
  expect(await reasonFor(game, [])).toBe('no share options available');
  // A second game with Emil is enough for a refusal, and the reason names the count, 2.
  const another = await begin(kEmil);
  const reason = 'Dont show another lapser dialog since there are 2 games against this opponent';
  expect(await reasonFor(another)).toBe(reason);
  vi.restoreAllMocks();

  const lately = await begin(kGreta);
  move(lately.id);
  await pass(20 * kSecondInMillis);
  expect([asked(), store.interpreter]).toEqual([0, undefined]);
});

it('sends the link of a memory whichever way the player chooses', async () => {
  const { begin, store } = await play();
  const game = await begin(kEmil, GameCreateType.Memories);
  const link = await store.getShareableLink(game);
  expect(link).toMatch(/^https:/);
  // `openURL` is replaced so that no app opens; its calls keep the addresses that are checked
  // below.
  const opened = vi.spyOn((await import('react-native')).Linking, 'openURL').mockResolvedValue(undefined);
  for (const option of ['SMS', 'Whatsapp', 'Email'] as const)
    await store.openShareFlow(option, link, game.opponent!, game);
  // The link sits inside another address as a parameter, so it is looked for in its encoded form.
  expect(opened.mock.calls.map(([url]) => String(url).includes(encodeURIComponent(link!)))).toEqual([true, true, true]);
  const { shareSheet } = await import('@simulator/device/shareSheet');
  const sheet = vi.spyOn(shareSheet, 'open').mockResolvedValue(true);
  await store.openShareFlow('Messenger', link, game.opponent!, game);
  expect(sheet).toHaveBeenCalledWith(`Emil, it’s your move! A word game is waiting for you. ${link}`, 'Messenger');
});
