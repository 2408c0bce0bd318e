/*
 * Lays out the first rewards of a flow in a square and lets them pop in one after another. Each
 * reward is turned into cell props by cellPropsOf, which other grids use too, and whether the
 * cells can be pressed depends on the handler being given.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { kRewardsFlowRewardsPopAnimationDuration } from '@/ui/animation/rewardTimings';
import type { ProductRewardCellProps } from '@/ui/rewards/ProductRewardCell';
import { allRewards, type MysteryBoxNormalReward, type ShownRewards } from '../models/MysteryBoxRewardsData';
import {
  MysteryBoxProductRewardCell,
  type RewardPress,
  TouchableMysteryBoxProductRewardCell,
} from './MysteryBoxProductRewardCell';

/** How a reward is drawn: by its own picture, or as the app draws the product. */
export const cellPropsOf = (reward: MysteryBoxNormalReward): ProductRewardCellProps => {
  // A missing picture arrives as null or undefined and leaves as undefined, which means that the
  // cell draws the product by its identifier.
  const { dooberFastImageSource, productIdentifier, grantedCount: count } = reward;
  return { count, productIdentifier, fastImageSource: dooberFastImageSource ?? undefined };
};

interface RewardsConclusionGridProps {
  rewardsData: ShownRewards;
  onRewardPress?: RewardPress | undefined;
  /** For all cells; they win over what the rewards say. */
  rewardOverrideProps?: Partial<ProductRewardCellProps> | undefined;
  /**
   * Comes after the grid's own box style, so it can replace the size or the alignment.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * Three rows of three; rewards beyond the ninth are cut off without a sign.
 */
const kMostShown = 9;

/** The first rewards of a flow, three in a row. The summary shows all of them. */
export const RewardsConclusionGrid = ({
  rewardsData,
  onRewardPress,
  rewardOverrideProps,
  style,
}: RewardsConclusionGridProps) => (
  <View style={[styles.box, style]}>
    <View style={styles.grid}>
      {allRewards(rewardsData)
        .slice(0, kMostShown)
        .map((reward, index) => {
          // Each cell waits one step longer than the one before: the first starts at 0, the ninth
          // after eight steps. The overrides are spread last, which is how they win.
          const cellProps = {
            delay: index * kRewardsFlowRewardsPopAnimationDuration,
            productRewardCellProps: { ...cellPropsOf(reward), ...rewardOverrideProps },
          };
          // Without a handler the plain cell is used, so nothing reacts to touch. The index can
          // serve as key because rewards have no unique id here.
          return onRewardPress ? (
            <TouchableMysteryBoxProductRewardCell
              key={String(index)}
              {...cellProps}
              item={reward}
              onPress={onRewardPress}
            />
          ) : (
            <MysteryBoxProductRewardCell key={String(index)} {...cellProps} />
          );
        })}
    </View>
  </View>
);

/**
 * The cells wrap within these 320 points, so the number in a row depends on their width.
 */
const styles = StyleSheet.create({
  box: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', width: 320, height: 320 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', width: '100%' },
});
