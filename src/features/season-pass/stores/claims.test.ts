import { expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../../tools/test/players';
import { disturb, phone } from '../../../../tools/test/player';

phone.addFeatures('personal-goals', 'season-pass');

const kClaim = 'POST hubix/inventory_items/claim';

type SeasonScreens = Awaited<ReturnType<typeof play>>['screens'];

/** Maya is on the twelfth level. Two rewards of the eleventh wait, and two of the twelfth. */
async function play() {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const game = await playGame();
  await pass(20 * kSecondInMillis);
  const { app } = game;
  const season = app.get(DomainStoreTypes.SeasonPass);
  const screens = app.get(ScreenStoreTypes.SeasonPass);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const claimed = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(AppEvents.HasClaimedSeasonPassReward, claimed);
  const popup = () => app.get(ScreenStoreTypes.Popup).currentDismissUniqueKey;
  const closeDialogs = async () => {
    await dialogs.dismissAll();
    await pass(kSecondInMillis);
  };
  const reward = (level: number, track: 'rewardFree' | 'rewardVip') => season.rewards[level]![track]!;
  const statusOf = (level: number, track: 'rewardFree' | 'rewardVip') =>
    screens.rewardStatus({
      reward: reward(level, track),
      earliestLevelFree: screens.earliestClaimableLevelFree,
      earliestLevelVip: screens.earliestClaimableLevelVip,
    });
  return { ...game, claimed, closeDialogs, dialogs, popup, reward, season, screens, statusOf };
}

const beginSeason = async () => {
  turn('Season', 'Gap after a season', 'none');
  turn('Season', 'End the season', null);
  await pass(60 * kSecondInMillis);
};

it('pays one reward, shows it, and then those of the next level can be claimed', async () => {
  const { claimed, closeDialogs, popup, reward, screens, statusOf } = await play();
  expect([screens.numTiersToClaim, screens.shouldShowClaimAll, screens.currentHighlightedLevel]).toEqual([2, true, 10]);
  const before = countOf(kClaim);
  let isOver = false;
  void screens.claimUnlockedReward(reward(10, 'rewardFree')).then(() => (isOver = true));
  void screens.claimUnlockedReward(reward(10, 'rewardFree'));
  await pass(3 * kSecondInMillis);
  expect([countOf(kClaim) - before, popup(), isOver]).toEqual([1, 'SeasonPassRewardsDialog', false]);
  expect(claimed).toHaveBeenCalledOnce();
  await closeDialogs();
  expect([isOver, statusOf(10, 'rewardFree'), statusOf(11, 'rewardFree')]).toEqual([true, 'claimed', 'unlocked']);
  void screens.claimUnlockedReward(reward(10, 'rewardVip'));
  await pass(3 * kSecondInMillis);
  await closeDialogs();
  expect([statusOf(11, 'rewardFree'), statusOf(11, 'rewardVip')]).toEqual(['claimable', 'claimable']);
  expect(screens.shouldShowClaimAll).toBe(false);
});

it('claims all levels, and what a lost batch would have brought waits on', async () => {
  const { closeDialogs, dialogs, popup, screens, season } = await play();
  turn('Season', 'Add 15 levels', null);
  await pass(5 * kSecondInMillis);
  const waiting = season.currentSeasonRewardClaimables.length;
  expect(waiting).toBeGreaterThan(20);
  disturb({ route: kClaim, status: 422, times: 2 });
  void screens.claimAllUnlockedRewards();
  await pass(5 * kSecondInMillis);
  expect([popup(), season.currentSeasonRewardClaimables.length]).toEqual(['SeasonPassRewardsDialog', 10]);
  await closeDialogs();
  expect(dialogs.isShowingDialog).toBe(false);
  void screens.claimAllUnlockedRewards();
  await pass(5 * kSecondInMillis);
  await closeDialogs();
  expect([season.currentSeasonRewardClaimables.length, screens.shouldShowClaimAll]).toEqual([0, false]);
});

it('shows what was paid also where the first answer got lost', async () => {
  const { claimed, popup, screens, season } = await play();
  disturb({ route: kClaim, status: 0, isDone: true, times: 1 });
  void screens.claimAllUnlockedRewards();
  await pass(10 * kSecondInMillis);
  expect([popup(), claimed.mock.calls.length]).toEqual(['SeasonPassRewardsDialog', 1]);
  expect(season.currentSeasonRewardClaimables).toHaveLength(0);
});

it('waits on a slow line for news of what another device has claimed', async () => {
  const { claimed, popup, screens } = await play();
  disturb({ route: kClaim, status: 0, isDone: true, times: 1 });
  disturb({ route: 'GET hubix/inventory_items', delay: 4 * kSecondInMillis, times: 9 });
  void screens.claimAllUnlockedRewards();
  await pass(20 * kSecondInMillis);
  expect([popup(), claimed.mock.calls.length]).toEqual(['SeasonPassRewardsDialog', 1]);
});

it('says so when nothing came, and lets the player try again', async () => {
  const { claimed, closeDialogs, dialogs, popup, reward, screens, statusOf } = await play();
  turn('Mystery boxes', 'A claim', 'is refused');
  for (const claim of [screens.claimAllUnlockedRewards, () => screens.claimUnlockedReward(reward(10, 'rewardVip'))]) {
    void claim();
    await pass(3 * kSecondInMillis);
    expect([dialogs.isShowingDialog, popup(), claimed.mock.calls.length]).toEqual([true, undefined, 0]);
    await closeDialogs();
  }
  turn('Mystery boxes', 'A claim', 'is paid');
  expect(statusOf(10, 'rewardVip')).toBe('claimable');
  void screens.claimUnlockedReward(reward(10, 'rewardVip'));
  await pass(3 * kSecondInMillis);
  expect(statusOf(10, 'rewardVip')).toBe('claimed');
});

it('begins a season with its gift, which comes before all others', async () => {
  const { closeDialogs, popup, reward, screens, season, statusOf } = await play();
  await beginSeason();
  await closeDialogs();
  expect([season.hasActiveChallenge, statusOf(0, 'rewardFree'), screens.numTiersToClaim]).toEqual([
    true,
    'claimable',
    1,
  ]);
  turn('Season', 'Add five levels', null);
  await pass(5 * kSecondInMillis);
  expect(statusOf(1, 'rewardFree')).toBe('unlocked');
  void screens.claimUnlockedReward(reward(0, 'rewardFree'));
  await pass(3 * kSecondInMillis);
  expect([popup(), statusOf(0, 'rewardFree'), statusOf(1, 'rewardFree')]).toEqual([
    'SeasonPassRewardsDialog',
    'claimed',
    'claimable',
  ]);
});

it('does not take rewards for claimed that have yet to come', async () => {
  const { screens, closeDialogs, statusOf } = await play();
  void screens.claimAllUnlockedRewards();
  await pass(3 * kSecondInMillis);
  await closeDialogs();
  turn('Season', 'Rewards of new levels', 'come late');
  turn('Season', 'Add five levels', null);
  await pass(5 * kSecondInMillis);
  expect([statusOf(11, 'rewardFree'), statusOf(12, 'rewardFree'), statusOf(16, 'rewardVip')]).toEqual([
    'claimed',
    'unlocked',
    'unlocked',
  ]);
  await pass(10 * kSecondInMillis);
  expect([statusOf(12, 'rewardFree'), statusOf(12, 'rewardVip')]).toEqual(['claimable', 'claimable']);
});

it('leaves room for the VIP rewards only where the tour will show them', async () => {
  const { screens } = await play();
  turn('Season', 'Has the VIP side', false);
  await pass(5 * kSecondInMillis);
  const { tour } = screens;
  expect(tour.shouldShowAutoHighlightedVipRewards).toBe(false);
  tour.makeDue();
  expect(tour.shouldShowAutoHighlightedVipRewards).toBe(true);
});

it.each([
  ['the gift of a season', true, (screens: SeasonScreens) => screens.claimAllUnlockedRewards()],
  ['the price of a level', false, (screens: SeasonScreens) => screens.levelPurchase.showCoinCatchUpDialog()],
])('whoever signs out while the server is asked for %s is told nothing more', async (_what, isNewSeason, ask) => {
  const { closeDialogs, dialogs, loginStore, network, screens } = await play();
  if (isNewSeason) await beginSeason();
  await closeDialogs();
  network.delay = 400;
  void ask(screens);
  await pass(50);
  void loginStore.attemptLogout();
  const show = vi.spyOn(dialogs, 'show');
  await pass(10 * kSecondInMillis);
  expect(show).not.toHaveBeenCalled();
});
