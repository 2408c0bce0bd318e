import { type Ref, type RefObject, useId, useImperativeHandle, useRef } from 'react';
import { type HostInstance, type NativeTouchEvent, StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { useLatest } from '@/ui/hooks/useLatest';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { kProductRewardCellContainerSize } from '@/ui/rewards/ProductRewardCell';
import { Fonts, semantic } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { TouchableMysteryBoxProductRewardCell } from '../cells/MysteryBoxProductRewardCell';
import { cellPropsOf } from '../cells/RewardsConclusionGrid';
import type { MysteryBoxNormalReward } from '../models/MysteryBoxRewardsData';
import { MysteryBoxTaxonomy } from '../boxes/MysteryBoxTaxonomy';

interface RewardAnchorProps {
  id: string;
  reward: MysteryBoxNormalReward;
  /** Stands below it. */
  name?: string | undefined;
  delay: number;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

interface Explained {
  readonly place: RefObject<HostInstance | null>;
  readonly explain: () => unknown;
}

/** The rewards on screen. */
const explained = new Map<string, Explained>();

/** A press on another reward closes this tooltip. That reward's own tooltip then opens. */
async function explainNext(lastId: string, { pageX, pageY }: NativeTouchEvent): Promise<void> {
  for (const [id, { place, explain }] of explained) {
    // The press may also have closed what they stand in.
    if (id === lastId || !place.current) continue;
    const { x, y, width, height } = await measureInWindowAsync(place.current);
    if (pageX >= x && pageX <= x + width && pageY >= y && pageY <= y + height) return void explain();
  }
}

const RewardAnchor = ({ id, reward, name, delay, onPress, ref }: RewardAnchorProps) => {
  const place = useRef<HostInstance>(null);
  const latestPress = useLatest(onPress);
  useImperativeHandle(ref, () => ({ executeTooltip: () => {} }));
  useMountEffect(() => {
    explained.set(id, { place, explain: () => latestPress.current() });
    return () => explained.delete(id);
  });
  return (
    <View ref={place} collapsable={false}>
      <TouchableMysteryBoxProductRewardCell
        item={reward}
        delay={delay}
        productRewardCellProps={cellPropsOf(reward)}
        onPress={onPress}
      />
      {name !== undefined && (
        <FittingText numberOfLines={2} style={styles.name}>
          {name}
        </FittingText>
      )}
    </View>
  );
};

const RewardAnchorWithTooltip = withTooltip(RewardAnchor);

interface RewardWithTooltipProps extends Omit<RewardAnchorProps, 'id' | 'onPress' | 'ref'> {
  text: string;
}

const atOnce: TooltipEventProps = { bypassPopupStore: true, ignoreExecuteTooltip: true };

/** A reward that says what it is good for when it is pressed. */
export const RewardWithTooltip = ({ text, reward, name, delay }: RewardWithTooltipProps) => {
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
      onPressElsewhere={press => explainNext(event, press)}
      id={event}
      reward={reward}
      name={name}
      delay={delay}
      onPress={explain}
    />
  );
};

/** Of two lines. */
export const kRewardNameHeight = 2 * Fonts.label6.lineHeight;

const styles = StyleSheet.create({
  name: {
    ...Fonts.label6,
    width: kProductRewardCellContainerSize,
    height: kRewardNameHeight,
    paddingHorizontal: 2,
    textAlign: 'center',
    color: semantic.textOnVelvet,
  },
});
