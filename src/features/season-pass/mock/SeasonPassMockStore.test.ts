/*
 * Plays the app in memory with the mock season switched on and off, and checks that the player's
 * own season is untouched. The steps build on one another: progress set through the mock decides
 * which rewards wait, and claiming them empties the list. Values and request counts read at the
 * start are compared at the end.
 */
import { expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { SeasonRewardType } from '@/features/challenges';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, play } from '../../../../tools/test/players';

phone.addFeatures('personal-goals');

it('stands in for the player’s season, asks the server for nothing, and gives it back', async () => {
  // In a day's last hours her days in a row come before the rewards.
  vi.setSystemTime(Date.UTC(2026, 9, 14, 12));
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  await pass(20 * kSecondInMillis);
  const mock = app.get(DomainStoreTypes.SeasonPassMock);
  const season = app.get(DomainStoreTypes.SeasonPass);
  const screens = app.get(ScreenStoreTypes.SeasonPass);
  const own = () => [season.currentSeasonPassChallenge?.id, season.currentUnlockLevel, season.lastSeasonStartedId];
  const before = own();
  const claims = countOf('POST hubix/inventory_items/claim');
  const goals = countOf('GET hubix/users/challenges/personal');

  mock.toggleDebugMode();
  expect([season.currentSeasonPassChallenge?.id, season.rewardsWithoutBonus.length, season.rewards.length]).toEqual([
    9999, 30, 40,
  ]);
  expect([screens.turns.shouldShowSeasonStart, screens.turns.shouldShowSeasonEnd]).toEqual([false, false]);
  // No platform has a price for its pass.
  expect(season.passOffers.isVipOnSale).toBe(true);
  const levels = [0, 50, 100, undefined].map(percent => {
    mock.setProgressPercent(percent);
    return season.currentUnlockLevel;
  });
  // Of 40 levels, 50 percent is level 20. Zero and undefined are lifted to 1, and 100 percent,
  // which would be 40, is held at the last index, 39.
  expect(levels).toEqual([1, 20, 39, 1]);

  const nextFree = () => mock.sortedLevelClaimableByRewardType(SeasonRewardType.Free)[0]?.data.level;
  mock.setProgressPercent(50);
  expect([nextFree(), season.hasVIPForCurrentSeason, screens.hudAlertState]).toEqual([0, false, 'claim_rewards']);
  // Claiming level 1 settles level 0 as well, so the next free reward is at 3. The call is not
  // awaited: the mock has to book the claim at once.
  void screens.claimUnlockedReward(season.rewards[1]!.rewardFree!);
  // The third level has nothing for everybody.
  expect(nextFree()).toBe(3);
  void screens.claimAllUnlockedRewards();
  await pass(3 * kSecondInMillis);
  expect(season.currentSeasonRewardClaimables).toEqual([]);

  // Done while the mock is on, so that the comparison below also covers lastSeasonStartedId.
  season.markSeasonStarted(season.currentSeasonPassChallenge);
  mock.toggleDebugMode();
  await pass(60 * kSecondInMillis);
  expect(own()).toEqual(before);
  expect(countOf('POST hubix/inventory_items/claim')).toBe(claims);
  expect(countOf('GET hubix/users/challenges/personal')).toBe(goals);

  // Players' builds, whatever was stored.
  Object.assign(app.get(DomainStoreTypes.Debug), { supportsDebugMenu: false });
  // On for the second time: the switch itself turns true, but without the debug menu isEnabled
  // stays false.
  mock.toggleDebugMode();
  expect([mock.isDebugModeEnabled, mock.isEnabled, season.currentSeasonPassChallenge?.id]).toEqual([
    true,
    false,
    before[0],
  ]);
});
