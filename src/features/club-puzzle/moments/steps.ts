/*
 * Builds the timed movements of a moment, runs them together as one promise, and plays sounds.
 * Steps use the native driver unless marked as scripted.
 */
import { Animated, type EasingFunction } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { SoundName } from '@/core/sound/Sound';
import { easings } from '@/ui/animation/easings';

interface StepOptions {
  readonly delay?: number;
  readonly easing?: EasingFunction;
  /** Heights and numbers that the script reads. */
  readonly isScripted?: boolean;
}

/** One movement of a moment. All times are in milliseconds. */
export const step = (value: Animated.Value, toValue: number, duration: number, options: StepOptions = {}) =>
  Animated.timing(value, {
    toValue,
    duration,
    delay: options.delay,
    easing: options.easing ?? easings.inOutCubic,
    useNativeDriver: !options.isScripted,
  });

/**
 * Resolves when the steps are stopped as well as when they finish, so an awaiting sequence isn't
 * left hanging by an interrupted animation.
 */
export const run = (...steps: Animated.CompositeAnimation[]): Promise<void> =>
  new Promise(resolve => Animated.parallel(steps).start(() => resolve()));

export const play = (sound: SoundName): unknown => DependencyContainer.get(ServiceTypes.Sound).playSound(sound);
