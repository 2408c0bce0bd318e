import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { motionTiming } from '../animation/easings';

interface Fill {
  progress: number;
  goal: number;
  /** The width of the bar; 0 until it has been measured. */
  width: number;
  duration: number;
  enableAnimation: boolean;
}

/** How much of a bar is full, from 0 to 1. */
export const filledShare = (progress: number, goal: number): number =>
  goal > 0 ? Math.max(0, Math.min(progress / goal, 1)) : 0;

/**
 * How far to the left a fill as wide as the bar lies. A change of the progress is animated; any other update brings a
 * running animation to its end at once.
 */
export function useFillOffset({ progress, goal, width, duration, enableAnimation }: Fill) {
  const [translateX] = useState(() => new Animated.Value(0));
  const previousProgress = useRef(progress);
  const currentAnimation = useRef<Animated.CompositeAnimation>(undefined);
  const isMounted = useRef(false);

  const offsetOf = (value: number) => -(1 - filledShare(value, goal)) * width;
  const startAnimation = (value: number) => {
    currentAnimation.current?.stop();
    currentAnimation.current = Animated.timing(translateX, {
      ...motionTiming('barFill'),
      toValue: offsetOf(value),
      duration,
    });
    currentAnimation.current.start();
  };

  // After every update, whatever it changed.
  useEffect(() => {
    if (isMounted.current) {
      if (enableAnimation && goal > 0 && progress !== previousProgress.current) startAnimation(progress);
      else translateX.setValue(offsetOf(progress));
    }
    isMounted.current = true;
    previousProgress.current = progress;
  });
  useEffect(() => () => currentAnimation.current?.stop(), []);

  return { translateX, startAnimation };
}
