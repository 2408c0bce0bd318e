import { animation, kFramesASecond } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

type Star = Parameters<typeof twinkle>;

const sparkle = (...stars: Star[]) =>
  animation(
    [60, 60],
    2.5 * kFramesASecond,
    stars.map(star => twinkle(...star)),
  );

/** Light that plays over a reward. Cells beside each other should not play the same one. */
export const sparkleAnimations = [
  sparkle([[16, 14], 0, 7], [[44, 22], 40, 5], [[22, 44], 84, 6]),
  sparkle([[45, 14], 12, 6], [[13, 30], 56, 7], [[40, 46], 96, 5]),
  sparkle([[28, 9], 24, 5], [[49, 38], 64, 7], [[12, 40], 104, 6]),
];
