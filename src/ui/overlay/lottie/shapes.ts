import type { AnimationObject } from 'lottie-react-native';
import { channelsOf, opacityOf } from '../../theme/colourHelpers';

/** The few words of the vector-animation format that the app's own animations are written in. */

export type Point = readonly [x: number, y: number];
type Frame = readonly [frame: number, value: readonly number[]];

export const kFramesASecond = 60;

const still = (k: unknown) => ({ a: 0, k });

/** Control points of the curve from one frame to the next. */
export const curves = {
  inOut: { o: { x: [0.45], y: [0] }, i: { x: [0.55], y: [1] } },
  out: { o: { x: [0.33], y: [1] }, i: { x: [0.68], y: [1] } },
  outBack: { o: { x: [0.34], y: [1.56] }, i: { x: [0.64], y: [1] } },
  linear: { o: { x: [0], y: [0] }, i: { x: [1], y: [1] } },
} as const;

/** A property that moves through `frames`, each of them reached on `curve`. */
export const moving = (frames: readonly Frame[], curve: object = curves.inOut) => ({
  a: 1,
  k: frames.map(([t, s]) => ({ t, s, ...curve })),
});

const channels = (colour: string) => channelsOf(colour).map(channel => channel / 255);

export const fill = (colour: string) => ({
  ty: 'fl',
  c: still([...channels(colour), 1]),
  o: still(100 * opacityOf(colour)),
});

/** From the first point to the second, or outwards from the first one. */
export const gradientFill = (from: string, to: string, start: Point, end: Point, isRadial = false) => ({
  ty: 'gf',
  t: isRadial ? 2 : 1,
  o: still(100),
  s: still(start),
  e: still(end),
  g: { p: 2, k: still([0, ...channels(from), 1, ...channels(to), 0, opacityOf(from), 1, opacityOf(to)]) },
});

export const rectangle = ([x, y]: Point, size: Point, radius = 0) => ({
  ty: 'rc',
  d: 1,
  p: still([x, y]),
  s: still(size),
  r: still(radius),
});

export const polygon = (corners: readonly Point[]) => ({
  ty: 'sh',
  ks: still({ c: true, v: corners, i: corners.map(() => [0, 0]), o: corners.map(() => [0, 0]) }),
});

export const ellipse = (place: Point, size: Point) => ({ ty: 'el', d: 1, p: still(place), s: still(size) });

/** A line through points, each with the handle that leaves it; the one that reaches it lies opposite. */
export const curve = (points: readonly { readonly at: Point; readonly handle: Point }[]) => ({
  ty: 'sh',
  ks: still({
    c: false,
    v: points.map(({ at }) => at),
    i: points.map(({ handle: [x, y] }) => [-x, -y]),
    o: points.map(({ handle }) => handle),
  }),
});

export const stroke = (colour: string, width: number) => ({
  ty: 'st',
  c: still([...channels(colour), 1]),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
});

/** Movements of a layer by the format's names: `p` position, `s` scale in per cent, `r` rotation, `o` opacity. */
export interface LayerMovements {
  readonly p?: object;
  readonly s?: object;
  readonly r?: object;
  readonly o?: object;
}

const asGroup = (shapes: readonly object[]) => ({
  ty: 'gr',
  it: [...shapes, { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) }],
});

const placed = ([x, y]: Point, movements: LayerMovements) => ({
  ddd: 0,
  sr: 1,
  st: 0,
  bm: 0,
  ks: {
    p: still([x, y, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
    r: still(0),
    o: still(100),
    ...movements,
  },
});

/** Pieces that move together, around a point of the picture. Each has a colour of its own; the first lies on top. */
export const pieces = (place: Point, groups: readonly (readonly object[])[], movements: LayerMovements = {}) => ({
  ...placed(place, movements),
  ty: 4,
  shapes: groups.map(asGroup),
});

/** Shapes of one colour, around a point of the picture. The first layer lies on top. */
export const layer = (place: Point, shapes: readonly object[], movements: LayerMovements = {}) =>
  pieces(place, [shapes], movements);

/** Layers that move as one: the place of each is seen from `place`. They come with what moves them. */
export const together = (
  place: Point,
  layers: readonly object[],
  movements: LayerMovements,
  /** How many layers of the animation come before these. */
  before = 0,
): readonly object[] => {
  const parent = before + layers.length + 1;
  return [...layers.map(each => ({ ...each, parent })), { ...placed(place, movements), ty: 3 }];
};

export const animation = ([w, h]: Point, length: number, layers: readonly object[]): AnimationObject => ({
  v: '5.7.0',
  fr: kFramesASecond,
  ip: 0,
  op: length,
  w,
  h,
  ddd: 0,
  assets: [],
  layers: layers.map((each, index) => ({ ...each, ind: index + 1, ip: 0, op: length })),
});
