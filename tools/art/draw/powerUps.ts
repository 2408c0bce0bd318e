/** Power-ups: one object each, always in its own colour. Each is drawn in a box of 100 by 104. */
import type { Colour } from './colour.ts';
import { outlines, rect, round, soft } from './outline.ts';
import { piece } from './piece.ts';
import { sign } from './sign.ts';
import { materials, tile } from './tile.ts';

/**
 * One entry of `powerUps`; `powerUp` itself needs just `draw`.
 */
interface PowerUp {
  /** The colour of the crate that many of them come in, and the sign on it. */
  colour: Colour;
  glyph: string;
  /**
   * A function and not a finished string, because `piece` numbers its ids as it runs. Drawn on
   * load, the parts would carry numbers that `svg` hands out again after it restarts the count.
   */
  draw: () => string;
}

/** A part of something larger: its outline, lit from above. */
export const part = (outline: string, face: Colour[], back: Colour, depth: number, light = 0.55, lip = 2.2) =>
  piece(outline, { face, back, depth, light, lip });

/** Gold fittings. */
export const trim: Colour[] = ['#FFE28A', '#FFB62B'];

/**
 * The glass has no light along its edge; the short arc at the upper left is its shine.
 */
const lens = (cx: number, cy: number, r: number) =>
  piece(outlines.round(cx - r, cy - r, r * 2, r * 2), { face: ['#D9FFF8', '#7FD8F2'], light: 0 }) +
  `<path d="M${cx - r * 0.55} ${cy - r * 0.1}A${r * 0.6} ${r * 0.6} 0 0 1 ${cx + r * 0.05} ${cy - r * 0.6}" fill="none" stroke="#fff" stroke-opacity=".85" stroke-width="${round(r * 0.22)}" stroke-linecap="round"/>`;

function binoculars(): string {
  const back = '#0A5A52';
  // The barrel comes first, then the wide end and the glass on top. The wide end is 42 across from
  // x - 7.5, so its centre is x + 13.5, the same as that of the barrel and the glass.
  const tube = (x: number) =>
    part(rect(x, 10, 27, 42, 10), ['#5FE0CC', '#1FA292'], back, 0) +
    part(outlines.round(x - 7.5, 40, 42, 42), ['#3CCDB9', '#12877A'], back, 7) +
    lens(x + 13.5, 61, 13.5);
  // Starts 2 to the right of its tube and is 4 narrower, which keeps both on one axis: 15 + 11.5
  // and 13 + 13.5 are both 26.5.
  const eyepiece = (x: number) => part(rect(x, 6, 23, 11, 5), trim, '#B5650C', 3);
  const bridge = part(rect(36, 26, 28, 22, 6), ['#1FA292', '#0F7468'], back, 5);
  // The bridge goes first: it runs from 36 to 64, and the barrels, which end at 40 and begin at
  // 60, cover its ends.
  return bridge + tube(13) + tube(60) + eyepiece(15) + eyepiece(62);
}

/** It runs backwards. */
function clock(): string {
  const dial = outlines.round(21, 21, 58, 58);
  // An arrow head on the left of the rim with its tip down, the way a hand passes there when it
  // turns backwards.
  const pointer = soft(
    [
      [0, 30],
      [33, 26],
      [22, 56],
    ],
    0.16,
  );
  return [
    part(outlines.round(10, 10, 80, 80), ['#A873E0', '#6B3396'], '#3F1A63', 7),
    piece(dial, { face: ['#FFFAEC', '#FFE9C0'], light: 0 }),
    `<path d="${dial}" fill="none" stroke="#3F1A63" stroke-opacity=".25" stroke-width="3"/>`,
    '<path d="M50 33V51L38 59" fill="none" stroke="#2C2146" stroke-width="7.5" stroke-linecap="round" stroke-linejoin="round"/>',
    part(pointer, trim, '#B5650C', 4),
  ].join('');
}

/** A corner of the board, warmest where points wait. */
function heatMap(): string {
  // Nine colours, row by row from the top left.
  const heat = ['#FFE3A0', '#FFB03B', '#FF7A3D', '#FFC65A', '#FF6A3A', '#E3363C', '#FFEFC9', '#FFB03B', '#FF7A3D'];
  // The remainder gives the column and the quotient the row: index 5 is column 2 in row 1, at x =
  // 60.8 and y = 39.6. The steps are about 3 larger than the squares, which leaves the gaps.
  const squares = heat.map(
    (fill, i) =>
      `<path d="${rect(16 + (i % 3) * 22.4, 18 + Math.floor(i / 3) * 21.6, 19.4, 18.8, 5)}" fill="${fill}"/>`,
  );
  // Placed towards the lower right and added after the squares, so it covers part of them.
  const fire = sign('fire', 48, 44, 52, {
    face: ['#FFD25A', '#F0502B'],
    back: '#9C2A12',
    depth: 4,
    rim: '#FFFFFF',
    rimWidth: 3,
  });
  return part(rect(8, 10, 80, 78, 17), ['#6E5BC9', '#43368F'], '#241A5C', 7) + squares.join('') + fire;
}

/** Two tiles change places. */
function swap(): string {
  // Paths and heads belong together by index. The second pair is the first given a half turn about
  // the point 50, 52, so a change to one needs the matching change to the other.
  const ways = ['M60 16H72Q86 16 86 30V40', 'M40 88H28Q14 88 14 74V64'];
  const heads = ['M76 32L86 42L96 32', 'M4 72L14 62L24 72'];
  // Both backs are drawn before both faces, so no back can fall on a face.
  const backs = ways.map(way => `<path d="${way}" stroke="#0F3F73" stroke-width="10" transform="translate(0 4)"/>`);
  const faces = ways.map((way, i) => `<path d="${way}${heads[i]}" stroke="#3B93E6" stroke-width="9"/>`);
  return [
    `<g fill="none" stroke-linecap="round" stroke-linejoin="round">${backs.join('')}${faces.join('')}</g>`,
    tile(6, 6, 48, 'V', { turn: -7 }),
    tile(45, 44, 48, 'E', { turn: 6, material: materials.lastPlayed }),
  ].join('');
}

/** A tile that is worth more. */
const boost = () =>
  part(
    'M50 0Q53 0 56 3L94 41Q100 48 91 49H76V82Q76 90 68 90H32Q24 90 24 82V49H9Q0 48 6 41L44 3Q47 0 50 0Z',
    ['#FF9A5C', '#E0460F'],
    '#8A2606',
    6,
  ) + tile(25, 34, 50, '+');

function crystalBall(): string {
  // Made before the rest, so it takes the first id; the place in the list below decides what lies
  // on top, and ids need only differ.
  const star = piece(outlines.star(31, 22, 38, 38), {
    face: ['#FFFFFF', '#FFE9A3'],
    back: '#0B4573',
    depth: 3,
    light: 0.6,
    lip: 1.5,
  });
  // From the back to the front: the foot, the ball, its inner haze, the star, the shine over the
  // star, and last the gold band. The ball ends at 80 and the band spans 74 to 83, so it hides the
  // joint.
  return [
    part('M22 78H78L86 92Q88 97 82 97H18Q12 97 14 92Z', ['#FFE28A', '#FFB02A'], '#A85A0A', 0),
    part(outlines.round(12, 4, 76, 76), ['#9BE4FF', '#1C7FC0'], '#0B4573', 5, 0.7),
    `<path d="${outlines.round(18, 10, 64, 64)}" fill="#fff" fill-opacity=".16"/>`,
    star,
    '<path d="M24 40A27 27 0 0 1 42 17" fill="none" stroke="#fff" stroke-opacity=".9" stroke-width="5" stroke-linecap="round"/>',
    part(rect(20, 74, 60, 9, 4.5), ['#FFF0B8', '#FFC84A'], '#A85A0A', 3),
  ].join('');
}

/** By the letters that their pictures are named with. */
export const powerUps = {
  wf: { colour: '#17998A', glyph: 'binoculars', draw: binoculars },
  hs: { colour: '#7440A8', glyph: 'clock-counter-clockwise', draw: clock },
  hm: { colour: '#E0560F', glyph: 'thermometer-hot', draw: heatMap },
  sw: { colour: '#1D70C1', glyph: 'lightning', draw: swap },
  tb: { colour: '#FF9E1E', glyph: 'arrow-fat-up', draw: boost },
  fs: { colour: '#0E7EA6', glyph: 'eye', draw: crystalBall },
} satisfies Record<string, PowerUp>;

export type PowerUpKind = keyof typeof powerUps;

/**
 * Scaled by width, so a drawing of size 50 is 52 high. The turn is about 50, 50 in the drawing's
 * own units, before scaling. Each call draws afresh, which gives two copies in one picture
 * different ids.
 */
export const powerUp = (kind: PowerUpKind, x: number, y: number, size: number, turn = 0): string =>
  `<g transform="translate(${round(x)} ${round(y)}) scale(${round(size / 100)}) rotate(${turn} 50 50)">${powerUps[kind].draw()}</g>`;
