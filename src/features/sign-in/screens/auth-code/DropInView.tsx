import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { between } from '@/ui/animation/between';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { type TransitionTiming, useTransition } from '@/ui/animation/useTransition';

interface DropInViewProps {
  /** How far above its place the content begins. */
  height: number;
  animationConfig: TransitionTiming;
  children: ReactNode;
}

/** Lets its children slide down into their place while they fade in. */
export const DropInView = ({ height, animationConfig, children }: DropInViewProps) => {
  const progress = useTransition({}, animationConfig);
  const from = isMotionReduced() ? 0 : -height;
  return (
    <Animated.View style={{ opacity: progress, transform: [{ translateY: between(progress, from, 0) }] }}>
      {children}
    </Animated.View>
  );
};
