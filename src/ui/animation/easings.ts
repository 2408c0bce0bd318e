import { Easing, type EasingFunction } from 'react-native';
import { bezierCurves, motion } from '../theme/tokens';

const curve = (points: readonly [number, number, number, number]): EasingFunction => Easing.bezier(...points);

/** The app's own easing curves. `easeOutBack` overshoots its end before it settles. */
export const CustomEasing = {
  easeOutBack: curve(bezierCurves.easeOutBack),
  inOutCubic: curve(bezierCurves.inOutCubic),
  inOutQuad: curve(bezierCurves.inOutQuad),
  outCubic: curve(bezierCurves.outCubic),
} as const;

const quad = (t: number) => t * t;
const ease = (t: number) => Easing.ease(t);

/** Every curve that the app moves by, under the names that the motion tokens use. */
export const easings = {
  ...CustomEasing,
  linear: (t: number) => t,
  ease,
  inQuad: quad,
  outQuad: Easing.out(quad),
  outEase: Easing.out(ease),
  inOutEase: Easing.inOut(ease),
  /** Passes its end by the overshoot of the motion tokens and settles back. */
  outBack: Easing.out(Easing.back(2)),
} as const;

const kDecay = 10;
const rest = 2 ** -kDecay;

/**
 * Shoots past its end and settles on it, swinging. `amplitude` is the share of the way that swings, `period` the length
 * of a swing. It begins and ends exactly where it should, whatever the amplitude.
 */
export const elasticOutStrict =
  (amplitude: number, period: number): EasingFunction =>
  t => {
    const decay = (2 ** (-kDecay * t) - rest) / (1 - rest);
    return 1 - decay * (1 - amplitude + amplitude * Math.cos((2 * Math.PI * t) / period));
  };

/** The `Animated.timing` settings of one of the app's standard movements: `{ toValue: 1, ...motionTiming('press') }`. */
export function motionTiming(name: Exclude<keyof typeof motion, 'reducedMotion'>) {
  const { duration, easing } = motion[name];
  return { duration, easing: easings[easing], useNativeDriver: true };
}
