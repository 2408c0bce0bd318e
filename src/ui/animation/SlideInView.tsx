import { Animated } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { between } from './between';
import { isMotionReduced } from './reducedMotion';
import { useTransition, viewProps, type TransitionProps, type TransitionTiming } from './useTransition';

interface SlideInViewProps extends TransitionProps {
  animationConfig?: TransitionTiming | undefined;
  /** From beyond the lower edge of the screen; otherwise from above. */
  fromBelow?: boolean | undefined;
}

/** Content that comes into its place from outside the screen. */
export function SlideInView(props: SlideInViewProps) {
  const progress = useTransition(props, props.animationConfig);
  const distance = props.fromBelow ? ScreenSize.screenHeight() : -ScreenSize.screenHeight();
  /** Clear while it waits: in a scroll view there is more to see than the screen. */
  const appearing = progress.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] });
  const movement = isMotionReduced()
    ? { opacity: progress }
    : { opacity: appearing, transform: [{ translateY: between(progress, distance, 0) }] };
  return <Animated.View {...viewProps(props)} style={[props.style, movement]} />;
}
