/*
 * Shifts its content by `toValue`, with a single progress for both axes so that they start and end
 * together.
 */
import { Animated } from 'react-native';
import { between } from './between';
import { isMotionReduced } from './reducedMotion';
import { useTransition, viewProps, type TransitionProps, type TransitionTiming } from './useTransition';

interface MoveToOffsetViewProps extends TransitionProps {
  animationConfig: TransitionTiming & { readonly toValue: { readonly x: number; readonly y: number } };
}

/** Content that moves away from its place by some points. */
export function MoveToOffsetView(props: MoveToOffsetViewProps) {
  const { toValue, ...timing } = props.animationConfig;
  // Reduced motion changes the duration alone; the content still ends at its offset.
  const progress = useTransition(props, isMotionReduced() ? { ...timing, duration: 0 } : timing);
  // For x 40 and y −10, a progress of 0.5 gives 20 and −5.
  const transform = [{ translateX: between(progress, 0, toValue.x) }, { translateY: between(progress, 0, toValue.y) }];
  return <Animated.View {...viewProps(props)} style={[props.style, { transform }]} />;
}
