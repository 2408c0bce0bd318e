/*
 * Shows an icon and a count for one member, with a tooltip that explains the number. A press
 * doesn't open the tooltip directly: it emits an event whose name holds the member's account id,
 * and the wrapper made by withTooltip is given the same name. The count comes from the domain
 * store through a computed value, so progress of other members leaves this one alone.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { MemberProgressProps } from '@/features/clubs';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useComputed } from '@/ui/hooks/useComputed';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import '../texts/sharedGoalTexts';

interface ProgressProps {
  progress: number;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle>;
}

const GuildsSharedGoalsProgress = ({ onPress, progress, ref }: ProgressProps) => {
  // Lets the holder of the ref run the same action as a press. MemberProgress passes a new onPress
  // each time it is drawn, so the handle must be renewed with it, or it would keep calling an old
  // one.
  useImperativeHandle(ref, () => ({ executeTooltip: () => void onPress() }), [onPress]);
  return (
    <BetterTouchableOpacity
      activeOpacity={1}
      hitSlop={10}
      accessibilityLabel={`${loc('guilds_shared_goal_member_progress_tooltip')}: ${progress}`}
      onPress={onPress}
      style={styles.row}
    >
      <Image source={Images.icon_daily_goals_completed} style={styles.icon} />
      <FittingText numberOfLines={1} minimumFontScale={0.6} style={styles.count}>
        {sprintf(loc('guilds_shared_goal_member_count', { count: progress }), numberText(progress))}
      </FittingText>
    </BetterTouchableOpacity>
  );
};
/**
 * Wrapped once, outside any component: wrapping while drawing would make a new component type each
 * time, and React would throw away the old view and its state.
 */
const GuildsSharedGoalsProgressWithTooltip = withTooltip(GuildsSharedGoalsProgress);

/** What a member has done for the club's goal. It is drawn again with their own goals alone. */
export default observer(function MemberProgress({ accountId }: MemberProgressProps) {
  const store = DependencyContainer.get(DomainStoreTypes.GuildsSharedGoals);
  // Stands above the early return so that the hooks run in the same order whether or not the goal
  // is enabled.
  const progress = useComputed(accountId, id => store.progressOf(id));
  if (!store.isEnabled) return null;
  // The id keeps members in one list apart: for account 42 the name ends in _42. The press and the
  // event prop must use the same string, or the tooltip stays closed.
  const event = `GuildsSharedGoalsCounterImageTooltipEvent_${accountId}`;
  return (
    <GuildsSharedGoalsProgressWithTooltip
      progress={progress}
      onPress={() => DependencyContainer.get(ServiceTypes.EventEmitter).emit(event, kAtOnce)}
      event={event}
      tooltipText={loc('guilds_shared_goal_member_progress_tooltip')}
      tooltipPosition="above"
      arrowAlignment="center"
      useStandardTooltip
    />
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  count: { fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 20, color: NeutralColors.slate },
});
