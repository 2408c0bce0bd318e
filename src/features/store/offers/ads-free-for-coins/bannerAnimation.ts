import { animation, curves, fill, layer, moving, polygon, rectangle, type Point } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';
import { PrimaryColors } from '@/ui/theme/tokens';

const kWidth = 260;
const kHeight = 64;
/** Frames until the band is whole. */
const kUnrolled = 34;
const kLength = 84;

const unrolling = (begin: number) => ({
  s: moving(
    [
      [begin, [0, 100, 100]],
      [begin + kUnrolled, [100, 100, 100]],
    ],
    curves.outBack,
  ),
});

/** One end of the ribbon, which shows behind the band. */
const end = (side: 1 | -1) => {
  const x = (distance: number) => side * distance;
  const corners: readonly Point[] = [
    [x(84), -12],
    [x(124), -12],
    [x(112), 6],
    [x(124), 24],
    [x(84), 24],
  ];
  return layer([kWidth / 2, 30], [polygon(corners), fill('#C8860F')], unrolling(8));
};

/** A ribbon that unrolls, with room for a line of text. */
export const bannerAnimation = animation([kWidth, kHeight], kLength, [
  twinkle([40, 12], 36, 9),
  twinkle([222, 44], 44, 8),
  layer([kWidth / 2, 28], [rectangle([0, 0], [208, 40], 8), fill(PrimaryColors.sunflower)], unrolling(0)),
  layer([kWidth / 2, 32], [rectangle([0, 0], [208, 40], 8), fill('#D98E20')], unrolling(0)),
  end(-1),
  end(1),
]);
