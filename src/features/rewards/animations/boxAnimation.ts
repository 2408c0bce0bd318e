/*
 * Builds the Lottie animations of a mystery box in code, from the drawn parts that boxParts
 * returns. A name picks the look and a phase picks the movement: `phases` maps each phase to a
 * builder, which goes through `closed`, `opened` or `glow` and wraps the layers in an animation of
 * a set length. Finished objects stay in `made`, so a second request for the same key gets the
 * same object. Parts are placed in the box's own measure, and the scale of the whole box brings
 * them to the picture's size.
 */
import type { AnimationObject } from 'lottie-react-native';
import {
  animation,
  curves,
  gradientFill,
  kFramesASecond,
  type LayerMovements,
  layer,
  moving,
  pieces,
  type Point,
  polygon,
  ellipse,
  together,
} from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';
import { boxParts, coin, kLidHeight, lock } from './boxParts';

/** Falls, waits, opens; what plays behind the first two; and how it opens on the ladder of a solo series. */
export type BoxPhase = 'start' | 'idle' | 'open' | 'start_bg' | 'idle_bg' | 'tier';

const kSize: Point = [270, 270];
const kFoot: Point = [135, 206];
/**
 * In percent, as Lottie counts scale: a box 120 wide in its own measure becomes 180 wide in the
 * 270 picture.
 */
const kScale = 150;
/** Higher up the picture's edge would cut the lid. */
const kHighestFoot = 150;

/** Frames: the fall, and what one breath of a waiting box takes. */
const kFall = 0.35 * kFramesASecond;
const kBreath = 1.2 * kFramesASecond;

/**
 * Factors around the resting size, so `scaled(1.1, 0.86)` gives [165, 129, 100]: wider and
 * flatter, as after a landing.
 */
const scaled = (x: number, y = x) => [x * kScale, y * kScale, 100];

/**
 * The foot speeds up until `kFall` and does not brake, then the box squashes, stretches and is at
 * rest 24 frames later. The last position is `kFoot` and the last scale is `scaled(1)`, where
 * `breathing` begins, so the change to the waiting box shows no jump.
 */
const falling: LayerMovements = {
  p: moving(
    [
      [0, [kFoot[0], kHighestFoot, 0]],
      [kFall, [...kFoot, 0]],
    ],
    { o: { x: [0.6], y: [0] }, i: { x: [1], y: [1] } },
  ),
  o: moving([
    [0, [0]],
    [4, [100]],
  ]),
  s: moving([
    [0, scaled(0.94, 1.06)],
    [kFall, scaled(1)],
    [kFall + 5, scaled(1.1, 0.86)],
    [kFall + 14, scaled(0.97, 1.05)],
    [kFall + 24, scaled(1)],
  ]),
};

/**
 * First and last keyframes agree, so that the breath can repeat without a jerk. The box is tallest
 * at half time, just as it passes upright between leaning to -5 and to 5 degrees.
 */
const breathing: LayerMovements = {
  s: moving([
    [0, scaled(1)],
    [kBreath / 2, scaled(1.02, 1.04)],
    [kBreath, scaled(1)],
  ]),
  r: moving([
    [0, [0]],
    [kBreath / 4, [-5]],
    [(kBreath * 3) / 4, [5]],
    [kBreath, [0]],
  ]),
};

/** It ducks, and the lid flies off. */
const opening: LayerMovements = {
  s: moving([
    [0, scaled(1)],
    [7, scaled(1.07, 0.9)],
    [15, scaled(0.97, 1.06)],
    [26, scaled(1)],
  ]),
};
/**
 * The frame in which `opening` has ducked lowest. Lid, coins, beam and lock all take their times
 * from it, but the 7 in `opening` is written out there and has to change along with it.
 */
const kLidOff = 7;

/**
 * In the box's measure, where up is negative: the lid rises from -73 to -113 by frame 22 and sinks
 * to -95 by frame 49.
 */
const lidMovement: LayerMovements = {
  p: moving(
    [
      [kLidOff, [0, kLidHeight, 0]],
      [kLidOff + 15, [14, kLidHeight - 40, 0]],
      [kLidOff + 42, [-2, kLidHeight - 22, 0]],
    ],
    curves.inOut,
  ),
  r: moving([
    [kLidOff, [0]],
    [kLidOff + 15, [24]],
    [kLidOff + 42, [-9]],
  ]),
};

/** From inside the box to above its edge, one after the other. */
const risingCoin = (x: number, index: number) =>
  pieces([x, -56], coin, {
    p: moving(
      [
        [kLidOff + 3 * index, [x, -44, 0]],
        [kLidOff + 16 + 3 * index, [x, -80 - 6 * (index % 2), 0]],
        [kLidOff + 34 + 3 * index, [x, -66 - 3 * (index % 2), 0]],
      ],
      curves.inOut,
    ),
    r: moving([
      [kLidOff, [0]],
      [kLidOff + 34, [index * 9 - 14]],
    ]),
  });

/**
 * Its gradient is clear at -74, just short of the polygon's upper edge at -76, so no hard line
 * shows there.
 */
const beam = layer(
  [0, -58],
  [
    polygon([
      [-40, 0],
      [40, 0],
      [64, -76],
      [-64, -76],
    ]),
    gradientFill('#FFE9A8B3', '#FFE9A800', [0, 0], [0, -74]),
  ],
  {
    o: moving([
      [kLidOff, [0]],
      [kLidOff + 10, [100]],
    ]),
  },
);

/**
 * The tile is 34 high. At -51 it reaches up to -68, over the lid's lower edge at -58; at -34 it
 * reaches only to -51 and is clear of the lid.
 */
const [kLockOnLid, kLockOnFront] = [-51, -34];

const closed = (name: string, movements: LayerMovements) => {
  const { lid, front } = boxParts(name);
  // `movements` comes last, so its scale replaces the resting one, which serves only movements
  // without `s`.
  return together(kFoot, [pieces([0, kLockOnLid], lock), pieces([0, kLidHeight], lid), pieces([0, 0], front)], {
    s: { a: 0, k: scaled(1) },
    ...movements,
  });
};

/** It lets go of the lid. */
const lockMovement: LayerMovements = {
  p: moving([
    [0, [0, kLockOnLid, 0]],
    [kLidOff, [0, kLockOnFront, 0]],
  ]),
};

const opened = (name: string) => {
  const { lid, front } = boxParts(name);
  const coins = [-30, -11, 10, 30].map(risingCoin);
  // The first lies on top. The front has to come before the coins, which start at -44 hidden
  // behind it, and the lid comes after both so that it flies up behind them.
  const parts = [
    pieces([0, kLockOnFront], lock, lockMovement),
    pieces([0, 0], front),
    ...coins,
    pieces([0, kLidHeight], lid, lidMovement),
    beam,
  ];
  return together(kFoot, parts, opening);
};

/** A soft light where the box stands, with stars that come and go. */
const glow = (length: number, movements: LayerMovements) => [
  ...[0, 1, 2, 3, 4].map(index =>
    twinkle([40 + index * 47, 70 + ((index * 61) % 120)], ((index + 1) * length) / 7, 6 + (index % 3) * 2),
  ),
  layer(
    [135, 150],
    [ellipse([0, 0], [250, 250]), gradientFill('#FFF1C466', '#FFF1C400', [0, 0], [125, 0], true)],
    movements,
  ),
];

/**
 * Both start phases share the first length and so end together. The waiting light has a cycle of
 * its own, apart from the breath.
 */
const [kStartLength, kIdleLength] = [142, 375];

const phases: Readonly<Record<BoxPhase, (name: string) => AnimationObject>> = {
  start: name => animation(kSize, kStartLength, closed(name, falling)),
  idle: name => animation(kSize, kBreath, closed(name, breathing)),
  open: name => animation(kSize, 72, opened(name)),
  tier: name => animation(kSize, 72, opened(name)),
  // The light stays unseen until the box lands at `kFall`, then spreads from a fifth of its size.
  // These movements reach the light alone, not the stars.
  start_bg: () =>
    animation(
      kSize,
      kStartLength,
      glow(kStartLength, {
        s: moving([
          [kFall, [20, 20, 100]],
          [kFall + 24, [100, 100, 100]],
        ]),
        o: moving([
          [kFall, [0]],
          [kFall + 12, [100]],
        ]),
      }),
    ),
  idle_bg: () =>
    animation(
      kSize,
      kIdleLength,
      glow(kIdleLength, {
        s: moving([
          [0, [100, 100, 100]],
          [kIdleLength / 2, [110, 110, 100]],
          [kIdleLength, [100, 100, 100]],
        ]),
      }),
    ),
};

const made = new Map<string, AnimationObject>();

/** A mystery box that moves. Each is worked out once. */
export function boxAnimation(name: string, phase: BoxPhase): AnimationObject {
  // Backgrounds ignore the name, so all boxes share one entry for each of them. `open` and `tier`
  // look alike but are kept under separate keys.
  const key = phase.endsWith('_bg') ? phase : `${name} ${phase}`;
  const known = made.get(key);
  if (known) return known;
  const animated = phases[phase](name);
  made.set(key, animated);
  return animated;
}
