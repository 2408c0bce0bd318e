import {
  animation,
  curves,
  fill,
  kFramesASecond,
  layer,
  moving,
  polygon,
  type Point,
} from '@/ui/overlay/lottie/shapes';

/** Light that runs over Otto's bell and over what he holds in his other arm. */

const kSize: Point = [244, 146];
const kLength = 3 * kFramesASecond;
const kTwinkle = 36;

const star = (radius: number) =>
  polygon(
    Array.from({ length: 8 }, (_, corner): Point => {
      const distance = corner % 2 ? radius * 0.26 : radius;
      const turn = (corner * Math.PI) / 4;
      return [distance * Math.cos(turn), distance * Math.sin(turn)];
    }),
  );

const twinkle = (place: Point, begin: number, radius: number) =>
  layer(place, [star(radius), fill('#FFFFFF')], {
    s: moving(
      [
        [begin, [0, 0, 100]],
        [begin + kTwinkle / 2, [100, 100, 100]],
        [begin + kTwinkle, [0, 0, 100]],
      ],
      curves.inOut,
    ),
    r: moving(
      [
        [begin, [0]],
        [begin + kTwinkle, [90]],
      ],
      curves.linear,
    ),
  });

export const ringingAnimation = animation(kSize, kLength, [
  twinkle([33, 24], 4, 13),
  twinkle([58, 50], 18, 9),
  twinkle([186, 22], 34, 11),
  twinkle([222, 52], 46, 13),
  twinkle([208, 18], 66, 8),
]);
