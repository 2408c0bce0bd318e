/*
 * Runs a single timed movement from 0 when `isActive` turns true and hands back the animated value
 * for the caller's styles. Turning inactive or unmounting stops it where it is; nothing sets it
 * back to 0.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { motion } from '../theme/tokens';
import { easings } from './easings';
import { isMotionReduced } from './reducedMotion';

export interface EntryAnimationConfig {
  /** Milliseconds before it starts. */
  readonly delay?: number;
  readonly duration?: number;
  readonly toValue?: number;
  readonly easing?: (t: number) => number;
}

/** 0 until `isActive`, then on its way to `toValue`; with reduced motion the way is short. */
export function useEntryAnimation(isActive: boolean, config: EntryAnimationConfig): Animated.Value {
  const [value] = useState(() => new Animated.Value(0));
  // `config` is read only when `isActive` changes. Reduced motion replaces duration and easing,
  // but `delay` and `toValue` still hold.
  useEffect(() => {
    if (!isActive) return undefined;
    const { delay = 0, duration = motion.fade.duration, toValue = 1, easing = easings.linear } = config;
    const entry = isMotionReduced() ? { duration: motion.reducedMotion.duration } : { duration, easing };
    const animation = Animated.timing(value, { toValue, delay, ...entry, useNativeDriver: true });
    animation.start();
    return () => animation.stop();
  }, [isActive]);
  return value;
}
