import { curves, fill, layer, moving, polygon, type Point } from './shapes';

/** Frames from the first light to the last. */
const kTwinkle = 36;

const star = (radius: number) =>
  polygon(
    Array.from({ length: 8 }, (_, corner): Point => {
      const distance = corner % 2 ? radius * 0.26 : radius;
      const turn = (corner * Math.PI) / 4;
      return [distance * Math.cos(turn), distance * Math.sin(turn)];
    }),
  );

/** A white star that lights up and goes out again while it turns. */
export const twinkle = (place: Point, begin: number, radius: number) =>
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
