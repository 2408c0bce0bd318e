/*
 * Builds confetti as plain layer data without any randomness: a piece's angle, reach, size, colour
 * and spin come from its index, so the same settings give the same picture. Each piece is one
 * layer whose position, rotation and opacity run from a slightly staggered start to one common
 * end. Both exported animations are built once, when the module loads.
 */
import { semantic } from '../../theme/tokens';
import { animation, curves, fill, kFramesASecond, layer, moving, rectangle, type Point } from './shapes';

interface Confetti {
  /** In points. */
  readonly size: Point;
  readonly pieces: number;
  readonly seconds: number;
}

const kBegin = 12;

/** The golden angle spreads the pieces evenly, whatever their number. */
const kGoldenAngle = Math.PI * (3 - Math.sqrt(5));

const piece = (index: number, { seconds, size: area }: Confetti) => {
  const angle = index * kGoldenAngle;
  // Steps of 7 modulo 10 pass through all ten tenths, so neighbours fly unequally far: index 1
  // gets 0.45 + 0.55 * 0.7 = 0.835.
  const reach = 0.45 + (0.55 * ((index * 7) % 10)) / 10;
  const [width, height] = area;
  // Also the length of the whole animation, so pieces are gone on its last frame. The keyframes
  // below stay in order only while `seconds` is above 2/3.
  const end = kBegin + seconds * kFramesASecond;
  const begin = [width / 2 + Math.cos(angle) * 60, height / 2, 0];
  const peak = [
    width / 2 + Math.cos(angle) * reach * (width / 2 - 10),
    height / 2 + Math.sin(angle) * reach * (height / 2 - 14) - 6,
    0,
  ];
  const fallen = [peak[0]! + Math.cos(angle) * 12, peak[1]! + 0.22 * height, 0];
  const start = kBegin + (index % 4);
  const size: Point = index % 3 ? [7, 4] : [7, 7];
  return layer([0, 0], [rectangle([0, 0], size, 1.5), fill(semantic.confetti[index % semantic.confetti.length]!)], {
    p: moving(
      [
        [start, begin],
        [start + 34, peak],
        [end, fallen],
      ],
      curves.out,
    ),
    r: moving(
      [
        [start, [index * 40]],
        [end, [index * 40 + (index % 2 ? 320 : -320)]],
      ],
      curves.out,
    ),
    o: moving(
      [
        [start, [0]],
        [start + 3, [100]],
        [end - 34, [100]],
        [end, [0]],
      ],
      curves.linear,
    ),
  });
};

/** Confetti that bursts out from the middle, then falls and fades. */
export const confetti = (how: Confetti) =>
  animation(
    how.size,
    kBegin + how.seconds * kFramesASecond,
    Array.from({ length: how.pieces }, (_, index) => piece(index, how)),
  );

/** All over a phone. */
export const screenConfetti = confetti({ size: [375, 780], pieces: 90, seconds: 3.5 });

/** Comes from behind an overlay's banner. */
export const particlesAnimation = confetti({ size: [375, 200], pieces: 34, seconds: 1.6 });
