/** The clubs' daily puzzle: its tiles, bonuses of rows, and what it is known by. */
import type { Colour } from '../draw/colour.ts';
import { outlines, round, soft } from '../draw/outline.ts';
import { sign } from '../draw/sign.ts';
import { type Material, tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/**
 * The looks a puzzle tile can take. The blank tiles, the logo and the example all draw on these,
 * so a colour changed here changes in each picture that uses it.
 */
const right: Material = { face: ['#3A9A50', '#26793A'], back: '#14491F', ink: '#FFFFFF' };
const elsewhere: Material = { face: ['#FFD773', '#FFC23C'], back: '#B87414', ink: '#2C2146' };
const missing: Material = { face: ['#D6CCF2', '#BDB0E3'], back: '#7D6CB5', ink: '#3A2F7A' };
const typed: Material = { face: ['#8F6BDD', '#7048C0'], back: '#3B1F80', ink: '#FFFFFF' };

/** Its back hangs below the square. */
const blank = (material: Material): Scene => ({ size: [92, 103], draw: () => tile(0, 0, 92, '', { material }) });

/** Points at its row. The app writes what it counts. */
const rowBonus = (face: Colour): Scene => ({
  size: [52, 46],
  // A bar with a tip on the right, at half the height: 23 of 46. The last argument softens the
  // corners.
  draw: () =>
    `<path d="${soft(
      [
        [1, 6],
        [35, 6],
        [48, 23],
        [35, 40],
        [1, 40],
      ],
      0.14,
    )}" fill="${face}"/>`,
});

/** A letter that is right, one that stands elsewhere, one to find. */
const three = () =>
  tile(4, 17, 44, '', { turn: -12, material: right }) +
  tile(76, 17, 44, '', { turn: 12, material: elsewhere }) +
  tile(36, 7, 52, '?');

/** Faint tiles that drift in from a corner. */
const drift = (places: readonly (readonly [x: number, y: number, side: number, turn: number])[]): Scene => ({
  size: [120, 160],
  // The numbers give the corner and side before turning. Each tile turns about its own centre, so
  // the angle doesn't move it: -12, 10 with side 58 turns about 17, 39. Places below 0 or beyond
  // the picture are meant to be cut off by its edge.
  draw: () =>
    places
      .map(
        ([x, y, side, turn]) =>
          `<path d="${outlines.tile(x, y, side, side)}" fill="#FFFFFF" fill-opacity=".07" transform="rotate(${turn} ${round(x + side / 2)} ${round(y + side / 2)})"/>`,
      )
      .join(''),
});

const light = (content: string) => `<defs>${content}</defs>`;
/**
 * Spreads the opacities evenly from 0 to 1: four of them land at 0, 1/3, 2/3 and 1. It needs at
 * least two, since a single one would divide 0 by 0.
 */
const stops = (...opacities: readonly number[]) =>
  opacities
    .map(
      (opacity, place) =>
        `<stop offset="${place / (opacities.length - 1)}" stop-color="#FFE08A" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** Around a found word: its end, and what lies between both ends. */
const glowEnd: Scene = {
  size: [160, 284],
  // A half glow, centred on the right edge, where the middle piece joins. The radius of 142 is
  // half the height. The transform stretches it to 1.1 sideways while holding x = 160 still, so it
  // reaches 156.2 to the left and has faded out just before the edge at 0.
  draw: () =>
    light(
      `<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="160" cy="142" r="142" gradientTransform="translate(160 0) scale(1.1 1) translate(-160 0)">${stops(0.95, 0.75, 0.25, 0)}</radialGradient>`,
    ) + '<rect width="160" height="284" fill="url(#g)"/>',
};
const glowMiddle: Scene = {
  size: [40, 284],
  // Must match the end piece along the seam. Its seven stops lie 47.3 apart, as do the four along
  // the radius there, so both have 0.95 at the centre, then 0.75, 0.25 and 0 at the same heights.
  // Change the opacities in both or a step appears. Nothing varies across the width.
  draw: () =>
    light(
      `<linearGradient id="g" x1="0" y1="0" x2="0" y2="1">${stops(0, 0.25, 0.75, 0.95, 0.75, 0.25, 0)}</linearGradient>`,
    ) + '<rect width="40" height="284" fill="url(#g)"/>',
};

const mark = (glyph: string, face: Colour): Scene => ({
  size: [48, 48],
  // The coloured disc is 8 smaller than the white one, which leaves a white ring of 4. The sign of
  // 26 sits centred, with 11 on either side.
  draw: () =>
    `<path d="${outlines.round(0, 0, 48, 48)}" fill="#FFFFFF"/><path d="${outlines.round(4, 4, 40, 40)}" fill="${face}"/>` +
    sign(glyph, 11, 11, 26, { face: '#FFFFFF', light: 0, bold: 16 }),
});

const sparkle = (x: number, y: number, reach: number) => {
  // How far from the centre the curves are pulled in. A smaller share gives thinner rays; a reach
  // of 15 has its control points 3 from the centre.
  const waist = reach * 0.2;
  return `<path d="M${x} ${y - reach}Q${x + waist} ${y - waist} ${x + reach} ${y}Q${x + waist} ${y + waist} ${x} ${y + reach}Q${x - waist} ${y + waist} ${x - reach} ${y}Q${x - waist} ${y - waist} ${x} ${y - reach}Z" fill="#FFE08A"/>`;
};

/**
 * Each letter takes the look at its own place, so looks needs as many entries as the word has
 * letters; the exclamation mark hides a shortage from the compiler. Tiles of 37 every 42 leave
 * gaps of 5, and five of them end at 209, with 4 to spare on both sides of 213.
 */
const row = (word: string, y: number, looks: readonly Material[]) =>
  Array.from(word)
    .map((letter, place) => tile(4 + place * 42, y, 37, letter, { material: looks[place]! }))
    .join('');

/** Two guesses and the word: how the puzzle goes, at one glance. */
const example = () =>
  row('PLANT', 2, [right, missing, elsewhere, elsewhere, missing]) +
  row('PIANO', 48, [right, right, right, right, right]);

const introduction: Scene = {
  size: [335, 440],
  // The ground comes first, then faint tiles near the edges, partly cut off, which leaves the
  // middle column free. The zeros as defaults only satisfy the compiler, as every row has four
  // numbers.
  draw: () =>
    `<defs><linearGradient id="i" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#7A4CC2"/><stop offset="1" stop-color="#3F3592"/></linearGradient></defs>` +
    `<rect width="335" height="440" fill="url(#i)"/>` +
    [
      [-18, 30, 70, -14],
      [276, 12, 62, 16],
      [296, 196, 54, -10],
      [-14, 250, 46, 20],
      [250, 372, 80, 12],
      [30, 392, 52, -18],
    ]
      .map(
        ([x = 0, y = 0, side = 0, turn = 0]) =>
          `<path d="${outlines.tile(x, y, side, side)}" fill="#FFFFFF" fill-opacity=".06" transform="rotate(${turn} ${x + side / 2} ${y + side / 2})"/>`,
      )
      .join(''),
};

/**
 * The keys are the names of the pictures. The corner pieces differ only in their places, each set
 * gathered towards the corner it is named for.
 */
export const clubPuzzleScenes: Record<string, Scene> = {
  puzzleTileRight: blank(right),
  puzzleTileElsewhere: blank(elsewhere),
  puzzleTileMissing: blank(missing),
  puzzleTileTyped: blank(typed),
  puzzleTripleWord: rowBonus('#FE995D'),
  puzzleDoubleWord: rowBonus('#F36F5F'),
  puzzleLogo: { size: [124, 76], draw: three },
  puzzleCornerTopLeft: drift([
    [-12, 10, 58, -14],
    [56, 4, 22, 18],
    [30, 96, 30, 8],
  ]),
  puzzleCornerTopRight: drift([
    [62, 0, 66, 12],
    [20, 66, 28, -16],
    [92, 104, 40, 20],
  ]),
  puzzleCornerBottomLeft: drift([
    [-20, 84, 72, 16],
    [62, 116, 30, -12],
    [14, 30, 24, 20],
  ]),
  puzzleCornerBottomRight: drift([
    [68, 78, 70, -12],
    [22, 122, 28, 14],
    [88, 22, 26, 24],
  ]),
  puzzleGlowEnd: glowEnd,
  puzzleGlowMiddle: glowMiddle,
  puzzleValid: mark('check', '#2C8440'),
  puzzleInvalid: mark('x', '#6F6781'),
  puzzleSparkles: { size: [44, 44], draw: () => sparkle(28, 24, 15) + sparkle(9, 11, 7) + sparkle(10, 36, 5) },
  puzzleExample: { size: [213, 92], draw: example },
  puzzleIntroduction: introduction,
};
