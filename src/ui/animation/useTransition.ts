import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type EasingFunction, type ViewProps } from 'react-native';
import { motion } from '../theme/tokens';
import { easings } from './easings';
import { isMotionReduced } from './reducedMotion';

export interface TransitionTiming {
  /** Milliseconds. A duration of 0 moves at once. */
  readonly delay?: number | undefined;
  readonly duration?: number | undefined;
  readonly easing?: EasingFunction | undefined;
  /** Off for what an animation by the native part cannot move. */
  readonly useNativeDriver?: boolean | undefined;
}

type Spring = Pick<
  Animated.SpringAnimationConfig,
  'friction' | 'tension' | 'bounciness' | 'speed' | 'stiffness' | 'damping' | 'mass'
>;

/** What the views take that bring their content in, out or elsewhere. */
export interface TransitionProps extends Pick<ViewProps, 'style' | 'onLayout' | 'pointerEvents' | 'children'> {
  /** The movement begins when this turns true, or with the view. */
  isActive?: boolean | undefined;
  /** Moves by a spring in place of a duration and an easing; `true` for an ordinary one. */
  spring?: Spring | boolean | undefined;
  /** Runs when the movement has come to its end. */
  callback?: (() => unknown) | undefined;
  /** Takes the movement back when `isActive` turns false; otherwise what was reached stays. */
  shouldResetIfInactive?: boolean | undefined;
  /** Once the movement has come to its end, not even that takes it back. */
  shouldPersistAfterFinish?: boolean | undefined;
}

const kDuration = 300;

/** A value that goes from 0 to 1 once it is active; with reduced motion it goes quickly and without a spring. */
export function useTransition(
  { isActive = true, spring, callback, shouldResetIfInactive, shouldPersistAfterFinish }: TransitionProps,
  { delay = 0, duration = kDuration, easing = easings.outQuad, useNativeDriver = true }: TransitionTiming = {},
): Animated.Value {
  const [progress] = useState(() => new Animated.Value(0));
  const hasFinished = useRef(false);
  const finish = useEffectEvent(() => callback?.());
  const move = useEffectEvent(() => {
    if (!isActive) {
      if (shouldResetIfInactive && !(shouldPersistAfterFinish && hasFinished.current)) progress.setValue(0);
      return undefined;
    }
    const target = { toValue: 1, delay, useNativeDriver, isInteraction: false };
    const isShort = isMotionReduced();
    const time = isShort ? Math.min(duration, motion.reducedMotion.duration) : duration;
    const movement =
      spring && !isShort
        ? Animated.spring(progress, { ...target, ...(spring === true ? {} : spring) })
        : Animated.timing(progress, { ...target, duration: time, easing });
    movement.start(({ finished }) => {
      hasFinished.current = finished;
      if (finished) finish();
    });
    return () => movement.stop();
  });
  useEffect(() => move(), [isActive]);
  return progress;
}

/** The view's own properties, without those of its transition. */
export const viewProps = ({ onLayout, pointerEvents, children }: TransitionProps) => ({
  onLayout,
  pointerEvents,
  children,
});
