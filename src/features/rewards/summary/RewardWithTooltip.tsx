import { type Ref, useId, useImperativeHandle } from 'react';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { TouchableMysteryBoxProductRewardCell } from '../cells/MysteryBoxProductRewardCell';
import { cellPropsOf } from '../cells/RewardsConclusionGrid';
import type { MysteryBoxNormalReward } from '../models/MysteryBoxRewardsData';
import { MysteryBoxTaxonomy } from '../services/MysteryBoxTaxonomy';

interface RewardAnchorProps {
  reward: MysteryBoxNormalReward;
  delay: number;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

const RewardAnchor = ({ reward, delay, onPress, ref }: RewardAnchorProps) => {
  useImperativeHandle(ref, () => ({ executeTooltip: () => {} }));
  return (
    <TouchableMysteryBoxProductRewardCell
      item={reward}
      delay={delay}
      productRewardCellProps={cellPropsOf(reward)}
      onPress={onPress}
    />
  );
};

const RewardAnchorWithTooltip = withTooltip(RewardAnchor);

interface RewardWithTooltipProps extends Omit<RewardAnchorProps, 'onPress' | 'ref'> {
  text: string;
}

const atOnce: TooltipEventProps = { bypassPopupStore: true, ignoreExecuteTooltip: true };

/** A reward that says what it is good for when it is pressed. */
export const RewardWithTooltip = ({ text, reward, delay }: RewardWithTooltipProps) => {
  const event = `RewardTooltip ${useId()}`;
  const explain = () => {
    if (!text) return;
    MysteryBoxTaxonomy.trackClickToShowRewardTooltip(reward.productIdentifier, true);
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, atOnce);
  };
  return (
    <RewardAnchorWithTooltip
      event={event}
      tooltipText={text}
      tooltipPosition="above"
      arrowAlignment="center"
      tooltipMinScreenMargin={16}
      reward={reward}
      delay={delay}
      onPress={explain}
    />
  );
};
