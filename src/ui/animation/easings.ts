import { Easing } from 'react-native';
import { CustomEasing } from './CustomEasing';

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
