/** Vector animations of tile sets: tiles that pop up and change their colours. */
import {
  animation,
  curves,
  fill,
  kFramesASecond,
  layer,
  moving,
  polygon,
  rectangle,
  type Point,
} from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';
import { AccentColors, NeutralColors, tileProportions, tiles } from '@/ui/theme/tokens';

const kPop = 20;

const popping = (begin: number) => ({
  s: moving(
    [
      [begin, [0, 0, 100]],
      [begin + kPop, [100, 100, 100]],
    ],
    curves.outBack,
  ),
});

type Colours = (typeof tiles)[keyof typeof tiles];

/** A tile without its letter. The first layer lies on top. */
function tile(place: Point, side: number, { top, back }: Colours, begin: number): object[] {
  const radius = side * tileProportions.radius;
  const part = (y: number, colour: string) =>
    layer(place, [rectangle([0, y], [side, side], radius), fill(colour)], popping(begin));
  return [part(0, top), part(side * tileProportions.back, back)];
}

const styles = [tiles.lagoon, tiles.iris, tiles.leaf, tiles.night, tiles.lastPlayed] as const;

/** The usual tiles come, then each takes on a colour of its own. */
export const introductionAnimation = animation(
  [300, 120],
  3 * kFramesASecond,
  styles.flatMap((style, index) => {
    const place: Point = [42 + index * 54, 56 + (index % 2 ? 6 : -6)];
    return [
      twinkle([place[0] + 16, place[1] - 18], 76 + index * 12, 9),
      ...tile(place, 48, style, 64 + index * 12),
      ...tile(place, 48, tiles.own, index * 6),
    ];
  }),
);

/** A shelf that fills. */
export const inventoryAnimation = animation(
  [240, 180],
  2.5 * kFramesASecond,
  [...styles, tiles.own].flatMap((style, index) =>
    tile([54 + (index % 3) * 66, 48 + Math.floor(index / 3) * 74], 54, style, index * 10),
  ),
);

const heart = (size: number): readonly Point[] =>
  Array.from({ length: 36 }, (_, index): Point => {
    const turn = (index * Math.PI) / 18;
    const x = 16 * Math.sin(turn) ** 3;
    const y = 13 * Math.cos(turn) - 5 * Math.cos(2 * turn) - 2 * Math.cos(3 * turn) - Math.cos(4 * turn);
    return [(x * size) / 32, (-y * size) / 32];
  });

/** A tile that wins a heart. */
export const favoritingAnimation = animation([200, 160], 2 * kFramesASecond, [
  twinkle([152, 34], 62, 10),
  twinkle([48, 50], 74, 7),
  layer([134, 104], [polygon(heart(50)), fill(AccentColors.scarlet)], popping(40)),
  layer([134, 104], [polygon(heart(62)), fill(NeutralColors.white)], popping(38)),
  ...tile([98, 74], 92, tiles.iris, 0),
]);

const ring = (radius: number) =>
  polygon(
    Array.from({ length: 40 }, (_, index): Point => {
      const turn = (index * Math.PI) / 20;
      return [radius * Math.cos(turn), radius * Math.sin(turn)];
    }),
  );

/** Light that bursts over the whole screen and leaves the finished tile behind. */
export const revealAnimation = animation([400, 400], kFramesASecond, [
  layer([200, 200], [ring(200), fill(NeutralColors.white)], {
    s: moving(
      [
        [0, [0, 0, 100]],
        [26, [100, 100, 100]],
      ],
      curves.out,
    ),
    o: moving(
      [
        [8, [85]],
        [34, [0]],
      ],
      curves.linear,
    ),
  }),
]);

/** Lights around a tile, over and over. */
export const featuredTileAnimation = animation([160, 160], 2 * kFramesASecond, [
  twinkle([24, 36], 0, 11),
  twinkle([138, 58], 24, 9),
  twinkle([36, 128], 48, 8),
  twinkle([124, 134], 70, 11),
]);
