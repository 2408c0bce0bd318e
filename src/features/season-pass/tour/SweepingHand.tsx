import { useState } from 'react';
import { Animated } from 'react-native';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { AnimatedFTUEHand } from '@/ui/tour/AnimatedFTUEHand';

/** How far below its aim the hand begins, in points, and how long it takes there and back, in milliseconds. */
const kDistance = 60;
const kSweep = 2000;

/** Goes up to what it points at, again and again. */
export function SweepingHand() {
  const [way] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  useMountEffect(() => {
    if (isMotionReduced()) return undefined;
    const go = (toValue: number) =>
      Animated.timing(way, {
        toValue,
        duration: kSweep / 2,
        easing: easings.inOutQuad,
        useNativeDriver: true,
        isInteraction: false,
      });
    const sweep = Animated.loop(Animated.sequence([go(1), go(0)]));
    sweep.start();
    return () => sweep.stop();
  });
  return (
    <Animated.View style={{ transform: [{ translateY: between(way, kDistance, 0) }] }}>
      <AnimatedFTUEHand />
    </Animated.View>
  );
}
