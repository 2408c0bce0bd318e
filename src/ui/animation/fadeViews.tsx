/*
 * Both views map the 0-to-1 progress of `useTransition` to an opacity. `animationConfig` serves
 * twice: its timing drives the progress, and its `toValue` is the opacity at the end. That opacity
 * stands last in the style, so it wins over one in `props.style`.
 */
import { Animated } from 'react-native';
import { between } from './between';
import { useTransition, viewProps, type TransitionProps, type TransitionTiming } from './useTransition';

interface FadeViewProps extends TransitionProps {
  animationConfig?: (TransitionTiming & { readonly toValue?: number | undefined }) | undefined;
}

/** Content that is clear until it fades in. */
export function FadeInView(props: FadeViewProps) {
  const progress = useTransition(props, props.animationConfig);
  const opacity = between(progress, 0, props.animationConfig?.toValue ?? 1);
  return <Animated.View {...viewProps(props)} style={[props.style, { opacity }]} />;
}

/** Content that fades out. */
export function FadeOutView(props: FadeViewProps) {
  const progress = useTransition(props, props.animationConfig);
  const opacity = between(progress, 1, props.animationConfig?.toValue ?? 0);
  return <Animated.View {...viewProps(props)} style={[props.style, { opacity }]} />;
}
