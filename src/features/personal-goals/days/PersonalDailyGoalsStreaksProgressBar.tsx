/*
 * Draws the days of one milestone as a row of segments, each done, open, ending or ahead. The
 * count and status come from the days' store, the milestone's length and keys from the active
 * daily goal. When it celebrates, the bar holds on to the segment that was today at its first
 * render. The last segment hands its key icon to useKeysFlight, which answers an event by sending
 * the keys off from the icon's place on the screen.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type HostInstance,
  type LayoutChangeEvent,
  StyleSheet,
  type StyleProp,
  type ViewStyle,
  View,
} from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { SeasonPassColor, SeasonPassTheme } from '@/features/season-pass';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { SegmentedProgressBar } from '@/ui/progress/SegmentedProgressBar';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { currentGoalRowColours } from '../cells/goalRowColours';
import { getDooberAnimationFinishedEventForCellIndex } from '../links/cellEvents';
import { sectionColors } from './dayColours';
import { DaySegment, type DayState } from './DaySegment';
import { PersonalDailyGoalsStreaksStatus as Status } from './PersonalDailyGoalsStreaksStatus';

interface PersonalDailyGoalsStreaksProgressBarProps {
  style?: StyleProp<ViewStyle>;
  onProgressbarLayout?: (event: LayoutChangeEvent) => void;
  /** What a press does that a tooltip at the bar lets through. */
  onPressed?: () => unknown;
  /** The keys of a milestone fly off from here. */
  shouldAnimateDoobers?: boolean;
  /** Celebrates today. */
  shouldAnimateCheckmark?: boolean;
  /** In place of the season's. */
  dialogTheme?: SeasonPassTheme;
  ref?: Ref<AnchorHandle>;
}

/** The days of a milestone. The last one pays keys. */
export const PersonalDailyGoalsStreaksProgressBar = observer(function PersonalDailyGoalsStreaksProgressBar({
  style,
  onProgressbarLayout,
  onPressed,
  shouldAnimateDoobers = false,
  shouldAnimateCheckmark = false,
  dialogTheme,
  ref,
}: PersonalDailyGoalsStreaksProgressBarProps) {
  const days = DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
  const { activeDailyGoalChallenge } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const keyIcon = useRef<HostInstance>(null);
  // useState keeps the value of the first render and ignores later arguments, which is what lets a
  // celebration stand still while the store moves on.
  const [firstDay] = useState(days.todayStreakSegment);
  useKeysFlight(keyIcon, shouldAnimateDoobers);
  useImperativeHandle(ref, () => ({ executeTooltip: () => void onPressed?.() }), [onPressed]);
  const { keysRewarded, milestoneLength } = activeDailyGoalChallenge ?? {};
  // Stands below the hooks, because they must run in the same order on each render, also while
  // there are no goals.
  if (!milestoneLength) return null;

  // What is celebrated stays, also when the next day begins or the server refuses the claim.
  const today = shouldAnimateCheckmark ? firstDay : days.todayStreakSegment;
  const colours = currentGoalRowColours();
  const track =
    dialogTheme === SeasonPassTheme.Dark
      ? SeasonPassColor.dailyGoalsStreaksProgressBarIncompleteSegmentColorWhite
      : colours.track;
  // Segments count from 0. If today is segment 6 of 7, then 0 to 5 are done and 6 follows today's
  // status. An ending day shows as such only if there are days to lose; on a first day it stays
  // open.
  const stateOf = (segment: number): DayState => {
    if (segment !== today) return segment < today ? 'done' : 'ahead';
    if (shouldAnimateCheckmark || days.todayStatus === Status.Completed) return 'done';
    return days.shouldShowExpiringHudState ? 'ending' : 'open';
  };
  // Progress is a number of segments, hence today + 1, while the keys go to the index
  // milestoneLength - 1, which is 6 for 7 days.
  return (
    <View collapsable={false} onLayout={onProgressbarLayout} style={style}>
      <SegmentedProgressBar
        goal={milestoneLength}
        progress={today + 1}
        style={styles.bar}
        renderSegment={({ segment }) => (
          <DaySegment
            state={stateOf(segment)}
            fill={sectionColors(milestoneLength)[segment]!}
            track={track}
            text={colours.points}
            isLoud={shouldAnimateCheckmark && segment === today}
            {...(segment === milestoneLength - 1 && { keys: keysRewarded, takeKeyIcon: keyIcon })}
          />
        )}
      />
    </View>
  );
});

/** The header flies them to its bar. */
function useKeysFlight(icon: { readonly current: HostInstance | null }, isWanted: boolean): void {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  // Without an event name there is nothing to listen for, so bars that are not meant to send keys
  // stay silent.
  useEventListener(isWanted ? AppEvents.PglStreaksDooberEvent : undefined, async () => {
    const position = await measureInWindowAsync(icon.current).catch(() => undefined);
    // If the icon cannot be measured, the flight is left out rather than started from a wrong
    // place.
    if (!position) return;
    const finishedEventName = getDooberAnimationFinishedEventForCellIndex(0, 0);
    eventEmitterService.emitWithType(AppEvents.PglDooberEvent, { finishedEventName, x: position.x, y: position.y });
  });
}

const styles = StyleSheet.create({ bar: { gap: 4 } });
