import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { kRewardsFlowRewardsPopAnimationDuration } from '@/ui/animation/rewardTimings';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { RewardsConclusionGrid } from '../../cells/RewardsConclusionGrid';
import type { MysteryBoxRewardsData } from '../../models/MysteryBoxRewardsData';
import { BoxPicture } from '../BoxPicture';

interface MysteryBoxRewardsGridProps {
  rewardsData: MysteryBoxRewardsData;
  /** The box that they come out of, if there is one; empty for one that the app does not know. */
  assetName: string | undefined;
  onAnimationFinished: () => unknown;
  /** There is nothing for the grid. */
  noNormalRewardAction: () => unknown;
  renderFooter: () => ReactNode;
}

/** Milliseconds after the last reward has come. */
const kTimeToLook = 2600;
const kLowWindow = 700;

/** The rewards rise from the box. */
export const MysteryBoxRewardsGrid = (props: MysteryBoxRewardsGridProps) => {
  const { rewardsData, assetName, onAnimationFinished, noNormalRewardAction, renderFooter } = props;
  const { height } = useWindowDimensions();
  const count = rewardsData.normalRewards.length;
  useMountEffect(() => {
    if (count === 0) return noNormalRewardAction();
    const timer = setTimeout(onAnimationFinished, count * kRewardsFlowRewardsPopAnimationDuration + kTimeToLook);
    return () => clearTimeout(timer);
  });
  return (
    <View pointerEvents="box-none" style={styles.page}>
      <View style={styles.rewards}>
        <RewardsConclusionGrid
          rewardsData={{ normalRewards: rewardsData.normalRewards, specialRewards: [] }}
          style={styles.grid}
        />
      </View>
      <View style={[styles.box, { height: height < kLowWindow ? 150 : 250 }]}>
        {assetName !== undefined && <BoxPicture assetName={assetName} phase="open" style={styles.picture} />}
      </View>
      {renderFooter()}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  rewards: { flex: 1, justifyContent: 'center', pointerEvents: 'none' },
  grid: { height: 'auto' },
  box: { alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  picture: { height: '100%', aspectRatio: 1 },
});
