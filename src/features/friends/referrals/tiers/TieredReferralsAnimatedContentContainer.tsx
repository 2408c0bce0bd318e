import { useState, type ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { between } from '@/ui/animation/between';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

interface TieredReferralsAnimatedContentContainerProps {
  /** The next one comes a little later. */
  readonly index: number;
  /** The content stands in its place from the start. */
  readonly disabled: boolean;
  readonly onCompletion?: () => unknown;
  readonly children: ReactNode;
}

const kDelay = 350;
const kStagger = 250;

/** Content that comes in from below. */
export function TieredReferralsAnimatedContentContainer({
  index,
  disabled,
  onCompletion,
  children,
}: TieredReferralsAnimatedContentContainerProps) {
  const [place] = useState(() => new Animated.Value(disabled || isMotionReduced() ? 1 : 0));
  useMountEffect(() => {
    const entry = Animated.timing(place, {
      toValue: 1,
      delay: index * kStagger + kDelay,
      duration: 0.8 * kSecondInMillis,
      easing: Easing.elastic(0.8),
      useNativeDriver: true,
    });
    entry.start(({ finished }) => finished && onCompletion?.());
    return () => entry.stop();
  });
  const translateY = between(place, ScreenSize.screenHeight(), 0);
  return <Animated.View style={{ transform: [{ translateY }] }}>{children}</Animated.View>;
}
