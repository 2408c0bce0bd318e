import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';

/** Ends the spring as soon as its movement is too small to see. The way back waits for its end. */
const spring = { speed: 50, restDisplacementThreshold: 1, restSpeedThreshold: 50, useNativeDriver: true };

/** A horizontal offset that says no, each time `isWrong` turns true. */
export function useShake(isWrong: boolean): Animated.Value {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isWrong || isMotionReduced()) return;
    const aside = Animated.spring(offset, { ...spring, toValue: 10, bounciness: 25 });
    const back = Animated.spring(offset, { ...spring, toValue: 0 });
    Animated.sequence([aside, back]).start();
  }, [isWrong, offset]);
  useEffect(() => () => offset.stopAnimation(), [offset]);
  return offset;
}
