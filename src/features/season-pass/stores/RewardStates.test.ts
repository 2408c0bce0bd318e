/*
 * Runs a table of cases through `rewardStatus` of `RewardStates` on a stub store. A row gives the
 * reward's type and level, the earliest claimable level of either track, and whatever it changes
 * in the store. `statusOf` builds new `RewardStates` for each row, so rows share no state.
 */
import { expect, it } from 'vitest';
import type { SeasonReward } from '@/features/challenges';
import { RewardStates } from './RewardStates';
import type { SeasonPassStore } from './SeasonPassStore';

/** The player is on the sixth level, and the server knows of the fifth. */
function statusOf(
  type: string,
  level: number,
  free?: number,
  vip?: number,
  store: Partial<SeasonPassStore> = {},
  awaitsVip?: boolean,
) {
  // Claiming in any order is off, so `rewardStatus` never calls `isRewardClaimable`, which the
  // stub lacks. No row passes `awaitsVip`, and a boolean `isVip` never equals undefined, so
  // nothing counts as awaited.
  const states = new RewardStates(
    (_, isVip) => isVip === awaitsVip,
    () => false,
    {
      currentUnlockLevel: 5,
      currentSeasonPassChallenge: { personalChallengeModel: { level: 5, serverLevel: 4 } },
      hasClaimedCurrentSeasonInitialFreeReward: true,
      hasVIPForCurrentSeason: true,
      rewards: [{ rewardFree: {} }],
      ...store,
    } as unknown as SeasonPassStore,
  );
  const reward = { level, type, isVip: type === 'VIP' } as SeasonReward;
  return states.rewardStatus({ reward, earliestLevelFree: free, earliestLevelVip: vip });
}

// With VIP waiting at 2, a free reward at 3 stays unlocked unless
// `vipPurchasedAtEarliestFreeClaimableLevel` is 3 too. With nothing to claim, level 4 is claimed,
// but 5 is past `serverLevel` 4 and stays unlocked.
it.each([
  ['of the VIP side without it', 'VIP', 2, 2, 2, { hasVIPForCurrentSeason: false }, 'locked'],
  ['above the player', 'Free', 6, 2, 2, {}, 'locked'],
  ['the first gift', 'Free', 0, 2, 2, { hasClaimedCurrentSeasonInitialFreeReward: false }, 'claimable'],
  ['the next one, before that gift', 'Free', 2, 2, 2, { hasClaimedCurrentSeasonInitialFreeReward: false }, 'unlocked'],
  ['the lowest', 'Free', 2, 2, 2, {}, 'claimable'],
  ['below it', 'Free', 1, 2, 2, {}, 'claimed'],
  ['above it', 'Free', 3, 2, 2, {}, 'unlocked'],
  ['after one of the VIP side', 'Free', 3, 3, 2, {}, 'unlocked'],
  ['open when VIP was bought', 'Free', 3, 3, 2, { vipPurchasedAtEarliestFreeClaimableLevel: 3 }, 'claimable'],
  ['of the VIP side after a free one', 'VIP', 3, 2, 3, {}, 'unlocked'],
  ['of the VIP side, the lowest', 'VIP', 3, 3, 3, {}, 'claimable'],
  ['when nothing waits', 'VIP', 4, undefined, undefined, {}, 'claimed'],
  ['that the server has yet to give', 'VIP', 5, undefined, undefined, {}, 'unlocked'],
  ['of a bonus level', 'BonusFree', 5, undefined, undefined, {}, 'locked'],
] as const)('tells how a reward stands: %s', (_, type, level, free, vip, store, expected) => {
  expect(statusOf(type, level, free, vip, store)).toBe(expected);
});
