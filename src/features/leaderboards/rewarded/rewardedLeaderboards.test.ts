/*
 * Plays the weekly board and the board among friends through whole scenes: visits, failing
 * requests, relaunches, other devices and a change of player. Every scene starts a game against
 * the server in memory, changes the world by switches on a panel, moves the test's clock and then
 * reads the stores or counts requests. The steps of a scene build on each other, so their order
 * matters. Rank 9 with 1060 points is the standing that many of them start from.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { UserGroup } from '@/features/players';
import { MemoryNetwork } from '../../../../tools/test/MemoryNetwork';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
// The switch comes after the reset, so each test begins with results that wait, and the badge
// shows 1 until something clears it.
beforeEach(async () => {
  await phone.reset();
  turn(kPanel, 'Last week’s results wait for Maya', null);
});

const kPanel = 'Weekly points';
const claim = 'POST hubix/leaderboard/reward';
/**
 * Enough of the test's clock for requests under way and what follows from them to settle.
 */
const inAWhile = () => pass(2 * kSecondInMillis);

async function play(name?: string) {
  const game = await playGame(name);
  // Loading takes no time on the test's clock.
  const [{ loadBoxes }] = await Promise.all([import('../results/showLeaderboardResults'), import('./introductions')]);
  // The modules behind the dialogs are loaded before the first visit: moving the test's clock
  // would not wait for them, and a dialog could come after it was counted.
  await loadBoxes();
  const { app, userStore } = game;
  const board = app.get(DomainStoreTypes.RewardedLeaderboards);
  const seen = app.get(ScreenStoreTypes.RewardedLeaderboards);
  const friends = app.get(ScreenStoreTypes.HubixLeaderboard);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  // Marked beforehand, so that the dialogs counted by a visit are results and not the
  // introduction.
  void seen.setRewardsFTUESeen();
  await inAWhile();
  // A function, so that it reads the board as it is after each refresh; without a place it gives
  // two undefined values.
  const own = () => [board.currentUser?.rank, board.currentUser?.score];
  return {
    ...game,
    board,
    seen,
    friends,
    dialogs,
    own,
    standing: () => [seen.getStatus(), ...own()],
    badge: () => seen.tabBadgeCount.value,
    /** Comes to the tab, and goes again. */
    async visit() {
      // Neither call is awaited, since the dialog stays open until it is dismissed further down.
      // The dialogs are counted before that, and the visit ends last. The result is how many were
      // on screen, 0 where nothing was shown.
      seen.beginVisit();
      void seen.showEntryDialogsIfNeeded();
      void seen.markCurrentLeaderboardSeen();
      await inAWhile();
      const shown = dialogs.dialogsOnScreen.length;
      void dialogs.dialogsOnScreen.at(-1)?.dismiss();
      await inAWhile();
      seen.endVisit();
      return shown;
    },
    async refresh() {
      // Started together, so that the clock moves while the request is under way.
      await Promise.all([board.fetchCurrentLeaderboard(true), inAWhile()]);
    },
    /** As the settings do. */
    async takePart(isWanted: boolean) {
      void userStore.updateCurrentUserField('leaderboard_show_user', isWanted);
      await pass(5 * kSecondInMillis);
    },
  };
}

/** On another device of hers. */
async function mayaMoves(): Promise<void> {
  // The player is chosen first, because the switch after it makes the move for whoever is chosen.
  turn('Games', 'Player', 'Maya');
  turn('Games', 'Moves now', null);
  await inAWhile();
  expect(countOf('GET hubix/leaderboards')).toBeGreaterThan(0);
}

it('has the week around the player, and what they lack to a box', async () => {
  const { badge, board, own, refresh, seen, visit } = await play();
  // Six places are rewarded. From the ninth, 88 points are lacking, so 1148 would reach a box.
  expect([own(), board.currentLeaderboard?.users.length, board.pointsToReward]).toEqual([[9, 1060], 24, 88]);
  expect([board.rankRewards.length, Math.floor(board.timeLeft / kDayInMillis), badge()]).toEqual([6, 3, 1]);
  await visit();
  expect([badge(), seen.lastSeenRank]).toEqual([0, 9]);
  turn(kPanel, 'Maya is', 'fifth');
  await refresh();
  // Fifth is among the six rewarded places, so nothing is lacking. The rank last seen is still 9:
  // a refresh moves the player, but only a visit moves the mark.
  expect([own()[0], seen.lastSeenRank, board.pointsToReward]).toEqual([5, 9, 0]);
});

it('is on the board with the first word of a week, also with one of another device', async () => {
  turn(kPanel, 'Maya is', 'on no board');
  const { board, standing } = await play();
  expect(standing()).toEqual(['NewWeek', undefined, undefined]);
  await mayaMoves();
  // No refresh is called here: the store has learned of the move by itself.
  expect(standing()[0]).toBe('Unlocked');
  const [, , score] = standing() as [string, number, number];
  expect(score).toBeGreaterThan(0);
  expect(board.hasNewEligibleMove).toBe(false);
});

it('waits for the next week before the player’s eyes, however long it takes', async () => {
  const { badge, board, refresh, standing, visit } = await play();
  // Clears the badge of the old results, so that the 1 at the end can only belong to the week that
  // ends here.
  await visit();
  // Counting is switched on before the end comes near, and the refresh then brings the new end
  // time to the store. The minute after it runs past those ten seconds.
  turn(kPanel, 'The points are still being counted', true);
  turn(kPanel, 'The week ends in ten seconds', null);
  await refresh();
  await pass(kMinuteInMillis);
  expect(standing()[0]).toBe('EndOfWeek');
  // The new week is ready from now on, but the requests for it fail; the status has to stay until
  // an answer really comes.
  disturb('GET hubix/leaderboards', 503);
  turn(kPanel, 'The points are still being counted', false);
  await pass(2 * kMinuteInMillis);
  expect(standing()[0]).toBe('EndOfWeek');
  mend();
  await pass(6 * kMinuteInMillis);
  // The board just played has become the previous one, with the ninth place kept, and its results
  // call for a visit.
  expect([standing()[0], board.previousLeaderboard?.findUser(board.loggedInUserPlid)?.rank, badge()]).toEqual([
    'NewWeek',
    9,
    1,
  ]);
});

it('neither loads nor asks for ever where the server does not say when the week ends', async () => {
  const title = 'GET hubix/leaderboards';
  // Set before the game starts, so that even the first load gets an answer without an end time.
  // Other requests pass unchanged.
  MemoryNetwork.between = (source, content) => (source === title ? { status_code: 0 } : content);
  const { board } = await play();
  // Counted after the start, so the difference holds only repeated requests; it must be 0 after
  // ten minutes.
  const asked = countOf(title);
  await pass(10 * kMinuteInMillis);
  expect([board.currentLeaderboard?.users, countOf(title) - asked]).toEqual([[], 0]);
});

it('pays last week once: refused, offline, with a lost answer, and in another launch', async () => {
  const first = await play();
  first.setOnline(false);
  // Offline, a visit shows nothing and does not even send a claim.
  expect([await first.visit(), countOf(claim)]).toEqual([0, 0]);
  first.setOnline(true);
  await inAWhile();
  // Both failures show nothing and keep the badge, so that the player can come again.
  for (const fate of ['is refused', 'is paid, but never confirmed']) {
    turn('Mystery boxes', 'A claim', fate);
    expect([await first.visit(), first.badge()]).toEqual([0, 1]);
  }
  turn('Mystery boxes', 'A claim', 'is paid');
  killApp();
  const next = await play();
  // Three claims in all: the refused one, the unconfirmed one and the one of this launch, which
  // alone leads to a dialog.
  expect([await next.visit(), next.badge(), countOf(claim)]).toEqual([1, 0, 3]);
  expect(await next.visit()).toBe(0);
});

it('calls nobody to results that they have seen on another device', async () => {
  const { badge, board, seen } = await play();
  const marks = { lastSeenPreviousLeaderboardId: board.previousLeaderboard!.id! };
  seen.mergeStorageBlobWithLocal(marks);
  // A device that was off for a week knows less.
  seen.mergeStorageBlobWithLocal({ lastSeenPreviousLeaderboardId: 'points_1' });
  expect([badge(), seen.buildLocalData()]).toEqual([0, marks]);
});

it('shows once what another device has claimed and not shown, and asks once where the player comes twice', async () => {
  const { dialogs, seen, visit } = await play();
  turn(kPanel, 'Another device claims her reward', null);
  seen.beginVisit();
  // The second call comes while the first is still under way; together they may make one request
  // and one dialog.
  for (const _ of [1, 2]) void seen.showEntryDialogsIfNeeded();
  await inAWhile();
  expect([dialogs.dialogsOnScreen.length, countOf(claim)]).toEqual([1, 1]);
  void dialogs.dialogsOnScreen[0]!.dismiss();
  await inAWhile();
  // Read from left to right: the results count as seen before the further visit starts, so
  // dismissing the dialog was enough.
  expect([seen.hasUnseenResults(), await visit()]).toEqual([false, 0]);
});

it('shows results on one of several devices: on the next one where the first was closed over them', async () => {
  const first = await play();
  first.seen.beginVisit();
  void first.seen.showEntryDialogsIfNeeded();
  await inAWhile();
  // Left open on purpose: the app is killed over the results, before the player has closed them.
  expect(first.dialogs.isShowingDialog).toBe(true);

  killApp();
  // Stands for another device: what the phone had kept is gone, and only the server can tell what
  // was shown.
  await phone.reinstall();
  const second = await play();
  // They may still be on the first one's screen.
  expect(await second.visit()).toBe(0);
  // After this wait the results are no longer held back for the first device.
  await skip(10 * kMinuteInMillis);
  expect([await second.visit(), countOf(claim)]).toEqual([1, 2]);
  // Gives the news that the results were closed time to leave this device; the third one depends
  // on it.
  await pass(10 * kSecondInMillis);

  killApp();
  await phone.reinstall();
  const third = await play();
  expect([third.badge(), await third.visit()]).toEqual([0, 0]);
});

it('takes players off the boards who do not want to be seen, and puts them back with all their points', async () => {
  const { badge, own, standing, takePart } = await play();
  await takePart(false);
  // Leaving is one request to the server, and the badge goes although the results were never
  // opened.
  expect([standing()[0], badge(), countOf('DELETE hubix/leaderboard/remove_from_board')]).toEqual(['OptedOut', 0, 1]);
  await takePart(true);
  expect([own(), badge()]).toEqual([[9, 1060], 1]);
});

it('tells of the week’s end in the morning', async () => {
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const { board, takePart } = await play();
  const planned = () => deviceNotifications.now.scheduled.filter(({ title }) => title === 'The week is over');
  const end = board.currentLeaderboard!.endTimeInMillis;
  const [notice] = planned();
  // Both bounds together: not before nine on the device's clock, and at most nine hours after the
  // end. A week that ends at midnight meets both exactly at nine.
  expect(new Date(notice!.date).getHours()).toBeGreaterThanOrEqual(9);
  expect(notice!.date - end).toBeLessThanOrEqual(9 * kHourInMillis);
  await takePart(false);
  // Who is on no board gets no notice of its end, so the planned one is withdrawn.
  expect(planned()).toEqual([]);
});

it('gives the next player a board, friends, results and marks of their own', async () => {
  const { badge, board, friends, loginStore, own, seen, signIn, visit } = await play();
  // Leaves marks and loaded boards behind, which would show up below if they outlived the logout.
  await visit();
  await Promise.all([friends.fetchTotalPointsMetric(), inAWhile()]);
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  // The mark of the introduction was set at the start of the game, so false shows that it was
  // cleared.
  expect([board.currentLeaderboard, board.previousLeaderboard, seen.hasSeenRewardsFTUE]).toEqual([null, null, false]);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  expect([own(), badge(), seen.hasUnseenResults()]).toEqual([[3, 1377], 1, true]);
});

it('shows the week before the network answers', async () => {
  await play();
  killApp();
  // Disturbed before the second launch, so the standing can only come from what the first one left
  // on the phone.
  disturb('*', 0);
  const { own, standing } = await play();
  expect([standing()[0], own()]).toEqual(['Unlocked', [9, 1060]]);
  mend();
  await skip(kSecondInMillis);
});

it('ranks friends by their points, and those with as many alike', async () => {
  const { friends } = await play();
  friends.selectMetric('total_points');
  await Promise.all([friends.fetchTotalPointsMetric(), inAWhile()]);
  const ranks = friends.shownUsers.map(({ rank, score }) => [rank, score]);
  // Finds the first player with 655 points. The next one must share the rank, as in 7 and 7, not 7
  // and 8. Without such a score the index is -1 and the test fails on the next line.
  const place = ranks.findIndex(([, score]) => score === 655);
  expect(ranks[place]![0]).toBe(ranks[place + 1]![0]);
  expect([friends.scoreForLocalUser, friends.shouldShowLeaderboard]).toEqual([1060, true]);
});

it('asks again for a board among friends that has not come, as long as the player waits', async () => {
  const { friends } = await play();
  friends.selectMetric('total_points');
  disturb('*', 503);
  const stop = friends.followBoards();
  await pass(kMinuteInMillis);
  // Still loading after a minute of failures: the store has not given up, and shows no empty board
  // instead.
  expect(friends.isLoading).toBe(true);
  mend();
  await pass(kMinuteInMillis);
  expect(friends.isLoading).toBe(false);
  stop();
});

it('shows friends who become known while the player waits', async () => {
  const { friends, userStore } = await play();
  // With both groups emptied, the board has nobody to compare the player with.
  for (const group of [UserGroup.RecentOpponents, UserGroup.FacebookFriends]) userStore.pruneGroup(group, []);
  friends.selectMetric('total_points');
  const stop = friends.followBoards();
  await inAWhile();
  // Loading has ended with nothing to show, which is a different state from still waiting.
  expect([friends.isLoading, friends.shouldShowLeaderboard]).toEqual([false, false]);
  await Promise.all([userStore.playerFriends.updateRecentOpponents(), inAWhile()]);
  expect(friends.shouldShowLeaderboard).toBe(true);
  stop();
});

it('shows a player who takes part again among their friends at once', async () => {
  const { friends, takePart } = await play();
  friends.selectMetric('total_points');
  const stop = friends.followBoards();
  await inAWhile();
  // Kept as a number, because the player's own entry is undefined while they take no part.
  const score = friends.scoreForLocalUser;
  await takePart(false);
  expect(friends.currentUser).toBeUndefined();
  await takePart(true);
  expect([score, friends.currentUser?.score]).toEqual([1060, 1060]);
  stop();
});

it('has the clubs of those friends asked for who stand on the board', async () => {
  const { friends, userStore } = await play();
  const { listedPlayers } = await import('@/features/games-list');
  const told = vi.fn<(accounts: readonly number[]) => void>();
  // Registered before the boards are fetched, so that the first call is not missed.
  listedPlayers.register(told);
  friends.selectMetric('total_points');
  await Promise.all([friends.fetchTotalPointsMetric(), inAWhile()]);
  const accounts = friends.shownUsers.map(({ hubixId }) => userStore.getUser(hubixId)!.vantrel_account_id);
  // One call with one argument: the accounts in the order of the rows shown.
  expect(told.mock.calls).toEqual([[accounts]]);
});

it('says what a place’s box may hold, where the board’s makers have said it', async () => {
  const { app, board } = await play();
  const roll_preview = [{ name: 'coin', min: 1, max: 2 }];
  // The variables name a box without the prefix that its package id carries below.
  app
    .get(DomainStoreTypes.Optimization)
    .getOptimization(ColdLaunchOptimizations.RewardedLeaderboards)
    .updateVariables({ mystery_box_gold_06: { roll_preview } });
  const known = ['lrm3_mystery_box_gold_06', 'lrm3_mystery_box_silver_05'];
  // The method is handed to map on its own, so it has to work without the board as its this. A box
  // with no entry gives undefined.
  expect(known.map(board.getRollPreviewDataForMysteryBoxPackageId)).toEqual([roll_preview, undefined]);
});
