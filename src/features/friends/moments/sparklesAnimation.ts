import { animation, kFramesASecond, type Point } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

const kSize: Point = [300, 200];

/** Where stars light up, when, and how large. */
const stars: readonly (readonly [Point, number, number])[] = [
  [[24, 40], 0, 10],
  [[270, 26], 14, 12],
  [[60, 150], 28, 8],
  [[238, 132], 40, 10],
  [[148, 18], 52, 7],
  [[284, 88], 66, 8],
  [[14, 104], 78, 9],
];

/** Stars around something won, over and over. */
export const sparklesAnimation = animation(
  kSize,
  4 * kFramesASecond,
  stars.map(([place, begin, radius]) => twinkle(place, begin, radius)),
);
