/*
 * Plays the club's trophies through the app against a simulated server: buying boosts, summing up
 * unseen trophies, celebrating stars and taking in a new configuration. start brings a player in,
 * loads the lazy modules and hands out the stores with a few helpers. The tests then change the
 * server's side with turn, let time go by with pass, and look at the stores and dialogs. The phone
 * is shared and reset before each test, so the expected numbers rest on the server's starting
 * state.
 */
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { clubById } from '@simulator/server/clubs/clubs';
import { enter } from '@simulator/server/clubs/joining';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { removeMember } from '@simulator/server/clubs/membership';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDeviceTurns } from '@/core/remote-storage/DeviceTurns';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';
import { BoostState } from './models/BoostState';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kPanel = 'Club league';
/**
 * Well above the half second for which UnseenTrophies waits for calm, even where it does so twice.
 */
const inAWhile = () => pass(5 * kSecondInMillis);

async function start(name?: string) {
  const game = await play(name);
  // Loaded when first needed, which no clock of a test can wait for.
  const [{ buyBoost }] = await Promise.all([import('./boost/buyBoost'), import('./summary/TrophySummaryOverlay')]);
  await pass(10 * kSecondInMillis);
  const { app } = game;
  const trophies = app.get(DomainStoreTypes.GuildsTrophy);
  const navigation = app.get(ServiceTypes.Navigation);
  return {
    ...game,
    trophies,
    screens: app.get(ScreenStoreTypes.GuildsTrophy),
    league: app.get(DomainStoreTypes.GuildsLeaderboard),
    dialogs: app.get(ScreenStoreTypes.Dialog),
    economy: app.get(DomainStoreTypes.Economy),
    // In hours, to one decimal: 360 seconds are a tenth of an hour. With 3590 seconds left, 3590 /
    // 360 is about 9.97, rounded to 10, which gives 1. So the few seconds a test takes do not
    // show.
    hoursLeft: () => Math.round((trophies.trophyBoostExpiration - Date.now() / 1000) / 360) / 10,
    // The purchase is started first and awaited last, because time has to pass for it to finish.
    async buy() {
      const bought = buyBoost(trophies.trophyBoostPackageModels[0]!);
      await inAWhile();
      return bought;
    },
    // Sets the route by hand. look(false) followed by look() makes a new visit of the club, which
    // UnseenTrophies needs before it sums up again.
    async look(isThere = true) {
      runInAction(() => (navigation.currentRoute = NavigationRouteName[isThere ? 'Guilds' : 'GameList']));
      await inAWhile();
    },
  };
}

it('sells hours in which trophies count double, one after the other, and follows the clock', async () => {
  const { buy, economy, hoursLeft, screens, trophies } = await start();
  expect([trophies.boostState, economy.coinBalance]).toEqual([BoostState.Inactive, 1250]);
  await buy();
  // One boost costs 60 coins and brings one hour: 1250 - 60 = 1190.
  expect([trophies.boostState, hoursLeft(), economy.coinBalance]).toEqual([BoostState.Active, 1, 1190]);
  expect(screens.boostLeaderboardTabBadgeCount).toBe(1);
  screens.markBoostSeen();
  expect(screens.boostLeaderboardTabBadgeCount).toBe(0);
  turn(kPanel, 'Greta buys a boost', null);
  await inAWhile();
  // The second hour is added to the end of the first, 1 + 1 = 2, and the badge is back although
  // the first boost was marked as seen.
  expect([hoursLeft(), screens.boostLeaderboardTabBadgeCount]).toEqual([2, 1]);
  turn(kPanel, 'The boost ends in ten minutes', null);
  await inAWhile();
  expect(trophies.boostState).toBe(BoostState.Expiring);
  // Nothing new comes from the server's panel here; the passing of time alone ends the boost.
  await pass(10 * kMinuteInMillis);
  expect(trophies.boostState).toBe(BoostState.Inactive);
});

it('pays once where the answer gets lost, and has the time right', async () => {
  const { buy, dialogs, economy, hoursLeft } = await start();
  turn('Economy', 'Purchases', 'are paid, but never confirmed');
  const bought = buy();
  await pass(20 * kSecondInMillis);
  // The player is told of a failure, although the coins are gone on the server.
  expect([await bought, dialogs.isShowingDialog]).toEqual([false, true]);
  turn('Economy', 'Purchases', 'are paid');
  await inAWhile();
  // No second purchase was made: the hour is there, and 60 coins went once, not twice.
  expect([hoursLeft(), economy.coinBalance]).toEqual([1, 1190]);
});

it('counts both hours of two members who buy at once', async () => {
  const { buy, hoursLeft } = await start();
  const bought = buy();
  turn(kPanel, 'Greta buys a boost', null);
  await bought;
  await inAWhile();
  expect(hoursLeft()).toBe(2);
});

it('sums up what the player has not seen fly, once, and on one of several open devices', async () => {
  const { app, dialogs, look, screens } = await start();
  expect(screens.unacknowledgedTrophyCount).toBe(12);
  // Stands for another device that has taken the turn: this one asks once and shows nothing.
  const take = vi.spyOn(app.get(kDeviceTurns), 'take').mockResolvedValue(false);
  await look();
  expect([take.mock.calls.length, dialogs.isShowingDialog]).toEqual([1, false]);
  take.mockRestore();
  await look(false);
  await look();
  expect(dialogs.dialogsOnScreen).toHaveLength(1);
  const { acknowledge } = await import('./summary/acknowledge');
  // Does by hand what the overlay does when it mounts.
  acknowledge();
  void dialogs.dismissAll();
  await inAWhile();
  await look(false);
  await look();
  expect([dialogs.isShowingDialog, screens.unacknowledgedTrophyCount]).toEqual([false, 0]);
});

it('sums nothing up until it is known whether last week’s results come first', async () => {
  const { dialogs, league, look } = await start();
  const board = vi.spyOn(league, 'currentGuildLeaderboard', 'get').mockReturnValue(undefined);
  await look();
  expect(dialogs.isShowingDialog).toBe(false);
  // Ends the visit that still waits for the board, so that the dialog below belongs to a new one.
  await look(false);
  board.mockRestore();
  await look();
  expect(dialogs.isShowingDialog).toBe(true);
});

it('sums nothing up over what the player opens while the other devices are asked', async () => {
  const { app, dialogs, look } = await start();
  // Opens a dialog in the middle of the question, the gap for which UnseenTrophies waits for calm
  // a second time.
  vi.spyOn(app.get(kDeviceTurns), 'take').mockImplementation(async () => {
    dialogs.show(() => null, { name: 'opened' });
    return true;
  });
  await look();
  expect(dialogs.dialogsOnScreen).toHaveLength(1);
  await dialogs.dismissAll();
  await inAWhile();
  // Again one, but another: the summary has waited for the opened dialog to go.
  expect(dialogs.dialogsOnScreen).toHaveLength(1);
});

it('celebrates stars that were won for this club', async () => {
  const { app, dialogs, screens, trophies } = await start();
  const series = app.get(DomainStoreTypes.SoloChallenge);
  const stars = vi.spyOn(series.currentChallengeSequence!, 'masteryProgress', 'get');
  expect([trophies.aggregatedMasteryProgress, screens.soloChallengeMasteryTrophyReward]).toEqual([5, []]);
  stars.mockReturnValue(8);
  // From 5 stars to 8 the thresholds 6 and 8 are passed.
  expect(screens.soloChallengeMasteryTrophyReward.map(({ threshold }) => threshold)).toEqual([6, 8]);
  const [{ celebrateStars }, { LadderRun }] = await Promise.all([
    import('@/features/solo-challenge/ladder/celebrateStars'),
    import('@/features/solo-challenge/ladder/LadderRun'),
  ]);
  void celebrateStars(new LadderRun());
  expect(dialogs.dialogsOnScreen.map(({ requestParams }) => requestParams.name)).toEqual(['TrophyWalletHud']);
  // The stars count as celebrated at once, while the dialog is still up.
  expect(screens.shouldShowSoloChallengeMasteryTrophyMoment).toBe(false);
  removeMember(clubById(kInkClub)!, 9101, false);
  await inAWhile();
  // These stars are won without a club, so there is nothing to celebrate, now or after the return.
  stars.mockReturnValue(27);
  expect(screens.shouldShowSoloChallengeMasteryTrophyMoment).toBe(false);
  // Back in the same club, which those stars have brought nothing.
  enter(clubById(kInkClub)!, 9101);
  await inAWhile();
  expect(trophies.canEarnTrophies).toBe(true);
  expect(screens.shouldShowSoloChallengeMasteryTrophyMoment).toBe(false);
});

it('flies none for a player who has no club any more, and holds nobody up', async () => {
  const { dialogs, screens } = await start();
  removeMember(clubById(kInkClub)!, 9101, false);
  await inAWhile();
  const { whenDismissed } = screens.showHUD({
    sourceType: 'TrophySourceSharedGoals',
    trophyInfo: 25,
    hudVerticalPosition: 'Top',
  });
  // Would never go on if the promise stayed open where nothing is shown.
  await whenDismissed;
  expect(dialogs.dialogsOnScreen.filter(({ requestParams }) => requestParams.name === 'TrophyWalletHud')).toEqual([]);
});

it('loads what brings trophies as soon as the server gives it', async () => {
  const { trophies } = await start();
  expect([trophies.watchToEarnTrophyReward, trophies.trophiesForBot(0)]).toEqual([5, 2]);
  // Null leaves the last configuration in place.
  trophies.updateGuildLeaderboardTrophyConfigModel(null);
  expect(trophies.watchToEarnTrophyReward).toBe(5);
  trophies.updateGuildLeaderboardTrophyConfigModel({ TrophySourceDailyPuzzle: 3 });
  // A new configuration replaces the old one as a whole: a source it does not name brings 0 or has
  // no thresholds.
  expect([trophies.watchToEarnTrophyReward, trophies.soloChallengeMasteryThresholds]).toEqual([0, []]);
});
