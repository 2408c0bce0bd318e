import type { Animated } from 'react-native';

/** An animated value, or one that already follows another. */
interface Progress {
  interpolate(config: { inputRange: number[]; outputRange: number[] }): Animated.AnimatedInterpolation<number>;
}

/** A property that goes from one number to another while `progress` goes from 0 to 1. */
export const between = (progress: Progress, from: number, to: number) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
