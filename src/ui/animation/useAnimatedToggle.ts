import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { motionTiming } from './motionTiming';

/** 1 while `isOn` and 0 while not; after a change it takes one of the standard movements to get there. */
export function useAnimatedToggle(isOn: boolean, motionName: Parameters<typeof motionTiming>[0]): Animated.Value {
  const [value] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useEffect(() => {
    const movement = Animated.timing(value, { toValue: isOn ? 1 : 0, ...motionTiming(motionName) });
    movement.start();
    return () => movement.stop();
  }, [isOn]);
  return value;
}
