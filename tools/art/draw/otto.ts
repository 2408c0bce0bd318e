/** Otto, the octopus who deals: seven arms for the rack, one to wave. */
import { round } from './outline.ts';
import { piece } from './piece.ts';

const SKIN = { top: '#FF9B7C', bottom: '#EC5A55', back: '#A92B3F', spot: '#FFC9B4' };
const DARK = '#43183A';

export type Mood = 'open' | 'glad' | 'wink' | 'sad' | 'wow' | 'sleepy';

/** A cubic curve: start, two control points, end. */
export type Curve = [x0: number, y0: number, x1: number, y1: number, x2: number, y2: number, x3: number, y3: number];

/** The light on his skin runs over the whole picture: every picture with Otto begins with it. */
export const ottoLight = (top: number, bottom: number) =>
  `<linearGradient id="skin" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${bottom}">` +
  `<stop stop-color="${SKIN.top}"/><stop offset="1" stop-color="${SKIN.bottom}"/></linearGradient>`;

/** A place on an arm, the direction across it, and half its width there. */
interface Slice {
  x: number;
  y: number;
  acrossX: number;
  acrossY: number;
  half: number;
}

/**
 * Finds the point at `t` (0 at the body, 1 at the tip) and, from the derivative of the curve, its
 * direction there.
 */
function slice([x0, y0, x1, y1, x2, y2, x3, y3]: Curve, t: number, width: number): Slice {
  const u = 1 - t;
  const on = (a: number, b: number, c: number, d: number) =>
    u ** 3 * a + 3 * u * u * t * b + 3 * u * t * t * c + t ** 3 * d;
  const along = (a: number, b: number, c: number, d: number) =>
    3 * u * u * (b - a) + 6 * u * t * (c - b) + 3 * t * t * (d - c);
  const [dx, dy] = [along(x0, x1, x2, x3), along(y0, y1, y2, y3)];
  // Where control points coincide the direction can be zero; 1 then avoids a division by zero.
  const length = Math.hypot(dx, dy) || 1;
  // Across is the direction given a quarter turn: for an arm running to the right it points down
  // the picture.
  return { x: on(x0, x1, x2, x3), y: on(y0, y1, y2, y3), acrossX: -dy / length, acrossY: dx / length, half: width / 2 };
}

/** One tapering arm along a curve, `from` wide at the body and `to` at the tip, with suckers on one side or none. */
export function arm(curve: Curve, from: number, to = from * 0.62, suckers: -1 | 0 | 1 = 0): string {
  // The width changes evenly with `t`: an arm from 24 to 11.5 is 17.75 wide halfway.
  const at = (t: number) => slice(curve, t, from + (to - from) * t);
  // 17 slices bound 16 steps, so both ends of the curve are included.
  const slices = Array.from({ length: 17 }, (_, i) => at(i / 16));
  const edge = ({ x, y, acrossX, acrossY, half }: Slice, side: number) =>
    `${round(x + acrossX * half * side)} ${round(y + acrossY * half * side)}`;
  const tip = slices.at(-1)!;
  const there = slices.map(s => edge(s, 1)).join('L');
  const back = slices
    .toReversed()
    .map(s => edge(s, -1))
    .join('L');
  // Out along one side, round the tip in a half circle and back along the other. The sweep flag 0
  // makes the tip bulge outwards; it depends on side 1 being the first, and 1 would cut into the
  // arm.
  const outline = `M${there}A${round(tip.half)} ${round(tip.half)} 0 0 0 ${edge(tip, -1)}L${back}Z`;

  const sucker = (t: number) => {
    const { x, y, acrossX, acrossY, half } = at(t);
    // Halfway between the middle line and the edge. With a radius of 0.3 of the half width, a
    // sucker ends at 0.8 and stays on the arm.
    const reach = half * 0.5 * suckers;
    return `<circle cx="${round(x + acrossX * reach)}" cy="${round(y + acrossY * reach)}" r="${round(half * 0.3)}" fill="${SKIN.spot}" fill-opacity=".8"/>`;
  };
  // The gaps shrink from 0.14 to 0.11 towards the tip, as the suckers themselves do.
  const dots = suckers ? [0.34, 0.48, 0.61, 0.73, 0.84].map(sucker).join('') : '';
  return (
    piece(outline, { face: 'url(#skin)', back: SKIN.back, depth: from * 0.2, light: 0.38, lip: from * 0.12 }) + dots
  );
}

/** Writes shapes that are given in a box of 100 at their place in the picture. */
interface Pen {
  x: (n: number) => number;
  y: (n: number) => number;
  /**
   * Scales a length without moving it; radii and stroke widths go through this, places through `x`
   * and `y`.
   */
  s: (n: number) => number;
}

/**
 * The curve reaches halfway to its control point: `up` arches from 60 to 54, a glad eye, and
 * otherwise it sags from 55 to 60, a sleeping one.
 */
const closedEye = ({ x, y, s }: Pen, at: number, up: boolean) =>
  `<path d="M${x(at - 8)} ${y(up ? 60 : 55)}Q${x(at)} ${y(up ? 48 : 65)} ${x(at + 8)} ${y(up ? 60 : 55)}" fill="none" stroke="${DARK}" stroke-width="${s(4.6)}" stroke-linecap="round"/>`;

/**
 * The pupils move 1.6 towards the nose, 31 to 32.6 and 69 to 67.4, while the glints keep to the
 * same side in both eyes.
 */
const openEye = ({ x, y, s }: Pen, at: number) =>
  [
    `<ellipse cx="${x(at)}" cy="${y(56)}" rx="${s(11.5)}" ry="${s(13.5)}" fill="#fff"/>`,
    `<ellipse cx="${x(at + (at < 50 ? 1.6 : -1.6))}" cy="${y(57)}" rx="${s(7.4)}" ry="${s(9)}" fill="${DARK}"/>`,
    `<circle cx="${x(at + 3.6)}" cy="${y(52.6)}" r="${s(2.9)}" fill="#fff"/>`,
    `<circle cx="${x(at - 2.4)}" cy="${y(61)}" r="${s(1.4)}" fill="#fff" fill-opacity=".8"/>`,
  ].join('');

function eyes(pen: Pen, mood: Mood): string {
  if (mood === 'glad') return closedEye(pen, 31, true) + closedEye(pen, 69, true);
  if (mood === 'sleepy') return closedEye(pen, 31, false) + closedEye(pen, 69, false);
  // Open, sad and wow share these open eyes and differ by the mouth alone; a wink closes only the
  // right one.
  return openEye(pen, 31) + (mood === 'wink' ? closedEye(pen, 69, true) : openEye(pen, 69));
}

const line = ({ s }: Pen, d: string) =>
  `<path d="${d}" fill="none" stroke="${DARK}" stroke-width="${s(3.6)}" stroke-linecap="round"/>`;

function mouth(pen: Pen, mood: Mood): string {
  const { x, y, s } = pen;
  if (mood === 'open' || mood === 'sleepy') return line(pen, `M${x(42)} ${y(73)}Q${x(50)} ${y(81)} ${x(58)} ${y(73)}`);
  if (mood === 'sad') return line(pen, `M${x(42)} ${y(80)}Q${x(50)} ${y(72)} ${x(58)} ${y(80)}`);
  if (mood === 'wow') return `<ellipse cx="${x(50)}" cy="${y(79)}" rx="${s(6.5)}" ry="${s(8)}" fill="${DARK}"/>`;
  // Glad and wink arrive here: an open laugh, with the tongue drawn second to lie on the dark.
  return (
    `<path d="M${x(39)} ${y(71)}H${x(61)}Q${x(60)} ${y(86)} ${x(50)} ${y(86)}Q${x(40)} ${y(86)} ${x(39)} ${y(71)}Z" fill="${DARK}" stroke="${DARK}" stroke-width="${s(2.4)}" stroke-linejoin="round"/>` +
    `<path d="M${x(43)} ${y(82)}Q${x(50)} ${y(76)} ${x(57)} ${y(82)}Q${x(54)} ${y(86)} ${x(50)} ${y(86)}Q${x(46)} ${y(86)} ${x(43)} ${y(82)}Z" fill="#FF7C88"/>`
  );
}

/**
 * Both halves mirror each other about x = 50: every x on the right has its 100 - x on the left,
 * such as 82 and 18 or 101 and -1. Change them in pairs.
 */
const headOutline = ({ x, y }: Pen) =>
  [
    `M${x(50)} ${y(0)}C${x(82)} ${y(0)} ${x(101)} ${y(22)} ${x(100)} ${y(50)}`,
    `C${x(99)} ${y(70)} ${x(91)} ${y(78)} ${x(87)} ${y(86)}C${x(83)} ${y(96)} ${x(68)} ${y(100)} ${x(50)} ${y(100)}`,
    `C${x(32)} ${y(100)} ${x(17)} ${y(96)} ${x(13)} ${y(86)}C${x(9)} ${y(78)} ${x(1)} ${y(70)} ${x(0)} ${y(50)}`,
    `C${x(-1)} ${y(22)} ${x(18)} ${y(0)} ${x(50)} ${y(0)}Z`,
  ].join('');

/** His head, centred on `centre`, with its top at `top`. */
export function head(centre: number, top: number, width: number, mood: Mood = 'open'): string {
  const scale = width / 100;
  // For a centre of 60 and a width of 50, x(30) is 60 - 20 * 0.5 = 50 and s(9) is 4.5.
  const pen: Pen = {
    x: n => round(centre + (n - 50) * scale),
    y: n => round(top + n * scale),
    s: n => round(n * scale),
  };
  const { x, y, s } = pen;
  // Has no fill of its own; it takes colour and opacity from the group round it.
  const freckle = (atX: number, atY: number, r: number) => `<circle cx="${x(atX)}" cy="${y(atY)}" r="${s(r)}"/>`;
  // The skin has to come first, as everything after it lies on the face.
  return [
    piece(headOutline(pen), { face: [SKIN.top, SKIN.bottom], light: 0.4, lip: 3.2 * scale }),
    `<ellipse cx="${x(30)}" cy="${y(20)}" rx="${s(9)}" ry="${s(5.5)}" fill="#fff" fill-opacity=".5" transform="rotate(-32 ${x(30)} ${y(20)})"/>`,
    `<g fill="${SKIN.spot}" fill-opacity=".55">${freckle(70, 17, 4.4)}${freckle(80, 28, 2.8)}${freckle(60, 10, 2.2)}</g>`,
    eyes(pen, mood),
    `<g fill="#FF5D6E" fill-opacity=".45"><ellipse cx="${x(15)}" cy="${y(71)}" rx="${s(7)}" ry="${s(4.6)}"/><ellipse cx="${x(85)}" cy="${y(71)}" rx="${s(7)}" ry="${s(4.6)}"/></g>`,
    mouth(pen, mood),
  ].join('');
}

/** The six arms he sits on, for a head of `width` whose chin is at `chin`. */
export function seat(centre: number, chin: number, width: number): string {
  // The curves below are measured for a head 98 wide.
  const k = width / 98;
  // x and y in turn, from the middle of the chin. Both arms start above it, so their roots overlap
  // the head and are covered if the head is drawn after the seat.
  const legs: Curve[] = [
    [30, -14, 44, 14, 64, 18, 76, 6],
    [14, -12, 14, 16, 26, 22, 46, 16],
  ];
  // `sign` flips only the even places, which are x. With k = 1, a centre of 50 and a chin at 100,
  // the first arm starts at 80 86 on the right and 20 86 on the left. The inner arm follows the
  // outer and lies over it.
  const side = (sign: number) =>
    legs
      .map(leg => arm(leg.map((n, i) => (i % 2 ? chin + n * k : centre + n * k * sign)) as Curve, 24 * k, 11.5 * k))
      .join('');
  return side(-1) + side(1);
}
