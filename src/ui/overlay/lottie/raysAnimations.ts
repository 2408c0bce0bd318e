/*
 * Builds a wheel of fading rays as one layer that makes a full turn at constant speed, once in
 * each of two colours when the module loads.
 */
import { NeutralColors, semantic } from '../../theme/tokens';
import { animation, curves, gradientFill, kFramesASecond, layer, moving, polygon, type Point } from './shapes';

/** Rays that turn behind something won. They loop without a seam. */

const kSize: Point = [375, 375];
const kRadius = 187;
const kRays = 14;
/** For one turn. */
const kLength = 24 * kFramesASecond;

const ray = (index: number) => {
  const corner = (turn: number): Point => [kRadius * Math.cos(turn), kRadius * Math.sin(turn)];
  // A slice is about 25.7 degrees; its ray fills the first half, and the other half stays a gap.
  const slice = (2 * Math.PI) / kRays;
  return polygon([[0, 0], corner(index * slice), corner((index + 0.5) * slice)]);
};

/**
 * `colour` must be six-digit hex, because the alpha is appended here: 8C, about 55%, in the
 * centre, down to 00 at the rim.
 */
const rays = (colour: string) =>
  animation(kSize, kLength, [
    layer(
      [kSize[0] / 2, kSize[1] / 2],
      [
        ...Array.from({ length: kRays }, (_, index) => ray(index)),
        gradientFill(`${colour}8C`, `${colour}00`, [0, 0], [kRadius, 0], true),
      ],
      {
        r: moving(
          [
            [0, [0]],
            [kLength, [360]],
          ],
          curves.linear,
        ),
      },
    ),
  ]);

export const RaysLottieData = rays(semantic.reward);
export const RaysLightLottieData = rays(NeutralColors.white);
