import { useEffect, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';

interface Movement {
  readonly delay?: number;
  readonly duration: number;
  readonly easing: EasingFunction;
}

/** 1 while the tab is focused, 0 while it is not; the way there and the way back have movements of their own. */
export function useFocusMotion(focused: boolean, gain: Movement, lose: Movement): Animated.Value {
  const [value] = useState(() => new Animated.Value(focused ? 1 : 0));
  useEffect(() => {
    const timing = isMotionReduced() ? { duration: motion.reducedMotion.duration } : focused ? gain : lose;
    const toValue = focused ? 1 : 0;
    const movement = Animated.timing(value, { ...timing, toValue, isInteraction: false, useNativeDriver: true });
    movement.start();
    return () => movement.stop();
  }, [focused]);
  return value;
}
