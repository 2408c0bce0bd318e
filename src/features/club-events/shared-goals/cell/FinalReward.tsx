/*
 * Draws the box of the final reward and opens a tooltip with what it may hold. A press first loads
 * the preview line and then emits an event that carries the reward; the tooltip wrapped around the
 * box is bound to that event and draws the preview from the reward. Without a final reward nothing
 * is drawn.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { getPackageImage } from '@/features/economy';
import { BoxPreviewLine } from '@/features/rewards';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { type FinalReward as Reward, finalRewardIn, type MilestoneConfig } from '../models/sharedGoal';

async function onFinalRewardPressed(_productId: string, reward: Reward): Promise<void> {
  // The load must finish before the event goes out, because drawPreview renders this component as
  // soon as the tooltip opens.
  await BoxPreviewLine.load();
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  // The reward travels as eventData, which gives drawPreview what it draws.
  events.emit(AppEvents.ShowGuildsSharedGoalFinalRewardMBTooltip, {
    bypassPopupStore: true,
    eventData: reward,
    ignoreExecuteTooltip: true,
  });
}

interface BoxProps {
  thumbnail: string;
  onPress: () => unknown;
  /**
   * Filled with the handle below, not with a native view.
   */
  ref?: Ref<AnchorHandle>;
}
const Box = ({ onPress, ref, thumbnail }: BoxProps) => {
  // Opening the tooltip through the handle takes the same way as a touch. The handle is rebuilt
  // when onPress changes, so it does not keep the press of an earlier reward.
  useImperativeHandle(ref, () => ({ executeTooltip: () => void onPress() }), [onPress]);
  return (
    <BetterTouchableOpacity accessibilityLabel={loc('guilds_shared_goal_box')} hitSlop={8} onPress={onPress}>
      <Image source={getPackageImage(thumbnail)} style={styles.box} />
    </BetterTouchableOpacity>
  );
};
const BoxWithTooltip = withTooltip(Box);

/** The box of the last milestone. A press tells what it may hold. */
export const FinalReward = observer(function FinalReward({ config }: { config: MilestoneConfig }) {
  const found = finalRewardIn(config);
  // Leaves before the pair is taken apart, which would throw on a missing result.
  if (!found) return null;
  const [productId, reward] = found;
  return (
    <View style={styles.place}>
      <BoxWithTooltip
        thumbnail={reward.thumbnail!}
        onPress={() => onFinalRewardPressed(productId, reward)}
        event={AppEvents.ShowGuildsSharedGoalFinalRewardMBTooltip}
        tooltipContent={drawPreview}
        tooltipPosition="above"
        arrowAlignment="center"
        verticalDistanceBetweenTooltipAndComponent={5}
        useStandardTooltip
        useDynamicPositioning
      />
    </View>
  );
});

/**
 * Draws one line for each possible prize, and an empty view if there is no roll definition. The
 * key keeps the name as sent; only the shown name is trimmed.
 */
const drawPreview = ({ roll_definition }: Reward) => (
  <View style={styles.preview}>
    {roll_definition?.roll_preview.map(preview => (
      // The servers' tables have names with a blank at the end.
      <BoxPreviewLine
        key={preview.name}
        preview={{ ...preview, name: preview.name.trim() }}
        hideDivider
        style={styles.line}
        iconStyle={styles.icon}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 5, right: 12 },
  box: { width: 46, height: 42, resizeMode: 'contain' },
  preview: { left: -10, width: 210 },
  line: { height: 'auto', minHeight: 24, justifyContent: 'flex-start' },
  icon: { width: 16, height: 16 },
});
