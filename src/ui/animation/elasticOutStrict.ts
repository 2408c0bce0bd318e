import type { EasingFunction } from 'react-native';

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
