/*
 * Turns the answer to a claim into a function that opens the rewards dialog. Reading the rewards
 * and loading the box dialog run side by side, and both are done before the caller gets the
 * function and chooses its moment.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { ClaimAnswer } from '@/features/economy';
import { MysteryBoxRewardsDialog } from '@/features/rewards';
import { AchievementsRewardsDialog, sectionsOf } from './AchievementsRewardsDialog';
import { readLevelRewards } from './readLevelRewards';

/** Answers what shows the rewards, or nothing where there are none. */
export async function prepareLevelRewards(answer: ClaimAnswer): Promise<(() => unknown) | undefined> {
  const [rewards] = await Promise.all([readLevelRewards(answer), MysteryBoxRewardsDialog.load()]);
  if (sectionsOf(rewards).length === 0) return undefined;
  return () =>
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <AchievementsRewardsDialog rewards={rewards} />);
}
