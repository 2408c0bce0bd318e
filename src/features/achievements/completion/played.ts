import { Animated } from 'react-native';

/** For animations that the device forgets, as it does in the background. In milliseconds. */
const kGrace = 600;

/** Settles when an animation is over, however it ends: nothing that comes after it may wait for ever. */
export const played = (start: (onEnd: () => void) => unknown, duration: number): Promise<void> =>
  new Promise(resolve => {
    const timer = setTimeout(resolve, duration + kGrace);
    start(() => {
      clearTimeout(timer);
      resolve();
    });
  });

interface Move extends Pick<Animated.TimingAnimationConfig, 'delay' | 'duration' | 'easing'> {
  readonly duration: number;
}

/** Moves a value, and settles like `played`. */
export const moved = (value: Animated.Value, toValue: number, move: Move): Promise<void> =>
  played(
    onEnd => Animated.timing(value, { toValue, ...move, useNativeDriver: true }).start(() => onEnd()),
    move.duration + (move.delay ?? 0),
  );
