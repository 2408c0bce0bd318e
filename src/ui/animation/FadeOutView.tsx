/*
 * Fades content by mapping the progress of `useTransition` to an opacity that falls from 1 to
 * `toValue`, or to 0 without one.
 */
import { Animated } from 'react-native';
import { between } from './between';
import type { FadeViewProps } from './FadeInView';
import { useTransition, viewProps } from './useTransition';

/** Content that fades out. */
export function FadeOutView(props: FadeViewProps) {
  const progress = useTransition(props, props.animationConfig);
  const opacity = between(progress, 1, props.animationConfig?.toValue ?? 0);
  return <Animated.View {...viewProps(props)} style={[props.style, { opacity }]} />;
}
