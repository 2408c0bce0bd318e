import { semantic } from '@/ui/theme/tokens';
import {
  animation,
  curves,
  ellipse,
  gradientFill,
  kFramesASecond,
  layer,
  moving,
  type Point,
} from '@/ui/overlay/lottie/shapes';

/** Small lights that rise around a prize, glow and go out. They loop without a seam. */

const kSize: Point = [375, 500];
const kFlies = 18;
const kLength = 6 * kFramesASecond;
const kLife = 2.5 * kFramesASecond;

/** The golden ratio spreads the flies evenly, whatever their number. */
const spread = (index: number) => (index * 0.618) % 1;

const fly = (index: number) => {
  const begin = ((kLength - kLife) * index) / (kFlies - 1);
  const [x, y] = [20 + spread(index) * (kSize[0] - 40), 120 + spread(index * 3 + 1) * (kSize[1] - 140)];
  const size = 10 + (index % 3) * 6;
  const drift = index % 2 ? 18 : -18;
  const glow = gradientFill(semantic.reward, `${semantic.reward}00`, [0, 0], [size / 2, 0], true);
  return layer([x, y], [ellipse([0, 0], [size, size]), glow], {
    p: moving([
      [begin, [x, y, 0]],
      [begin + kLife / 2, [x + drift, y - 40, 0]],
      [begin + kLife, [x, y - 90, 0]],
    ]),
    o: moving(
      [
        [0, [0]],
        [begin, [0]],
        [begin + kLife / 2, [100]],
        [begin + kLife, [0]],
      ],
      curves.inOut,
    ),
  });
};

export const firefliesAnimation = animation(
  kSize,
  kLength,
  Array.from({ length: kFlies }, (_, index) => fly(index)),
);
