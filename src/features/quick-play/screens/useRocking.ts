import { Animated } from 'react-native';
import { useState } from 'react';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

/** From side to side, and back to the middle. */
const kTurns = [1, -1, 1, 0];
/** In milliseconds. */
const kTurn = 150;
const kPause = 600;

/** A box calls once: how far it is turned. */
export function useRocking() {
  const [turn] = useState(() => new Animated.Value(0));
  useMountEffect(() => {
    if (isMotionReduced()) return undefined;
    const turns = kTurns.map(toValue => Animated.timing(turn, { toValue, duration: kTurn, useNativeDriver: true }));
    const rocking = Animated.sequence([Animated.delay(kPause), ...turns]);
    rocking.start();
    return () => rocking.stop();
  });
  return turn.interpolate({ inputRange: [-1, 1], outputRange: ['-5deg', '5deg'] });
}
