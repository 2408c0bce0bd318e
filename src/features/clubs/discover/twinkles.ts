import { animation, kFramesASecond, type Point } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

/** Where stars light up, when, and how large. */
const stars: readonly (readonly [Point, number, number])[] = [
  [[14, 30], 0, 9],
  [[108, 20], 26, 11],
  [[20, 96], 52, 7],
  [[102, 92], 74, 9],
];

/** Stars around a club's shield, over and over. */
export const twinkles = animation(
  [120, 120],
  4 * kFramesASecond,
  stars.map(([place, begin, radius]) => twinkle(place, begin, radius)),
);
