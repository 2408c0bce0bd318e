/*
 * Plays a shake on demand: the parent calls `startAnimation` through the ref. `swing` drives the
 * sideways movement and `retreat` the scale and opacity, and both end at 0, where the content has
 * its normal look. With reduced motion the sideways part is left out.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { between } from './between';
import { isMotionReduced } from './reducedMotion';

export interface ShakeAnimationHandle {
  startAnimation(): void;
}

interface ShakeAnimationProps {
  /** The content also shrinks and pales on the way, each in `duration` milliseconds, and comes back. */
  scaleAndOpacityConfig?:
    | { readonly duration: number; readonly toScale: number; readonly toOpacity: number }
    | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<ShakeAnimationHandle> | undefined;
}

/**
 * Points to the side for a swing of 1, so the swings reach 7, −7, 4.9, −3.5 and 0.
 */
const kReach = 7;
/**
 * Milliseconds for each swing, 275 for the five.
 */
const kSwing = 55;
/** Each swing is smaller than the one before. */
const swings = [1, -1, 0.7, -0.5, 0];

/** Content that shakes its head when told to: this cannot be done. */
export function ShakeAnimation({
  scaleAndOpacityConfig = { duration: 100, toScale: 1, toOpacity: 1 },
  style,
  children,
  ref,
}: ShakeAnimationProps) {
  const [swing] = useState(() => new Animated.Value(0));
  const [retreat] = useState(() => new Animated.Value(0));
  const { duration, toScale, toOpacity } = scaleAndOpacityConfig;
  const startAnimation = () => {
    const go = (value: Animated.Value, toValue: number, time: number) =>
      Animated.timing(value, { toValue, duration: time, useNativeDriver: true });
    const retreating = Animated.sequence([go(retreat, 1, duration), go(retreat, 0, duration)]);
    const shaking = Animated.sequence(swings.map(toValue => go(swing, toValue, kSwing)));
    (isMotionReduced() ? retreating : Animated.parallel([retreating, shaking])).start();
  };
  // Without a dependency list the handle is renewed on each render, so a call uses the current
  // config.
  useImperativeHandle(ref, () => ({ startAnimation }));
  useEffect(
    () => () => {
      swing.stopAnimation();
      retreat.stopAnimation();
    },
    [swing, retreat],
  );
  // `between` does not clamp, which lets a negative swing carry on to the other side.
  const look = {
    opacity: between(retreat, 1, toOpacity),
    transform: [{ translateX: between(swing, 0, kReach) }, { scale: between(retreat, 1, toScale) }],
  };
  return <Animated.View style={[style, look]}>{children}</Animated.View>;
}
