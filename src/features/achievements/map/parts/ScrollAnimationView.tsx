import { type ReactNode, useMemo } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { type ScrollAnimation, type ScrollData, transformOf } from '../scrollAnimations';

interface ScrollAnimationViewProps {
  config: readonly ScrollAnimation[];
  scrollData: ScrollData;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Moves its content as the map scrolls, without a render. Where motion is reduced all stands at its place. */
export function ScrollAnimationView({ children, config, scrollData, style }: ScrollAnimationViewProps) {
  const movement = useMemo(
    () =>
      isMotionReduced()
        ? undefined
        : {
            transform: config.map(animation => transformOf(animation, scrollData)),
            transformOrigin: config.find(({ corner }) => corner)?.corner,
          },
    [config, scrollData],
  );
  return <Animated.View style={[style, movement]}>{children}</Animated.View>;
}
