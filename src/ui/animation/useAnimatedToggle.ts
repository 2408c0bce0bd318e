import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { motion } from '../theme/tokens';
import { motionTiming } from './easings';
import { isMotionReduced } from './reducedMotion';

interface Movement {
  readonly delay?: number;
  readonly duration: number;
  readonly easing: EasingFunction;
}

/** 1 while `isOn` and 0 while not. After a change it fades there, or takes the movements given for there and back. */
export function useAnimatedToggle(
  isOn: boolean,
  there: Movement = motionTiming('fade'),
  back: Movement = there,
  /** Where it begins. */
  wasOn = isOn,
): Animated.Value {
  const [value] = useState(() => new Animated.Value(wasOn ? 1 : 0));
  const move = useEffectEvent(() => {
    const timing = isMotionReduced() ? { duration: motion.reducedMotion.duration } : isOn ? there : back;
    const toValue = isOn ? 1 : 0;
    const movement = Animated.timing(value, { ...timing, toValue, isInteraction: false, useNativeDriver: true });
    movement.start();
    return () => movement.stop();
  });
  useEffect(() => move(), [isOn]);
  return value;
}
