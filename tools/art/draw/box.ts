/** Mystery boxes: a metal, a ribbon and a "?" tile for a lock. */
import { type BoxMetal as BoxColours, boxMetals } from '../../../src/features/rewards/animations/boxMetals.ts';
import { rect, round, soft } from './outline.ts';
import { piece } from './piece.ts';
import { sign } from './sign.ts';
import { tile } from './tile.ts';

/**
 * `satisfies` checks the shape of each metal but keeps the keys, from which BoxMetal is made.
 */
export const metals = {
  ...boxMetals,
  iris: { face: ['#7E6BDB', '#5243A8'], back: '#2A1F63', lid: ['#9C8BEE', '#6A58C4'], trim: ['#FFE28A', '#FFB62B'] },
  coral: { face: ['#F0708E', '#CF3F79'], back: '#7A1742', lid: ['#FF9DB4', '#E05A8C'], trim: ['#FFE28A', '#FFB62B'] },
} satisfies Record<string, BoxColours>;

export type BoxMetal = keyof typeof metals;

export function lid(x: number, y: number, width: number, metal: BoxMetal, turn = 0): string {
  const { lid: face, back, trim } = metals[metal];
  // fittedLid counts on this share: its studs turn about half of it, 0.135 of the width.
  const height = width * 0.27;
  return [
    `<g transform="rotate(${turn} ${round(x + width / 2)} ${round(y + height / 2)})">`,
    piece(rect(x, y, width, height, width * 0.07), { face, back, depth: width * 0.04, light: 0.7, lip: width * 0.018 }),
    piece(rect(x + width * 0.41, y - width * 0.005, width * 0.18, height, width * 0.02), {
      face: trim,
      light: 0.8,
      lip: width * 0.014,
    }),
    '</g>',
  ].join('');
}

/** The front, with a tile for a lock where `letter` is given. */
export function front(x: number, y: number, width: number, metal: BoxMetal, letter = ''): string {
  const { face, back, trim } = metals[metal];
  const height = width * 0.56;
  // The panels cover 0.07 to 0.33 and 0.67 to 0.93 of the width. That leaves the middle to the
  // band (0.4 to 0.6) and to the tile (0.34 to 0.66).
  const panel = (at: number) =>
    `<path d="${rect(x + width * at, y + height * 0.16, width * 0.26, height * 0.68, width * 0.05)}" fill="#fff" fill-opacity=".12"/>`;
  return [
    piece(rect(x, y, width, height, width * 0.09), {
      face,
      back,
      depth: width * 0.055,
      light: 0.45,
      lip: width * 0.02,
    }),
    panel(0.07),
    panel(0.67),
    piece(rect(x + width * 0.4, y, width * 0.2, height, width * 0.01), { face: trim, light: 0.7, lip: width * 0.014 }),
    letter && tile(x + width * 0.34, y + height * 0.2, width * 0.32, letter),
  ].join('');
}

/** Boxes of one metal differ in their fittings. Each grade has those of the grades below it. */
export const Grade = { Plain: 0, Caps: 1, Studs: 2, Gems: 3, Crest: 4 } as const;
/**
 * Shares its name with the constant above, so `Grade` serves as a value and as the union of 0 to
 * 4.
 */
export type Grade = (typeof Grade)[keyof typeof Grade];

/** A front with what its grade adds to it. */
export function fittedFront(x: number, y: number, width: number, metal: BoxMetal, grade: Grade, letter = ''): string {
  // Must equal the height in `front`, or caps, clip and gems no longer fit the box.
  const height = width * 0.56;
  // Ids count for the whole SVG, so fitted fronts in one picture need different x to keep their
  // own clips.
  const clip = `box${round(x)}`;
  // Drawn from a corner at 0 0, at full size for a width of 101. The negative y scale turns it
  // upwards from the bottom edge, and `side` -1 mirrors it for the right corner.
  const cap = (left: number, side: -1 | 1) =>
    piece('M0 0H20Q20 9 13 12Q9 20 0 20Z', {
      face: metals[metal].trim,
      lip: 1,
      transform: `translate(${round(left)} ${round(y + height)}) scale(${round((side * width) / 101)} ${round(-width / 101)})`,
    });
  // The caps have square corners; the clip trims them to the rounded corners of the front.
  const caps = [
    `<clipPath id="${clip}"><path d="${rect(x, y, width, height, width * 0.09)}"/></clipPath>`,
    `<g clip-path="url(#${clip})">${cap(x, 1)}${cap(x + width, -1)}</g>`,
  ].join('');
  // 0.2 and 0.8 are the middles of the two panels in `front`.
  const gems = [0.2, 0.8].map(share => gem(x + width * share, y + height * 0.64, width * 0.088)).join('');
  // `front` gets no letter here, because the tile has to come after the caps and gems to lie on
  // top. Studs are left to fittedLid and the crest to closedBox.
  return [
    front(x, y, width, metal),
    grade >= Grade.Caps ? caps : '',
    grade >= Grade.Gems ? gems : '',
    letter && tile(x + width * 0.34, y + height * 0.2, width * 0.32, letter),
  ].join('');
}

/**
 * `reach` runs from the centre to each corner, so the gem is twice that wide; depth and lip grow
 * with it.
 */
function gem(x: number, y: number, reach: number): string {
  const outline = soft(
    [
      [x, y - reach],
      [x + reach, y],
      [x, y + reach],
      [x - reach, y],
    ],
    0.14,
  );
  return piece(outline, {
    face: ['#FF9DB4', '#CF3F79'],
    back: '#6E1238',
    depth: reach * 0.28,
    light: 0.7,
    lip: reach * 0.18,
  });
}

export function fittedLid(x: number, y: number, width: number, metal: BoxMetal, grade: Grade, turn = 0): string {
  const { trim, back } = metals[metal];
  const stud = (share: number) => {
    const dot = (down: number, radius: number, fill: string) =>
      `<circle cx="${round(x + width * share)}" cy="${round(y + width * down)}" r="${round(width * radius)}" fill="${fill}"/>`;
    // The lower dot is a shadow, slightly larger and 0.008 of the width further down. "8C" adds an
    // opacity of about 55 %, which works only while `back` has six digits: #2A1F63 becomes
    // #2A1F638C.
    return dot(0.145, 0.03, `${back}8C`) + dot(0.137, 0.028, trim[0]);
  };
  const studs = grade >= Grade.Studs ? [0.12, 0.25, 0.75, 0.88].map(stud).join('') : '';
  // The same centre as in `lid`, so the studs stay in place on a turned lid.
  const place = `rotate(${turn} ${round(x + width / 2)} ${round(y + width * 0.135)})`;
  return `${lid(x, y, width, metal, turn)}<g transform="${place}">${studs}</g>`;
}

const crest = (x: number, y: number, size: number) =>
  sign('crown-simple', x, y, size, {
    face: ['#FFF0B8', '#FFB52E'],
    back: '#A85A0A',
    depth: size * 0.07,
    light: 0.7,
    lip: size * 0.036,
  });

/** A closed box; 92 % as high as it is wide, a crest included. */
export function closedBox(x: number, y: number, width: number, metal: BoxMetal, grade: Grade = Grade.Plain): string {
  // The front starts at 0.24 and the lid ends at 0.27 of the width, so the lid hides the upper
  // edge. The tile comes last because it spans the joint.
  const box =
    fittedFront(x + width * 0.05, y + width * 0.24, width * 0.9, metal, grade) +
    fittedLid(x, y, width, metal, grade) +
    tile(x + width * 0.345, y + width * 0.17, width * 0.31, '?');
  if (grade < Grade.Crest) return box;
  // Makes room for the crest. A box 100 wide at x = 0 shrinks to 86, from 7 to 93, and moves down
  // by 13. The crest is written before the box, so the lid hides its foot.
  const lower = `translate(${round(x * 0.14 + width * 0.07)} ${round(y * 0.14 + width * 0.13)}) scale(.86)`;
  return `<g transform="${lower}">${crest(x + width * 0.3, y - width * 0.21, width * 0.4)}${box}</g>`;
}
