import { animation, kFramesASecond, type Point } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

/** Where stars light up, when, and how large. */
const stars: readonly (readonly [Point, number, number])[] = [
  [[46, 62], 0, 11],
  [[206, 48], 16, 13],
  [[62, 178], 32, 9],
  [[198, 168], 48, 11],
  [[126, 24], 64, 8],
];

/** Stars around a badge, over and over. */
export const badgeSparkles = animation(
  [250, 250],
  4 * kFramesASecond,
  stars.map(([place, begin, radius]) => twinkle(place, begin, radius)),
);
