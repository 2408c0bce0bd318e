import { motion } from '../theme/tokens';
import { easings } from './easings';

/** The `Animated.timing` settings of one of the app's standard movements: `{ toValue: 1, ...motionTiming('press') }`. */
export function motionTiming(name: Exclude<keyof typeof motion, 'reducedMotion'>) {
  const { duration, easing } = motion[name];
  return { duration, easing: easings[easing], useNativeDriver: true };
}
