/*
 * Puts a reward cell and, if given, its name inside `ExplainedReward`, so a press on either opens
 * the tooltip. `rewardNameHeight` is shared with the page that lays the rewards out, so the room
 * it reserves is the room that a name takes here.
 */
import { StyleSheet } from 'react-native';
import { boxedGrowth } from '@/ui/platform/boxedText';
import { FittingText } from '@/ui/platform/FittingText';
import { kProductRewardCellContainerSize } from '@/ui/rewards/ProductRewardCell';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { MysteryBoxProductRewardCell } from '../cells/MysteryBoxProductRewardCell';
import { cellPropsOf } from '../cells/RewardsConclusionGrid';
import type { MysteryBoxNormalReward } from '../models/MysteryBoxRewardsData';
import { ExplainedReward } from './ExplainedReward';

interface RewardWithTooltipProps {
  /**
   * With an empty text the reward is still drawn, but a press on it does nothing.
   */
  text: string;
  reward: MysteryBoxNormalReward;
  /** Stands below it. */
  name?: string | undefined;
  /**
   * Holds back the cell alone; the name is not delayed.
   */
  delay: number;
}

/** A reward that pops in, with its name, and explains itself. */
export const RewardWithTooltip = ({ text, reward, name, delay }: RewardWithTooltipProps) => (
  <ExplainedReward productIdentifier={reward.productIdentifier} text={text}>
    <MysteryBoxProductRewardCell
      delay={delay}
      productRewardCellProps={{ ...cellPropsOf(reward), isNamed: name !== undefined }}
    />
    {name !== undefined && (
      <FittingText numberOfLines={2} style={[styles.name, { minHeight: rewardNameHeight() }]}>
        {name}
      </FittingText>
    )}
  </ExplainedReward>
);

/** Room for two lines, in large type too. */
export const rewardNameHeight = (): number => 2 * Fonts.label6.lineHeight * boxedGrowth();

/**
 * A name is as wide as the cell, so a long one wraps to a second line and does not push its
 * neighbours aside.
 */
const styles = StyleSheet.create({
  name: {
    ...Fonts.label6,
    width: kProductRewardCellContainerSize,
    paddingHorizontal: 2,
    textAlign: 'center',
    color: semantic.textOnVelvet,
  },
});
