/*
 * Builds the animation's data once, as the module loads. Layers are listed front to back:
 * twinkles, the check mark, the tile and a darker copy set 10 lower, which shows as its lower
 * edge.
 */
import { animation, curves, fill, layer, moving, polygon, rectangle, type Point } from './shapes';
import { twinkle } from './twinkle';
import { AccentColors, NeutralColors, tiles } from '../../theme/tokens';

/** A green tile that pops up, and the check mark on it. */

const kSize: Point = [244, 130];
const kCentre: Point = [122, 62];
const kSide = 92;
const kLength = 70;

/**
 * Grows from nothing to full size in 18 frames: the tile from 0 to 18, the check mark from 12 to
 * 30.
 */
const popping = (begin: number) => ({
  s: moving(
    [
      [begin, [0, 0, 100]],
      [begin + 18, [100, 100, 100]],
    ],
    curves.outBack,
  ),
});

const check = polygon([
  [-27, 1],
  [-18, -8],
  [-8, 3],
  [17, -23],
  [27, -14],
  [-7, 21],
]);

export const checkMarkAnimation = animation(kSize, kLength, [
  twinkle([40, 34], 24, 13),
  twinkle([206, 26], 32, 11),
  twinkle([196, 98], 30, 8),
  layer(kCentre, [check, fill(NeutralColors.white)], popping(12)),
  layer(kCentre, [rectangle([0, 0], [kSide, kSide], 24), fill(AccentColors.leaf)], popping(0)),
  layer(kCentre, [rectangle([0, 10], [kSide, kSide], 24), fill(tiles.leaf.back)], popping(0)),
]);
