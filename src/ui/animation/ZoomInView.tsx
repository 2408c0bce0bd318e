import { Animated } from 'react-native';
import { between } from './between';
import { isMotionReduced } from './reducedMotion';
import { useTransition, viewProps, type TransitionProps, type TransitionTiming } from './useTransition';

export interface ZoomViewProps extends TransitionProps {
  /** For the scale and the opacity alike. */
  animationConfig?: (TransitionTiming & { readonly toValue?: number | undefined }) | undefined;
  /** What differs for the scale. */
  scaleAnimationConfig?:
    | (TransitionTiming & { readonly startingScale?: number | undefined; readonly toValue?: number | undefined })
    | undefined;
  /** What differs for the opacity, which also stays as it is when told to. */
  opacityAnimationConfig?: (TransitionTiming & { readonly animateOpacity?: boolean | undefined }) | undefined;
}

const kSmall = 0.5;

/** Both transitions of a zooming view. The scale tells when the movement has ended. */
export function useZoom(props: ZoomViewProps) {
  const { animationConfig, scaleAnimationConfig, opacityAnimationConfig } = props;
  const scale = useTransition(props, { ...animationConfig, ...scaleAnimationConfig });
  const opacity = useTransition(
    { ...props, callback: undefined, spring: undefined },
    { ...animationConfig, ...opacityAnimationConfig },
  );
  return { scale, opacity, isFading: opacityAnimationConfig?.animateOpacity ?? true };
}

/** Content that grows to its size and fades in. */
export function ZoomInView(props: ZoomViewProps) {
  const { scale, opacity, isFading } = useZoom(props);
  const { startingScale = kSmall, toValue = props.animationConfig?.toValue ?? 1 } = props.scaleAnimationConfig ?? {};
  const from = isMotionReduced() ? toValue : startingScale;
  return (
    <Animated.View
      {...viewProps(props)}
      style={[props.style, isFading && { opacity }, { transform: [{ scale: between(scale, from, toValue) }] }]}
    />
  );
}
