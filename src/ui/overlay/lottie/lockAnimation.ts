/*
 * Builds the lock's data once, as the module loads, from parts listed front to back, so the plate
 * covers the lower ends of the shackle and the round backdrop comes last.
 */
import { animation, curve, curves, ellipse, fill, gradientFill, moving, pieces, rectangle, stroke } from './shapes';
import { twinkle } from './twinkle';

/**
 * Ends the shackle's rise from 34 to 28 and starts its turn: two equal keyframes hold the angle at
 * 0 until 16, then it reaches 24 at 16 + 14 = 30. The twinkle takes it too, so a change moves them
 * together.
 */
const kOpen = 16;

/** The lock of `icon_lock_goldframe`, which shakes and springs open. */
export const lockAnimation = animation([74, 78], 70, [
  twinkle([56, 18], kOpen, 10),
  // The plate of the lock with its keyhole, and its shackle, which turns away from it.
  pieces(
    [37, 44],
    [
      [ellipse([0, -2], [7, 7]), rectangle([0, 2], [3.2, 8], 1.6), fill('#6E3C06')],
      [rectangle([0, 0], [31, 23], 5), gradientFill('#FFD264', '#FFB02A', [0, -12], [0, 12])],
      [rectangle([0, 3], [31, 23], 5), fill('#8A4A08')],
    ],
  ),
  pieces(
    [45, 34],
    [
      [
        curve([
          { at: [-16, 2], handle: [0, -5] },
          { at: [-16, -4], handle: [0, -11] },
          { at: [0, -4], handle: [0, 11] },
          { at: [0, 2], handle: [0, 5] },
        ]),
        stroke('#FFE28A', 5.8),
      ],
    ],
    {
      p: moving(
        [
          [0, [45, 34, 0]],
          [kOpen, [45, 28, 0]],
        ],
        curves.outBack,
      ),
      r: moving(
        [
          [0, [0]],
          [kOpen, [0]],
          [kOpen + 14, [24]],
        ],
        curves.outBack,
      ),
    },
  ),
  pieces(
    [37, 38],
    [
      [ellipse([0, 0], [68, 68]), gradientFill('#4A4370', '#2C2146', [0, -34], [0, 34])],
      [ellipse([0, 1], [74, 76]), fill('#FFC23C')],
    ],
  ),
]);
