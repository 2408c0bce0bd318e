/*
 * Draws an event's meter: a bar with a count on it, a shell at its left end and, at its right end,
 * what a full meter gives. Event and goal come from the events store, looked up by `challengeId`,
 * and so do the points unless the parent overrides them. Through the ref a parent can have the bar
 * run full; `useFilling` holds that state, and while it lasts the goal stands in for the points.
 * `Bar` picks its duration by comparing progress with goal.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { numberText } from '@/core/text/numberText';
import { RewardsCountBadge } from '@/features/economy';
import { Gradient } from '@/ui/layout/Gradient';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { MeterColors } from '../../featureColours';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventGood } from './EventGood';

/** Milliseconds. */
const kFilling = 900;
const kRising = 300;

export interface MinigameEventsProgressBarHandle {
  /** Fills the bar, and calls back once: at its end, or when the bar goes. */
  startFillAnimation(onDone: () => void): void;
}

interface MinigameEventsProgressBarProps {
  challengeId: number;
  /** Points to show in place of the player's. */
  overrideProgress?: number | undefined;
  overrideStyles?: StyleProp<ViewStyle>;
  progressBarStyle?: StyleProp<ViewStyle>;
  hideEventDooberIcon?: boolean;
  hideResourceIcon?: boolean;
  useSound?: boolean;
  ref?: Ref<MinigameEventsProgressBarHandle> | undefined;
}

/** The meter of an event: shells fill it, and a full one gives flips. */
export const MinigameEventsProgressBar = observer(function MinigameEventsProgressBar({
  challengeId,
  hideEventDooberIcon = false,
  hideResourceIcon = false,
  overrideProgress,
  overrideStyles,
  progressBarStyle,
  ref,
  useSound = false,
}: MinigameEventsProgressBarProps) {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const { isFilling, startFillAnimation } = useFilling(useSound);
  // Without a dependency list the handle is renewed with each render, so a call through it uses
  // the current `useSound`. As a hook it has to stay above the early return for a missing event.
  useImperativeHandle(ref, () => ({ startFillAnimation }));
  const event = events.getMinigameEvent(challengeId);
  if (!event) return null;
  const goal = events.getEventPointsRequiredConfig(event.eventType);
  // An override of 0 counts and shows an empty meter; `||` would fall back to the player's points.
  const points = overrideProgress ?? events.balanceOf(event).points;
  return (
    <View style={[!hideEventDooberIcon && styles.pointRoom, !hideResourceIcon && styles.resourceRoom, overrideStyles]}>
      <Bar event={event} progress={isFilling ? goal : points} goal={goal} style={progressBarStyle} />
      {!hideEventDooberIcon && <EventGood challengeId={challengeId} kind="point" size={48} style={styles.point} />}
      {!hideResourceIcon && (
        <View style={styles.resource}>
          <EventGood challengeId={challengeId} kind="resource" size={48} />
          <RewardsCountBadge
            count={events.getResourceEarnedConfig()}
            badgeStyle={styles.badge}
            badgeTextStyle={styles.badgeText}
          />
        </View>
      )}
    </View>
  );
});

export const MinigameEventsProgressBarWithTooltip = withTooltip(MinigameEventsProgressBar);

interface BarProps {
  event: MinigameEvent;
  progress: number;
  goal: number;
  style: StyleProp<ViewStyle>;
}

/**
 * With a goal of 20 and 16 points, a fill passes 20, which equals the goal and gets 900 ms. When
 * it ends, 16 comes back and the bar gets 300 ms. Points that reach the goal by themselves get the
 * long duration too.
 */
const Bar = ({ event, goal, progress, style }: BarProps) => {
  const { end, start } = event.themeConfig.dooberProgressGradient;
  return (
    <ProgressBar
      progress={progress}
      goal={goal}
      enableAnimation
      duration={progress === goal ? kFilling : kRising}
      style={[styles.bar, style]}
      renderBar={() => (
        <Gradient colors={[start, end]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.fill}>
          <View style={styles.light} />
        </Gradient>
      )}
      renderText={(value, of) => (
        <ProgressText style={styles.count}>{`${numberText(value)} / ${numberText(of)}`}</ProgressText>
      )}
    />
  );
};

/**
 * A timer decides when a fill is over, not the bar. It waits for the same `kFilling` that `Bar`
 * hands to the animation, so the two have to change together.
 */
function useFilling(isLoud: boolean) {
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  const [isFilling, setFilling] = useState(false);
  const finish = useRef<() => void>(undefined);
  // The ref is read at unmount, not at mount, so a fill that is running then still calls back and
  // its caller does not wait forever.
  useEffect(() => () => finish.current?.(), []);
  const startFillAnimation = (onDone: () => void) => {
    // A second start settles the first one: its `onDone` runs before the new fill begins.
    finish.current?.();
    if (isLoud) void soundService.playSound(Sound.MinigameEventsPawnIconScales);
    setFilling(true);
    const end = () => {
      clearTimeout(timer);
      // Emptied before `onDone`, so that a callback which starts another fill does not run this
      // `end` again.
      finish.current = undefined;
      setFilling(false);
      onDone();
    };
    const timer = setTimeout(end, kFilling);
    finish.current = end;
  };
  return { isFilling, startFillAnimation };
}

/**
 * The margins make room for pictures that stick out of the view: the shell's `left: -25` uses up
 * the 25 of `pointRoom`. A picture of 48 on a bar of 28 with `top: -11` stands out 11 above and 9
 * below.
 */
const styles = StyleSheet.create({
  /** The pictures lie over the bar's ends. */
  pointRoom: { marginLeft: 25 },
  resourceRoom: { marginRight: 34 },
  bar: { height: 28, backgroundColor: MeterColors.track },
  fill: { width: '100%', height: '100%' },
  light: { height: 4, backgroundColor: MeterColors.light },
  count: { fontSize: 14, lineHeight: 20 },
  point: { position: 'absolute', left: -25, top: -11 },
  resource: { position: 'absolute', right: -33, top: -13 },
  badge: { left: 26, bottom: -4, height: 21, minWidth: 26, padding: 0, paddingHorizontal: 5 },
  badgeText: { fontSize: 13 },
});
