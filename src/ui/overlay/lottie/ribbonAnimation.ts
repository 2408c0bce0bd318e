import { HexOpacity } from '../../theme/colourHelpers';
import { NeutralColors, semantic, StandardGradientButtonColors } from '../../theme/tokens';
import { animation, curves, fill, gradientFill, layer, moving, polygon, rectangle, type Point } from './shapes';

/** What a ribbon is made of; its title is white. */
interface RibbonColours {
  readonly face: {
    readonly gradientTopColor: string;
    readonly gradientBottomColor: string;
    readonly shadowColor: string;
  };
  readonly end: string;
  /** Where the ends go behind the band. */
  readonly fold: string;
}

const kSize: Point = [347, 49];
const kCentre = kSize[0] / 2;
const [kBandTop, kBandHeight, kBandWidth] = [1, 35, 271];
/** How far the ends hang below the band, and how much of them it hides. */
const [kDrop, kHidden] = [9, 22];
const kBack = 3;
const kLength = 30;

const half = kBandWidth / 2;
const bandMiddle = kBandTop + kBandHeight / 2;
const band = (y: number) => rectangle([0, y], [kBandWidth, kBandHeight], 2);
const opening = {
  s: moving(
    [
      [0, [0, 100, 100]],
      [18, [100, 100, 100]],
    ],
    curves.outBack,
  ),
};

/** `side` is -1 on the left and 1 on the right. */
const end = (side: -1 | 1, colours: RibbonColours) => {
  const inner = side * (half - kHidden);
  const outer = side * kCentre;
  const [top, bottom] = [kBandTop + kDrop, kBandTop + kDrop + kBandHeight];
  const tail = polygon([
    [inner, top],
    [outer, top],
    [outer - side * 14, (top + bottom) / 2],
    [outer, bottom],
    [inner, bottom],
  ]);
  const fold = polygon([
    [inner, kBandTop + kBandHeight],
    [side * half, kBandTop + kBandHeight],
    [inner, bottom],
  ]);
  const slipping = {
    p: moving(
      [
        [10, [kCentre - side * 44, 0, 0]],
        [24, [kCentre, 0, 0]],
      ],
      curves.out,
    ),
    o: moving([
      [9, [0]],
      [11, [100]],
    ]),
  };
  return [
    layer([kCentre, 0], [fold, fill(colours.fold)], slipping),
    layer([kCentre, 0], [tail, fill(colours.end)], slipping),
  ];
};

/** The ribbon of an overlay's banner: the band opens from its middle, then its ends slip out from behind it. */
export const ribbonIn = (colours: RibbonColours) =>
  animation(kSize, kLength, [
    layer(
      [kCentre, bandMiddle],
      [rectangle([0, 1 - kBandHeight / 2], [kBandWidth, 2]), fill(NeutralColors.white + HexOpacity(0.3))],
      opening,
    ),
    layer(
      [kCentre, bandMiddle],
      [
        band(0),
        gradientFill(
          colours.face.gradientTopColor,
          colours.face.gradientBottomColor,
          [0, -kBandHeight / 2],
          [0, kBandHeight / 2],
        ),
      ],
      opening,
    ),
    layer([kCentre, bandMiddle], [band(kBack), fill(colours.face.shadowColor)], opening),
    ...end(-1, colours),
    ...end(1, colours),
  ]);

/** The usual one. */
export const ribbonAnimation = ribbonIn({
  face: StandardGradientButtonColors.Primary.denim,
  end: semantic.ribbonEnd,
  fold: semantic.ribbonFold,
});
