/*
 * Shows the normal rewards of a box in a grid and reports when the player has had time to see
 * them. The wait grows with the number of rewards; with none, the caller is told at once.
 */
import { StyleSheet } from 'react-native';
import { kRewardsFlowRewardsPopAnimationDuration } from '@/ui/animation/rewardTimings';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { RewardsConclusionGrid } from '../../cells/RewardsConclusionGrid';
import type { MysteryBoxRewardsData } from '../../models/MysteryBoxRewardsData';

interface MysteryBoxRewardsGridProps {
  rewardsData: MysteryBoxRewardsData;
  onAnimationFinished: () => unknown;
  /** There is nothing for the grid. */
  noNormalRewardAction: () => unknown;
}

/** Milliseconds after the last reward has come. */
const kTimeToLook = 2600;

/** The rewards rise, one after the other. */
export const MysteryBoxRewardsGrid = (props: MysteryBoxRewardsGridProps) => {
  const { rewardsData, onAnimationFinished, noNormalRewardAction } = props;
  const count = rewardsData.normalRewards.length;
  useMountEffect(() => {
    if (count === 0) return noNormalRewardAction();
    // Four rewards wait for four pop durations and 2600 milliseconds more. Leaving the page
    // earlier cancels the report.
    const timer = setTimeout(onAnimationFinished, count * kRewardsFlowRewardsPopAnimationDuration + kTimeToLook);
    return () => clearTimeout(timer);
  });
  // Special rewards are withheld from the grid, even if the data has some.
  return (
    <RewardsConclusionGrid
      rewardsData={{ normalRewards: rewardsData.normalRewards, specialRewards: [] }}
      style={styles.grid}
    />
  );
};

const styles = StyleSheet.create({ grid: { height: 'auto' } });
