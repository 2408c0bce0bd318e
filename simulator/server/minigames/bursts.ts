/*
 * Draws the bursts of stars for the minigames as animations and offers one route for each kind of
 * event and colour. star makes the outline, burst sets ten of them flying outwards, and a route
 * builds its animation when it is asked for.
 */
import { animation, curves, fill, layer, moving, polygon, type Point } from '@/ui/overlay/lottie/shapes';

const kSize = 100;
const kStars = 10;
/** In frames, of which there are sixty a second. */
const kLength = 42;

const star = (radius: number) =>
  polygon(
    Array.from({ length: 10 }, (_, corner): Point => {
      // Ten corners, by turns at the full and at half the radius, make a star with five points.
      // The first lies at minus a quarter turn, straight up.
      const distance = corner % 2 ? radius * 0.5 : radius;
      const turn = (corner * Math.PI) / 5 - Math.PI / 2;
      return [distance * Math.cos(turn), distance * Math.sin(turn)];
    }),
  );

/** Stars that fly out from behind a tile. */
const burst = (colours: readonly [string, string]) =>
  animation(
    [kSize, kSize],
    kLength,
    Array.from({ length: kStars }, (_, index) => {
      const turn = (index * 2 * Math.PI) / kStars;
      const at = (distance: number) => [
        kSize / 2 + distance * Math.cos(turn),
        kSize / 2 + distance * Math.sin(turn),
        0,
      ];
      // The far stars have a radius of 5 and end at 44, so they reach 49 of the 50 between middle
      // and edge.
      const reach = index % 2 ? 44 : 36;
      // Yellow and the other colour take turns around the circle. The stars are fully visible up
      // to frame 26 and fade out by frame 42.
      return layer([0, 0], [star(index % 2 ? 5 : 7), fill(colours[index % 2]!)], {
        p: moving(
          [
            [0, at(12)],
            [kLength, at(reach)],
          ],
          curves.out,
        ),
        r: moving(
          [
            [0, [0]],
            [kLength, [index % 2 ? 140 : -140]],
          ],
          curves.linear,
        ),
        o: moving(
          [
            [0, [100]],
            [kLength - 16, [100]],
            [kLength, [0]],
          ],
          curves.linear,
        ),
      });
    }),
  );

const yellow = '#FFD45E';
const colours = { red: '#FF6B6B', blue: '#5CC8F5', green: '#9BDB4D', purple: '#B48CFF' };

/** By the path below which each kind of event looks for them. */
export const burstRoutes = Object.fromEntries(
  ['wordhunt', 'memorymatch'].flatMap(kind =>
    Object.entries(colours).map(([name, colour]) => [
      `GET minigames/pictures/${kind}/burst_stars_${name}_yellow.json`,
      () => burst([yellow, colour]),
    ]),
  ),
);
