import { semantic } from '../../theme/tokens';
import { animation, curves, fill, kFramesASecond, layer, moving, rectangle, type Point } from './shapes';

/** Confetti that bursts out from behind an overlay's banner, then falls and fades. */

const kSize: Point = [375, 200];
const kPieces = 34;
const kBegin = 12;
const kLength = kBegin + 1.6 * kFramesASecond;

/** The golden angle spreads the pieces evenly, whatever their number. */
const kGoldenAngle = Math.PI * (3 - Math.sqrt(5));

const piece = (index: number) => {
  const angle = index * kGoldenAngle;
  const reach = 0.45 + (0.55 * ((index * 7) % 10)) / 10;
  const [width, height] = kSize;
  const begin = [width / 2 + Math.cos(angle) * 60, height / 2, 0];
  const peak = [
    width / 2 + Math.cos(angle) * reach * (width / 2 - 10),
    height / 2 + Math.sin(angle) * reach * (height / 2 - 14) - 6,
    0,
  ];
  const fallen = [peak[0]! + Math.cos(angle) * 12, peak[1]! + 44, 0];
  const start = kBegin + (index % 4);
  const size: Point = index % 3 ? [7, 4] : [7, 7];
  return layer([0, 0], [rectangle([0, 0], size, 1.5), fill(semantic.confetti[index % semantic.confetti.length]!)], {
    p: moving(
      [
        [start, begin],
        [start + 34, peak],
        [kLength, fallen],
      ],
      curves.out,
    ),
    r: moving(
      [
        [start, [index * 40]],
        [kLength, [index * 40 + (index % 2 ? 320 : -320)]],
      ],
      curves.out,
    ),
    o: moving(
      [
        [start, [0]],
        [start + 3, [100]],
        [kLength - 34, [100]],
        [kLength, [0]],
      ],
      curves.linear,
    ),
  });
};

export const particlesAnimation = animation(
  kSize,
  kLength,
  Array.from({ length: kPieces }, (_, index) => piece(index)),
);
