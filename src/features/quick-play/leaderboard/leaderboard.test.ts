/*
 * Plays the weekly leaderboard through the whole app against a simulated server. `play` starts the
 * app and returns its stores with helpers that act and then let time pass; `turn` changes what the
 * server does, and `disturb` and `mend` break and restore its answers. Several tests close the app
 * and call `play` again, to see what outlasts a restart. The phone is reset before each test, so
 * they share no state.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { join } from '@simulator/server/parties/playParty';
import { players } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/**
 * The request whose number tells whether a reward was asked for once or again.
 */
const claim = 'POST hubix/leaderboard/reward';
const inAWhile = () => pass(2 * kSecondInMillis);

async function play(name?: string) {
  // Set before the app starts, so that the first answers already reflect it.
  for (const each of ['A week runs', 'Events run']) turn('Challenges', each, false);
  const game = await playGame(name);
  const { app } = game;
  const board = app.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const seen = app.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
  const quickPlay = app.get(ScreenStoreTypes.QuickPlayEvents);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  quickPlay.onSeenFTUEOverlay();
  return {
    ...game,
    board,
    seen,
    quickPlay,
    dialogs,
    rank: () => board.currentUserLeaderboardModel?.rank,
    async visit() {
      // Not awaited, since the results stay open until the player closes them and the tests look
      // at them meanwhile.
      void quickPlay.navigateToQuickPlayEventsScreen();
      await inAWhile();
    },
    async close() {
      // Closes the topmost dialog; with none on screen this does nothing but pass the time.
      void dialogs.dialogsOnScreen.at(-1)?.dismiss();
      await inAWhile();
    },
    async refresh() {
      // The fetch and the passing of time run together, so that the answer can come in while the
      // clock moves.
      await Promise.all([board.fetchCurrentLeaderboard(true), inAWhile()]);
    },
  };
}

it('ends the week on screen, waits for the stars to be counted, and has the results ready', async () => {
  const { board, rank, refresh, seen } = await play();
  expect([rank(), board.currentUserLeaderboardModel?.score, board.currentLeaderboardStatus]).toEqual([
    12,
    34,
    'Running',
  ]);
  expect(board.leaderboardNeighbors.map(user => user.rank)).toEqual([11, 12, 13]);
  // Marks the earlier week as seen, so that results shown later in this test can come only from
  // the week that ends here.
  await seen.markResultsSeen();
  turn('Leaderboards', 'The stars are still being counted', true);
  turn('Leaderboards', 'The week ends in ten seconds', null);
  await refresh();
  // Goes well past the ten seconds. The week is over but not yet counted, so there are no new
  // results to show.
  await pass(kMinuteInMillis);
  expect([board.currentLeaderboardStatus, seen.shouldShowResults]).toEqual(['EndOfWeek', false]);
  // The stars are counted now, but the server fails: the ended week has to stay on screen instead
  // of turning into a new one.
  disturb('GET hubix/leaderboards', 503);
  turn('Leaderboards', 'The stars are still being counted', false);
  await pass(2 * kMinuteInMillis);
  expect(board.currentLeaderboardStatus).toBe('EndOfWeek');
  mend();
  await pass(6 * kMinuteInMillis);
  // The player has no stars on the new board, hence NewWeek, while the old rank of 12 has moved to
  // the previous board.
  expect([board.currentLeaderboardStatus, seen.shouldShowResults]).toEqual(['NewWeek', true]);
  expect([board.timeLeft > 6 * kDayInMillis, board.previousUserLeaderboardModel?.rank]).toEqual([true, 12]);
});

it('has the results also where the event has ended together with its week', async () => {
  const { board, quickPlay, refresh, seen } = await play();
  await seen.markResultsSeen();
  turn('Leaderboards', 'The stars are still being counted', true);
  turn('Leaderboards', 'The week ends in ten seconds', null);
  await refresh();
  await pass(kMinuteInMillis);
  // Once the event is gone, `isWeekFollowed` rests on its second half: opted in, with the week at
  // EndOfWeek. Without that nobody would ask for the counted results.
  turn('Challenges', 'Challenge', '7401 quick_play_7401');
  turn('Challenges', 'End now', null);
  await inAWhile();
  expect([quickPlay.includeInEventsTab, board.currentLeaderboardStatus]).toEqual([false, 'EndOfWeek']);
  turn('Leaderboards', 'The stars are still being counted', false);
  await pass(5 * kMinuteInMillis);
  expect([board.previousUserLeaderboardModel?.rank, seen.shouldShowResults]).toEqual([12, true]);
  killApp();
  const next = await play();
  // Right after this start the results are not there yet. Following the deep link brings them,
  // with one dialog and one claim.
  expect(next.seen.shouldShowResults).toBe(false);
  void next.quickPlay.executeDeepLink({ info: {} } as DeepLinkInfo);
  await pass(5 * kSecondInMillis);
  expect([next.dialogs.dialogsOnScreen.length, countOf(claim)]).toEqual([1, 1]);
  await next.close();
});

it('keeps the notices of its week through a start without an answer', async () => {
  // Counts the planned notices of this feature: two for the week, a day before its end and at its
  // end, and one for the tickets make 3.
  const planned = ({ app }: Awaited<ReturnType<typeof play>>) =>
    [...app.get(DomainStoreTypes.LocalNotification).plannedNotices.values()].filter(
      ({ feature }) => feature === LocalNotificationFeature.QuickPlay,
    ).length;
  // With that of the tickets.
  expect(planned(await play())).toBe(3);
  await pass(kSecondInMillis);
  killApp();
  // No request gets an answer from here on. The end of the week is then unknown, which must not
  // count as no end, or the planned notices would be lost.
  disturb('*', 0);
  expect(planned(await play())).toBe(3);
  mend();
});

it('pays last week once, also when the answer gets lost or the app is closed', async () => {
  const first = await play();
  first.setOnline(false);
  await first.visit();
  // Offline no claim goes out, and the results stay unseen for a later visit.
  expect([first.dialogs.isShowingDialog, first.seen.shouldShowResults, countOf(claim)]).toEqual([false, true, 0]);
  first.setOnline(true);
  await inAWhile();
  turn('Mystery boxes', 'A claim', 'is refused');
  const notice = vi.spyOn(first.app.get(ScreenStoreTypes.InlineNotification), 'showInlineNotification');
  await first.visit();
  expect(notice).toHaveBeenCalledWith(expect.objectContaining({ uniqueIdentifier: 'QuickPlayLastWeek' }));
  // A refused claim brings a notice in place of the dialog. `hasFailed` is now true, and the
  // results can still be claimed.
  expect([first.dialogs.isShowingDialog, first.seen.shouldShowResults, first.quickPlay.lastWeek.hasFailed]).toEqual([
    false,
    true,
    true,
  ]);
  // The server pays but its answer is lost, so for the app the claim is still open.
  turn('Mystery boxes', 'A claim', 'is paid, but never confirmed');
  await first.visit();
  expect([first.dialogs.isShowingDialog, first.seen.shouldShowResults]).toEqual([false, true]);
  turn('Mystery boxes', 'A claim', 'is paid');
  killApp();
  const next = await play();
  await next.visit();
  // Three requests by now: one refused, one paid without an answer, and one after the restart that
  // brings the results.
  expect([next.dialogs.dialogsOnScreen.length, countOf(claim)]).toEqual([1, 3]);
  // Before the player has opened the box.
  killApp();
  const last = await play();
  await last.visit();
  // The dialog comes back after another restart, yet the count stays at 3: what was claimed is
  // kept and not asked for again.
  expect([last.dialogs.dialogsOnScreen.length, countOf(claim)]).toEqual([1, 3]);
  await last.close();
  // Closing the results is what marks them as seen, so nothing is left to show.
  expect([last.dialogs.isShowingDialog, last.seen.shouldShowResults]).toEqual([false, false]);
});

it('says nothing where another device has shown the results', async () => {
  const first = await play();
  await first.visit();
  expect(first.dialogs.isShowingDialog).toBe(true);
  await first.close();
  // Gives the mark time to leave the device before the app is closed and installed anew.
  await pass(10 * kSecondInMillis);
  killApp();
  await phone.reinstall();
  const { dialogs, seen, visit } = await play();
  await visit();
  // The one claim is that of the first visit; after the reinstall the shared mark keeps the
  // results from coming again.
  expect([dialogs.isShowingDialog, seen.shouldShowResults, countOf(claim)]).toEqual([false, false, 1]);
});

it('holds up nobody with last week who has a duel running, also on another device', async () => {
  const { dialogs, seen, visit } = await play();
  // Joined on the server and not through the app, as if from another device. The visit then leaves
  // last week alone: unclaimed, unseen and ready for later.
  join(players.now[0]!, 1, 'QuickPlayEvent');
  await visit();
  expect([dialogs.isShowingDialog, seen.shouldShowResults, countOf(claim)]).toEqual([false, true, 0]);
});

it('calls at the first board, for a box, for the first place, and once a day for who was overtaken', async () => {
  const { refresh, seen } = await play();
  const badges: string[] = [];
  // Notes the badge before and after the player looks, so even places in `badges` hold what called
  // and odd ones what is left of it.
  const look = async () => {
    await refresh();
    badges.push(seen.leaderboardBadgeState);
    seen.onSeenLeaderboard();
    badges.push(seen.leaderboardBadgeState);
  };
  await look();
  // From rank 12 to 5 the player enters the reward zone. From 5 to 1 they were in it already, so
  // the first place is what calls.
  for (const place of ['fifth', 'first'] as const) {
    turn('Leaderboards', 'Maya is', place);
    await look();
  }
  turn('Leaderboards', 'Somebody overtakes Maya', null);
  await look();
  // A second overtaking on the same day: the look before has started the day of rest, so no badge
  // comes.
  turn('Leaderboards', 'Somebody overtakes Maya', null);
  await look();
  expect(new Set(badges.filter((_, index) => index % 2))).toEqual(new Set(['None']));
  expect(badges.filter((_, index) => index % 2 === 0)).toEqual([
    'NewLeaderboard',
    'RewardZone',
    'FirstPlace',
    'Overtaken',
    'None',
  ]);
});

it('tells of the end those who are on the board, and nothing to players who take no part', async () => {
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const { app, board, refresh, seen } = await play();
  // Picks the week's notices by their text and gives the hours until each, rounded; other notices
  // drop out through the empty array.
  const hours = () =>
    deviceNotifications.now.scheduled.flatMap(({ date, message }) =>
      /quick play\.|week is over/.test(message ?? '') ? Math.round((date - Date.now()) / kHourInMillis) : [],
    );
  // The week ends in 73 hours, and the early notice comes 24 hours before: 73 - 24 = 49.
  expect(hours().toSorted((a, b) => a - b)).toEqual([49, 73]);
  const userStore = app.get(DomainStoreTypes.User);
  userStore.updateCurrentUserFieldLocally('leaderboard_show_user', false);
  await inAWhile();
  // Opting out makes `noticedEnd` null, which takes back both notices, and the board goes as well.
  expect([hours(), seen.shouldShowResults, seen.leaderboardBadgeState, board.currentLeaderboard]).toEqual([
    [],
    false,
    'None',
    null,
  ]);
  userStore.updateCurrentUserFieldLocally('leaderboard_show_user', true);
  await inAWhile();
  expect([hours().length, seen.shouldShowResults]).toEqual([2, true]);
  turn('Leaderboards', 'Maya is', 'on no board');
  await refresh();
  // Still opted in but on no board: there is no end to tell of, so the notices go, while last
  // week's results remain to be shown.
  expect([hours(), board.currentLeaderboardStatus, seen.shouldShowResults]).toEqual([[], 'NewWeek', true]);
});

it('gives the next player a board, results and marks of their own', async () => {
  const { board, loginStore, rank, seen, signIn } = await play();
  // Leaves marks of the first player for both weeks, which would hide the badge and the results
  // from the next one if they were carried over.
  seen.onSeenLeaderboard();
  await seen.markResultsSeen();
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  expect([board.currentLeaderboard, board.previousLeaderboard, seen.lastSeenRank]).toEqual([null, null, 0]);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  // Greta is third this week and was fourth in the last, and nothing of hers counts as seen.
  expect([rank(), seen.leaderboardBadgeState, seen.shouldShowResults]).toEqual([3, 'NewLeaderboard', true]);
  expect(board.previousUserLeaderboardModel?.rank).toBe(4);
});
