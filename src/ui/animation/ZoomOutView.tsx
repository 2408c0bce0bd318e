/*
 * Shrinks or grows its content while fading it, with the two progress values of `useZoom`. For the
 * scale, `toValue` in `scaleAnimationConfig` wins over the one in `animationConfig`, and 0.5
 * applies when neither is given.
 */
import { Animated } from 'react-native';
import { between } from './between';
import { isMotionReduced } from './reducedMotion';
import { viewProps } from './useTransition';
import { useZoom, type ZoomViewProps } from './ZoomInView';

const kSmall = 0.5;

/** Content that shrinks, or grows, and fades out. */
export function ZoomOutView(props: ZoomViewProps) {
  const { scale, opacity, isFading } = useZoom(props);
  const { toValue = props.animationConfig?.toValue ?? kSmall } = props.scaleAnimationConfig ?? {};
  // Ending at 1 keeps the size unchanged under reduced motion.
  const to = isMotionReduced() ? 1 : toValue;
  return (
    <Animated.View
      {...viewProps(props)}
      style={[
        props.style,
        isFading && { opacity: between(opacity, 1, 0) },
        { transform: [{ scale: between(scale, 1, to) }] },
      ]}
    />
  );
}
