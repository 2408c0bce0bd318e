import { animation, type Point } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

const kSize: Point = [140, 200];
/** In frames. */
const kLength = 150;

const stars: readonly (readonly [place: Point, begin: number, radius: number])[] = [
  [[14, 40], 0, 10],
  [[126, 62], 24, 8],
  [[22, 150], 52, 8],
  [[120, 172], 78, 11],
  [[70, 14], 104, 9],
];

/** They light up around the prize, one after another. */
export const lottieStarsAnimData = animation(
  kSize,
  kLength,
  stars.map(star => twinkle(...star)),
);
