import { animation, kFramesASecond, type Point } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

/** As wide as a word of five letters with a tile at each side. */
const kSize: Point = [420, 60];

/** Where stars light up, when, and how large. */
const stars: readonly (readonly [Point, number, number])[] = [
  [[210, 8], 0, 8],
  [[130, 50], 4, 7],
  [[290, 52], 6, 7],
  [[70, 12], 10, 9],
  [[350, 10], 12, 9],
  [[28, 42], 18, 8],
  [[392, 44], 20, 8],
];

/** Light that leaps off a word which has been found. */
export const burstAnimation = animation(
  kSize,
  1.5 * kFramesASecond,
  stars.map(([place, begin, radius]) => twinkle(place, begin, radius)),
);
