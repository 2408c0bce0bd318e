/*
 * Wraps the ordinary reward cell in an animation that lets it grow in, and offers a second version
 * that can be pressed. The pressable one draws the plain one inside itself, so both look and move
 * alike, and hands its native view to the handler together with the reward.
 */
import { useRef } from 'react';
import type { HostInstance } from 'react-native';
import { kRewardsFlowPopAnimationDuration } from '@/ui/animation/rewardTimings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { ProductRewardCell, type ProductRewardCellProps } from '@/ui/rewards/ProductRewardCell';
import { View } from 'react-native';
import type { MysteryBoxNormalReward } from '../models/MysteryBoxRewardsData';

interface MysteryBoxProductRewardCellProps {
  /** Milliseconds before it grows in. */
  delay?: number | undefined;
  productRewardCellProps: ProductRewardCellProps;
}

/**
 * The cell begins at a hundredth of its size and stays opaque while it grows. Both objects live
 * outside the component, so each render passes the same ones.
 */
const fullSize = { startingScale: 0.01 };
const noFading = { animateOpacity: false };

/** A reward that pops in. */
export const MysteryBoxProductRewardCell = ({
  delay = 0,
  productRewardCellProps,
}: MysteryBoxProductRewardCellProps) => (
  <ZoomInView
    animationConfig={{ delay, duration: kRewardsFlowPopAnimationDuration }}
    scaleAnimationConfig={fullSize}
    opacityAnimationConfig={noFading}
  >
    <ProductRewardCell {...productRewardCellProps} />
  </ZoomInView>
);

/**
 * The cell is null if its view isn't attached at the moment of the press, so a handler must allow
 * for that.
 */
export type RewardPress = (cell: HostInstance | null, reward: MysteryBoxNormalReward) => unknown;

interface TouchableMysteryBoxProductRewardCellProps extends MysteryBoxProductRewardCellProps {
  item: MysteryBoxNormalReward;
  /** Told where the cell stands, for what points at it. */
  onPress: RewardPress;
}

/** The same to press. */
export const TouchableMysteryBoxProductRewardCell = ({
  item,
  onPress,
  ...cellProps
}: TouchableMysteryBoxProductRewardCellProps) => {
  // The ref sits on a plain View around the cell. Without collapsable={false} Android may drop
  // such a view from the native tree, and nothing could be measured.
  const cell = useRef<HostInstance>(null);
  return (
    <BetterTouchableOpacity activeOpacity={1} debounceDuration={300} onPress={() => onPress(cell.current, item)}>
      <View ref={cell} collapsable={false}>
        <MysteryBoxProductRewardCell {...cellProps} />
      </View>
    </BetterTouchableOpacity>
  );
};
