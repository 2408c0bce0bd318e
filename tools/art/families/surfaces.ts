/** What lies under or beside text: backdrops, ribbons, bonus squares, bubble tails, and the words of logos. */
import { board } from '../../../src/ui/theme/colourTokens.ts';
import { colourOf, lift, mix, tones, type Colour } from '../draw/colour.ts';
import { glyphOutline } from '../draw/glyph.ts';
import { outlines, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { randomFrom, seedOf } from '../draw/random.ts';
import { materials, tile, write } from '../draw/tile.ts';
import type { Family, Look } from '../look.ts';

/**
 * Runs from the top left corner to the bottom right. Only the first two colours of the list count,
 * and a list of one gives a flat fill, since the missing end falls back to the start.
 */
const gradient = (id: string, [from, to]: Colour[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to ?? from}"/></linearGradient>`;

/** Faint tiles drifting along the edges. The middle stays calm, for text. */
function drift(name: string, width: number, height: number): string {
  // The random numbers start from the name, so a picture gets the same tiles on each run and its
  // drawing stays comparable. Each tile takes four numbers, for side, x, y and turn; adding or
  // reordering a call moves the tiles of every backdrop and veil.
  const next = randomFrom(seedOf(name));
  const unit = Math.min(width, height);
  // Longer pictures get more tiles: 375 by 150 gives 10 + 3000 / 450, rounded to 17, and 375 by 58
  // gives 27.
  const count = Math.round(10 + (8 * Math.max(width, height)) / (unit * 3));
  return Array.from({ length: count }, (_, i) => {
    // Squaring the random number favours small tiles; sides run from 0.09 to 0.43 of the shorter
    // side.
    const side = unit * (0.09 + next() ** 2 * 0.34);
    // Odd tiles have their centres between 0.7 and 1.02 of the width, even ones between -0.04 and
    // 0.24, which keeps centres out of the middle.
    const x = (i % 2 ? 0.7 + next() * 0.32 : next() * 0.28 - 0.04) * width - side / 2;
    // Each tile has its own slice of the height, so they can't bunch up; the factor 1.1 lets the
    // last ones slip over the lower edge.
    const y = ((i + next()) / count) * height * 1.1 - side / 2;
    const turn = round(next() * 44 - 22);
    return (
      `<path d="${outlines.tile(0, 0, side, side)}" fill="#fff" fill-opacity=".07" stroke="#fff" stroke-opacity=".09" stroke-width="${round(unit * 0.008)}" ` +
      `transform="translate(${round(x)} ${round(y)}) rotate(${turn})"/>`
    );
  }).join('');
}

function backdrop({ name, size: [width, height], colour, face }: Look): string {
  const base = colourOf(colour);
  const light = `<radialGradient id="light"><stop stop-color="#fff" stop-opacity=".16"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>`;
  return [
    gradient('ground', face ?? [lift(base, 0.12), mix(lift(base, -0.22), '#3A1E7A', 0.2)]),
    light,
    `<path d="M0 0H${width}V${height}H0Z" fill="url(#ground)"/>`,
    `<ellipse cx="${width / 2}" cy="${height * 0.45}" rx="${width * 0.6}" ry="${height * 0.7}" fill="url(#light)"/>`,
    drift(name, width, height),
  ].join('');
}

/** What lies over a gradient that the app draws itself: drifting tiles and, large and faint at the right, the feature's sign. */
function veil({ name, size: [width, height], glyph }: Look): string {
  const side = height * 1.5;
  // Read from right to left: the glyph's box of 256 is scaled to the side, turned about its own
  // centre, then moved. At 375 by 58 the side is 87 and the left edge 294.96, so the sign is cut
  // off at the right, above and below.
  const place = `translate(${round(width - side * 0.92)} ${round(height * -0.16)}) rotate(-10 ${round(side / 2)} ${round(side / 2)}) scale(${round(side / 256)})`;
  const sign = glyph && `<path d="${glyphOutline(glyph)}" fill="#fff" fill-opacity=".13" transform="${place}"/>`;
  return drift(name, width, height) + sign;
}

function ribbon({ size: [width, height], colour, label }: Look): string {
  // The band gives up this tenth of the height, so that its back still fits into the picture: of
  // 32 points, 28.8 are band and 3.2 back.
  const depth = height * 0.1;
  const { face, back, ink } = tones(colour);
  const band = piece(outlines.ribbon(0, 0, width, height - depth), { face, back, depth, lip: height * 0.05 });
  return band + (label ? write(label, width / 2, height * 0.64, height * 0.5, ink) : '');
}

/**
 * The first word found in the name wins, so light_purple must stay ahead of purple, which it
 * contains.
 */
const PLAIN: Record<string, Colour> = {
  green: '#2F8444',
  light_purple: '#C9B6F2',
  purple: '#6A3FB0',
  yellow: '#FFC23C',
};

function square({ name, size: [width, height], label }: Look): string {
  // The code has to stand between underscores or at an end of the name, in small letters; a "dl"
  // inside a longer word doesn't count. A bonus also beats any colour word in the name.
  const bonus = /(?:^|_)(dl|dw|tl|tw)(?:_|$)/.exec(name)?.[1]?.toUpperCase() as 'DL' | 'DW' | 'TL' | 'TW' | undefined;
  const plain = Object.entries(PLAIN).find(([word]) => name.includes(word))?.[1] ?? board.square;
  const { square: fill, label: ink } = bonus ? board[bonus] : { square: plain, label: '#FFFFFF' };
  const text = label ?? bonus ?? '';
  // In a picture that isn't square, the tile takes the shorter side and sits in the centre.
  const side = Math.min(width, height);
  return (
    piece(outlines.tile((width - side) / 2, (height - side) / 2, side, side), {
      face: fill,
      light: 0.3,
      lip: side * 0.03,
    }) + write(text, width / 2, height / 2 + side * 0.15, side * 0.42, ink)
  );
}

/** The tail of a bubble, pointing down; a bare shape points up. White, so that it can be tinted. */
function tail({ name, size: [width, height], ink = '#FFFFFF' }: Look): string {
  const shape = `M0 0H${width}Q${width * 0.78} ${height * 0.16} ${width * 0.6} ${height * 0.78}Q${width * 0.5} ${height * 1.02} ${width * 0.4} ${height * 0.78}Q${width * 0.22} ${height * 0.16} 0 0Z`;
  // The shadow is the same shape at full size. The white one above it shrinks to 0.93 by 0.9 and
  // moves by 0.6, so at 18 points wide about 0.6 of shadow shows on either side, and more at the
  // tip.
  const shadow = /shadow/.test(name) ? `<path d="${shape}" fill="#2C2146" fill-opacity=".16"/>` : '';
  const scale = shadow ? 'translate(0.6 0) scale(0.93 0.9)' : '';
  const turn = name.startsWith('shape_') ? `rotate(180 ${width / 2} ${height / 2})` : scale;
  return `${shadow}<path d="${shape}" fill="${[ink].flat()[0]}"${turn && ` transform="${turn}"`}/>`;
}

/** The words in tiles; a blank starts a new row. */
function logo({ label = 'LORIMO', size: [width, height] }: Look): string {
  const rows = label.split(' ');
  const longest = Math.max(...rows.map(row => row.length));
  // The tighter of width and height decides. LORIMO at 240 by 56 gives 240 / 6.46 = 37.15 against
  // 56 / 1.32 = 42.42, so the width sets the side.
  const side = Math.min(width / (longest * 1.06 + 0.1), height / (rows.length * 1.2 + 0.12));
  const top = (height - rows.length * side * 1.2) / 2 + side * 0.05;
  return rows
    .flatMap((row, line) => {
      // Tiles stand 1.06 sides apart. The gap after the last one is added back, or the row would
      // sit too far left.
      const left = (width - row.length * side * 1.06 + side * 0.06) / 2;
      return Array.from(row).map((letter, i) =>
        tile(left + i * side * 1.06, top + line * side * 1.2, side, letter, {
          turn: (i + line) % 2 ? 4 : -4,
          material: line ? materials.lastPlayed : materials.own,
        }),
      );
    })
    .join('');
}

export const surfaces = {
  backdrop: { defaults: { size: [375, 150], density: 2 }, draw: backdrop },
  veil: { defaults: { size: [375, 58] }, draw: veil },
  ribbon: { defaults: { size: [270, 32] }, draw: ribbon },
  square: { defaults: { size: [44, 44] }, draw: square },
  tail: { defaults: { size: [18, 12] }, draw: tail },
  logo: { defaults: { size: [240, 56] }, draw: logo },
} satisfies Partial<Record<Look['family'], Family>>;
