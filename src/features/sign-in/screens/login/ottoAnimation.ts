/*
 * Builds a Lottie animation in code, to be played over a still picture. A Scene gives places in
 * the picture's own coordinates; each glint and each eye becomes a shape layer centred on its
 * place. The shapes are put together from small helpers that wrap values as constants or
 * keyframes. All layers share one timeline, so blinks and glints are set apart by their frame
 * numbers alone.
 */
import type { AnimationObject } from 'lottie-react-native';

type Point = readonly [x: number, y: number];

interface Scene {
  readonly size: Point;
  /** Centres of his open eyes, and half their width and height. */
  readonly eyes: readonly Point[];
  readonly eye: Point;
  /** Where light runs over the tiles, in this order. */
  readonly glints: readonly Point[];
}

const kFramesASecond = 30;
/**
 * 5.5 seconds at 30 frames make 165. Layers end there too, so keyframes beyond it are not reached.
 */
const kLength = 5.5 * kFramesASecond;
/** From the upper end of an eye to the lower one. */
const kSkin = [0, 0.969, 0.498, 0.42, 1, 0.949, 0.431, 0.38];
const kInk = [0.263, 0.094, 0.227, 1];

const still = (k: unknown) => ({ a: 0, k });
const smooth = { i: { x: [0.6], y: [1] }, o: { x: [0.4], y: [0] } };
/**
 * `how` replaces the easing as a whole; the eyelid's edge passes a hold flag this way to jump
 * between values.
 */
const moving = (frames: readonly (readonly [frame: number, value: readonly number[]])[], how: object = smooth) => ({
  a: 1,
  k: frames.map(([t, s]) => ({ t, s, ...how })),
});

const fill = (colour: readonly number[]) => ({ ty: 'fl', c: still(colour), o: still(100) });
const atRest = { p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) };
/**
 * The transform comes last in a Lottie group. `movement` is spread after `atRest`, so properties
 * it leaves out keep their resting values.
 */
const group = (shapes: readonly object[], movement: object = {}) => ({
  ty: 'gr',
  it: [...shapes, { ty: 'tr', ...atRest, ...movement }],
});

const layer = ([x, y]: Point, shapes: readonly object[], mask: object = {}) => ({
  ty: 4,
  ddd: 0,
  sr: 1,
  st: 0,
  ip: 0,
  op: kLength,
  bm: 0,
  ks: { p: still([x, y, 0]), a: still([0, 0, 0]), s: still([100, 100, 100]), r: still(0), o: still(100) },
  shapes,
  ...mask,
});

/** Twice in a row, then not for a while. */
const kBlinks = [24, 33, 118];

/** How far the middle of an ellipse's curves reaches towards its corners. */
const kRound = 0.552;

/**
 * Lottie takes the `o` and `i` handles relative to their own point. The points run clockwise from
 * the top, and all three lists must keep that order. With a half width of 10, the top handles
 * reach 5.52 to each side.
 */
const ellipse = (half: number, height: number) => ({
  c: true,
  v: [
    [0, -height],
    [half, 0],
    [0, height],
    [-half, 0],
  ],
  o: [
    [half * kRound, 0],
    [0, height * kRound],
    [-half * kRound, 0],
    [0, -height * kRound],
  ],
  i: [
    [-half * kRound, 0],
    [0, -height * kRound],
    [half * kRound, 0],
    [0, height * kRound],
  ],
});

const skin = (height: number) => ({
  ty: 'gf',
  t: 1,
  o: still(100),
  g: { p: 2, k: still(kSkin) },
  s: still([0, -height]),
  e: still([0, height]),
});

/** The lid comes down over the eye; when it is shut, its edge shows. */
function eyelid(place: Point, [half, height]: Point): object {
  // The raised lid is shifted by exactly its own height. For an eye of half height 20 it is 42
  // tall and spans -63 to -21, just clear of the mask's top at -20.5.
  const [above, shut] = [
    [0, -2 * height - 2],
    [0, 0],
  ];
  // The blink at 24 is shut from 26 to 28 and open again at 30, before the next starts at 33.
  // Blinks must lie more than 6 frames apart, or their keyframes would collide or run out of
  // order.
  const lid = group(
    [{ ty: 'rc', d: 1, p: still([0, 0]), s: still([half * 2 + 2, height * 2 + 2]), r: still(0) }, skin(height)],
    {
      p: moving([
        [0, above],
        ...kBlinks.flatMap(
          t =>
            [
              [t, above],
              [t + 2, shut],
              [t + 4, shut],
              [t + 6, above],
            ] as const,
        ),
      ]),
    },
  );
  const curve = [half * 0.5, height * 0.5];
  const edge = {
    c: false,
    v: [
      [-half * 0.8, 2],
      [half * 0.8, 2],
    ],
    o: [curve, [0, 0]],
    i: [
      [0, 0],
      [-curve[0]!, curve[1]!],
    ],
  };
  const line = { ty: 'st', c: still(kInk), o: still(100), w: still(5), lc: 2, lj: 2 };
  // Held keyframes switch the edge on at t + 2 and off at t + 4, exactly while the lid is down.
  const lash = group([{ ty: 'sh', ks: still(edge) }, line], {
    o: moving(
      [
        [0, [0]],
        ...kBlinks.flatMap(
          t =>
            [
              [t + 2, [100]],
              [t + 4, [0]],
            ] as const,
        ),
      ],
      { h: 1 },
    ),
  });
  // The mask hides the lid while it waits above the eye. `lash` precedes `lid` in the layer
  // because earlier shapes are drawn on top.
  const inEye = { inv: false, mode: 'a', pt: still(ellipse(half + 0.5, height + 0.5)), o: still(100), x: still(0) };
  return layer(place, [lash, lid], { hasMask: true, masksProperties: [inEye] });
}

function glint(place: Point, index: number): object {
  // Each glint starts 4 frames after the one before: index 2 begins at 64, is full at 72 and gone
  // at 82. Index 22 is the last to finish in time, at 162 of 165.
  const begin = 56 + index * 4;
  const [gone, full] = [
    [0, 0],
    [100, 100],
  ];
  const star = {
    ty: 'sr',
    sy: 1,
    d: 1,
    pt: still(4),
    p: still([0, 0]),
    r: still(0),
    or: still(13),
    os: still(0),
    ir: still(3.4),
    is: still(0),
  };
  const movement = {
    s: moving([
      [begin, gone],
      [begin + 8, full],
      [begin + 18, gone],
    ]),
    r: moving([
      [begin, [0]],
      [begin + 18, [90]],
    ]),
  };
  return layer(place, [group([star, fill([1, 1, 1, 1])], movement)]);
}

/** What moves over the still picture: he blinks, and light runs over his tiles. */
export const ottoAnimation = ({ size: [w, h], eyes, eye, glints }: Scene): AnimationObject => ({
  v: '5.7.0',
  fr: kFramesASecond,
  ip: 0,
  op: kLength,
  w,
  h,
  ddd: 0,
  assets: [],
  layers: [...glints.map(glint), ...eyes.map(place => eyelid(place, eye))].map((each, index) => ({
    ...each,
    ind: index + 1,
  })),
});
