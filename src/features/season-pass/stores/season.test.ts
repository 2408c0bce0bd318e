/*
 * Plays the whole app through launches, seasons and failures, and checks what the season pass
 * stores make of them. launch starts a game and bundles its stores with two short readings,
 * standing and owed; play sets the clock, resets the phone and chooses Maya's progress before it
 * launches. turn changes the world around the app, disturb makes a route fail until mend, and pass
 * or skip lets time go by before the stores are read. What a launch is meant to meet has to be set
 * up before it.
 */
import { expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { disturb, play as playGame, mend } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';
import { endSeasonRewardsOf } from './endSeasonRewardsOf';

phone.addFeatures('personal-goals');

/**
 * The id of the season that runs when a test begins. The next one has a higher id, which is how
 * the tests tell them apart.
 */
const kTides = 9501;

/**
 * Leaves the phone and the clock as they are, so a second call in a test finds what the first has
 * left behind. The twenty seconds give the first answers time to arrive before a store is read.
 */
async function launch(name = 'Maya') {
  const game = await playGame(name);
  await pass(20 * kSecondInMillis);
  const { app } = game;
  const goals = app.get(DomainStoreTypes.PersonalGoals);
  const season = app.get(DomainStoreTypes.SeasonPass);
  const screens = app.get(ScreenStoreTypes.SeasonPass);
  const economy = app.get(DomainStoreTypes.Economy);
  // A function, so that it reads the store anew at each call. Levels count from 0 here: the
  // twelfth with 340 points gives [11, 340].
  const standing = () => [season.currentUnlockLevel, season.levelProgress];
  // Leaves out the items of kTides, so while that season runs this is what earlier seasons still
  // owe.
  const owed = () => economy.rewards.unclaimedSeasonPassItems.filter(({ data }) => data.challenge_id !== kTides).length;
  return { ...game, economy, goals, owed, screens, season, standing };
}

/** Maya is on the twelfth level, with 340 of 500 points. It is noon: in a day's last hours her days in a row come first. */
async function play() {
  vi.setSystemTime(Date.UTC(2026, 9, 14, 12));
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  return launch();
}

it('knows the season, its levels and what waits, and claims what the last one owes', async () => {
  const { app, owed, screens, season, standing } = await play();
  expect([season.isEnabled, season.hasActiveChallenge, season.hasVIPForCurrentSeason]).toEqual([true, true, true]);
  // The ten rewards between 30 and 40 are those of the bonus levels.
  expect([standing(), season.rewardsWithoutBonus.length, season.rewards.length]).toEqual([[11, 340], 30, 40]);
  // The launch has already claimed the two items of the earlier season, so nothing is owed, yet
  // the store still holds the two for showing them.
  expect([owed(), season.autoClaimedPreviousSeasonItemsInProgress?.length]).toEqual([0, 2]);
  const { autoClaimedPreviousSeasonItems: claimed, autoClaimedPreviousSeasonItemsInProgress: owedBefore } = season;
  expect([claimed === null, screens.endSeasonRewards]).toEqual([false, claimed]);
  // The state in the middle of the claim: nothing is confirmed, but the items are known. The
  // rewards must be there to show from these alone.
  const before = { autoClaimedPreviousSeasonItems: null, autoClaimedPreviousSeasonItemsInProgress: owedBefore };
  const preview = endSeasonRewardsOf(before, app.get(DomainStoreTypes.MysteryBox));
  expect(preview?.normalRewards.length).toBeGreaterThan(0);
  // A new device shows the climb that is still to come, not the one that has been.
  expect([screens.previousProgressLevel, screens.hudAlertState]).toEqual([11, 'claim_rewards']);
  const { earliestClaimableLevelFree, earliestClaimableLevelVip, rewardStatus } = screens;
  const levels = { earliestLevelFree: earliestClaimableLevelFree, earliestLevelVip: earliestClaimableLevelVip };
  // These are indices into the rewards, so 11 is the level Maya is on. Of the reached levels whose
  // reward is not yet claimed, 10 is claimable and 11 is merely unlocked; 12 lies ahead of her.
  const statuses = [9, 10, 11, 12].map(level => rewardStatus({ reward: season.rewards[level]!.rewardVip!, ...levels }));
  expect(statuses).toEqual(['claimed', 'claimable', 'unlocked', 'locked']);
});

it('keeps points that the server has yet to hear of, and counts those of another device once', async () => {
  const { goals, season, standing } = await play();
  turn('Goals', 'Reach it', null);
  await pass(5 * kSecondInMillis);
  // What they pay together.
  const points = 140;
  goals.claimPersonalGoalClaimables(goals.allClaimables);
  await pass(500);
  // 340 and 140 make 480, which stays below the 500 of this level, so only the progress moves and
  // the level remains 11.
  season.optimisticallyAddToProgress(points);
  const claimed = standing();
  expect(claimed).toEqual([11, 480]);
  // An answer that does not know of them yet.
  void goals.fetchPersonalChallenges(true);
  await pass(400);
  // An older answer must not take the points away again: the player would see the bar fall back.
  expect(standing()).toEqual(claimed);
  await pass(10 * kSecondInMillis);
  // Once the points are confirmed they are part of the server's number and no longer added on top.
  // Counted twice they would be 620 and carry her past the level.
  expect([goals.hasUnconfirmedPoints, standing()]).toEqual([false, claimed]);

  // Nothing of this one is new to the server.
  season.optimisticallyAddToProgress(10);
  // Not awaited, because the answer needs the clock to move, and pass is what moves it.
  const ask = async () => {
    void goals.fetchPersonalChallenges(true);
    await pass(kSecondInMillis);
  };
  await ask();
  // One second later the ten points still stand on top of the server's number: 480 and 10 make
  // 490.
  expect(season.levelProgress).toBe(claimed[1]! + 10);
  await pass(15 * kSecondInMillis);
  await ask();
  // After fifteen more seconds and another answer the extra ten are gone, and the server's 480
  // holds.
  expect(standing()).toEqual(claimed);
});

it('has the rewards of new levels, however many there are', async () => {
  const { season } = await play();
  const before = season.currentSeasonRewardClaimables.length;
  turn('Season', 'Add five levels', null);
  await pass(5 * kSecondInMillis);
  expect(season.currentUnlockLevel).toBe(16);
  // Five levels lead from 11 to 16. More than before + 4 means at least one new claimable for each
  // of them.
  expect(season.currentSeasonRewardClaimables.length).toBeGreaterThan(before + 4);
});

it('calls for goals once rewards have waited for a day, also when the app was closed meanwhile', async () => {
  expect((await play()).screens.hudAlertState).toBe('claim_rewards');
  await skip(1.1 * kDayInMillis);
  // launch and not play, which would set the clock back to the first noon and undo the day that
  // has gone by.
  expect((await launch()).screens.hudAlertState).toBe('new_goals');
});

it('goes from one season to the next by itself, and pays what waited once', async () => {
  const { app, economy, goals, season, screens } = await play();
  const waiting = season.currentSeasonRewardClaimables.length;
  // The spy still calls the real method, so the claim takes place and its calls can be counted.
  const claim = vi.spyOn(economy, 'claimClaimableInventoryItems');
  const popupStore = app.get(ScreenStoreTypes.Popup);
  turn('Season', 'End the season', null);
  await pass(kSecondInMillis);
  // One second after the end the stores have let go of the season, before the next one is there.
  expect([season.currentSeasonPassChallenge, goals.currentSeasonChallenge?.id === kTides]).toEqual([null, false]);
  await pass(40 * kSecondInMillis);
  // One call takes all that was waiting. A second call, or a call for each item, would fail here.
  expect([claim.mock.calls.length, claim.mock.calls[0]?.[0].length]).toEqual([1, waiting]);
  expect([season.previousSeasonRewardClaimables, popupStore.arePopupsSuppressed]).toEqual([[], false]);
  await pass(2 * kMinuteInMillis);
  expect([season.hasActiveChallenge, season.isCurrentSeasonNew, screens.previousProgressLevel]).toEqual([
    true,
    true,
    0,
  ]);
  // Counted again after the next season has begun, since its start must not set off a second
  // claim.
  expect([season.currentSeasonPassChallenge!.id > kTides, claim.mock.calls.length]).toEqual([true, 1]);
});

it('learns of the next season also where the server cannot tell at its begin', async () => {
  const { season } = await play();
  turn('Season', 'Days left', '1');
  await pass(kSecondInMillis);
  disturb('GET hubix/users/challenges', 503);
  // Goes about a quarter of an hour past the end of the season, while the list of challenges
  // cannot be had.
  await skip(1.01 * kDayInMillis);
  // Nobody hears of it by a message.
  turn('Realtime', 'Lines', 'get lost');
  turn('Season', 'Begin the next one', null);
  await pass(100);
  // The lines work again only after the message about the new season is lost, so the app has to
  // find the season by asking.
  turn('Realtime', 'Lines', 'arrive as sent');
  await pass(kMinuteInMillis);
  // null says that no season runs, whereas undefined would say that it is not known.
  expect(season.runningSeason).toBeNull();
  mend();
  await pass(5 * kMinuteInMillis);
  expect(season.runningSeason?.id).toBeGreaterThan(kTides);
});

it('claims nothing of the next season while it has yet to hear of that one', async () => {
  const { economy, season } = await play();
  turn('Season', 'Days left', '1');
  await pass(kSecondInMillis);
  disturb('GET hubix/users/challenges', 503);
  turn('Realtime', 'Lines', 'get lost');
  await skip(1.01 * kDayInMillis);
  // Another device plays on.
  turn('Season', 'Begin the next one', null);
  turn('Season', 'Add five levels', null);
  await pass(kMinuteInMillis);
  // The inventory still answers while the challenges fail, so items of the next season arrive
  // before the season itself is known.
  void economy.fetchCurrentUserInventory();
  await pass(5 * kSecondInMillis);
  const waiting = () => new Set(economy.rewards.unclaimedSeasonPassItems.map(({ data }) => data.challenge_id));
  // Both seasons have items waiting, and the app knows of no running one that would tell them
  // apart.
  expect([season.runningSeason?.id, ...waiting()]).toEqual([undefined, kTides, kTides + 1]);
  void season.claimPreviousSeasonRewards();
  await pass(5 * kSecondInMillis);
  // What is left belongs to the next season. Claiming it as leftovers would take rewards that the
  // player has yet to collect on the path.
  expect([...waiting()]).toEqual([kTides + 1]);
});

it('tells of a season’s end once a popup that was up has gone', async () => {
  const { app } = await play();
  const looked = vi.spyOn(app.get(ScreenStoreTypes.ScheduledPopup), 'getPopupsForEvent');
  // Keeps the popup up until the test resolves it, however much time passes.
  const popup = Promise.withResolvers<void>();
  app
    .get(ScreenStoreTypes.Popup)
    .queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'drawer', show: () => popup.promise, endsWithShow: true });
  turn('Season', 'End the season', null);
  await pass(40 * kSecondInMillis);
  // Forty seconds are ample for the end of the season to be noticed, so it is the open popup that
  // holds the news back.
  expect(looked).not.toHaveBeenCalled();
  popup.resolve();
  await pass(kSecondInMillis);
  // Exactly one event: the news waited for its turn and was neither lost nor told twice.
  expect(looked.mock.calls.map(([event]) => event)).toEqual([PopupSurfacingEvent.SeasonPassRollover]);
});

it('claims what an earlier season owes at the next launch when it failed', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  // Has to come before the launch, because the claim is made during it. That is why play, which
  // launches at once, is of no use here.
  disturb('POST hubix/inventory_items/claim', 503);
  const { owed } = await launch();
  expect(owed()).toBe(2);
  mend();
  // The phone is not reset, so the next launch meets the same two items and tries them again.
  killApp();
  expect((await launch()).owed()).toBe(0);
});

it('keeps nothing of a player for the next one', async () => {
  const { goals, loginStore, season, screens, signIn } = await play();
  // Leaves marks of the first player in the store, so that the checks after the logout have
  // something to find.
  season.markSeasonStarted(season.currentSeasonPassChallenge);
  season.optimisticallyAddToProgress(200);
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  expect([season.currentSeasonPassChallenge, season.lastSeasonStartedId, screens.previousProgressLevel]).toEqual([
    null,
    undefined,
    0,
  ]);
  expect([season.areClaimablesFetchedAtLaunch, goals.told.list.isKnown]).toEqual([false, false]);

  // She is further up in the same season: the path does not climb there from the first player's level.
  turn('Goals', 'Greta’s progress', 'season');
  turn('Season', 'Player', 'Greta');
  turn('Season', 'Add 15 levels', null);
  // Not awaited, as the clock has to move meanwhile. The empty catch keeps a rejected sign-in from
  // failing the run by itself; the check below would show it.
  signIn('Greta').catch(() => {});
  await pass(30 * kSecondInMillis);
  // Both are 15, so there is no climb to show, neither from 0 nor from Maya's 11.
  expect([season.currentUnlockLevel, screens.previousProgressLevel]).toEqual([15, 15]);
});

it('believes the device on which a season was started or ended last', async () => {
  const { season } = await play();
  const tides = season.currentSeasonPassChallenge;
  season.mergeStorageBlobWithLocal({ lastSeasonStartedId: kTides, lastSeasonTimestamp: 5, ftueSeen: true });
  expect([season.lastSeasonStartedId, season.ftueSeen]).toEqual([kTides, true]);
  // The timestamp 4 is older than 5, so the season id 1 is refused. The flag does not follow that
  // rule: a blob without it turns it to false.
  season.mergeStorageBlobWithLocal({ lastSeasonStartedId: 1, lastSeasonTimestamp: 4 });
  expect([season.lastSeasonStartedId, season.lastSeasonPassChallenge, season.ftueSeen]).toEqual([kTides, null, false]);
  season.markSeasonEnded(tides);
  // An ended season is stored as null, so that other devices learn of the end too.
  expect(season.buildLocalData().lastSeasonStartedId).toBeNull();
});
