import { useState } from 'react';
import { Animated } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

/** By then the overlay around it has come in. */
const kDelay = 2000;

const to = (value: Animated.Value, toValue: number, duration: number, more: object = {}) =>
  Animated.timing(value, { toValue, duration, easing: easings.inOutCubic, useNativeDriver: true, ...more });

/** A large check pops up on today's segment and shrinks into it, while its colour sweeps in. */
export function useLoudCheckmark(isLoud: boolean) {
  const [values] = useState(() => {
    const isMoving = isLoud && !isMotionReduced();
    return {
      isMoving,
      checkScale: new Animated.Value(1),
      checkOpacity: new Animated.Value(0),
      fillScale: new Animated.Value(isMoving ? 0 : 1),
      fillOpacity: new Animated.Value(isMoving ? 0 : 1),
      startOpacity: new Animated.Value(isMoving ? 1 : 0),
      finishOpacity: new Animated.Value(isMoving ? 0 : 1),
    };
  });
  useMountEffect(() => {
    if (!values.isMoving) return;
    const animation = startLoudVerAnimation(values);
    return () => animation.stop();
  });
  return values;
}

type LoudCheckmark = ReturnType<typeof useLoudCheckmark>;

function startLoudVerAnimation(values: LoudCheckmark): Animated.CompositeAnimation {
  const { checkOpacity, checkScale, fillOpacity, fillScale, finishOpacity, startOpacity } = values;
  const animation = Animated.sequence([
    Animated.delay(kDelay),
    Animated.parallel([to(checkOpacity, 1, 200), to(checkScale, 3, 800, { easing: easings.outBack })]),
    Animated.parallel([
      // An easing that swings would turn it upside down at the end.
      to(checkScale, 0, 800),
      to(fillOpacity, 1, 500),
      to(fillScale, 1, 500),
      to(finishOpacity, 1, 200, { delay: 300 }),
      to(startOpacity, 0, 200, { delay: 300 }),
    ]),
  ]);
  animation.start();
  return animation;
}
