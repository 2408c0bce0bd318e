/** The ground behind suggested opponents. The app tints it, so that only its light counts. */
import { arm, head, ottoLight, seat } from '../draw/otto.ts';
import { outlines } from '../draw/outline.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** Place, side and turn of each tile: the middle stays free for the player. */
const tiles = [
  [-18, 26, 62, -14],
  [168, 8, 48, 18],
  [12, 128, 30, 22],
  [186, 118, 64, -20],
  [-24, 210, 70, 12],
  [176, 238, 40, 26],
  [72, 290, 34, -16],
] as const;

const matchMakingLight: Scene = {
  size: [220, 330],
  draw: () =>
    '<radialGradient id="l" cx=".5" cy=".34" r=".62"><stop stop-color="#fff" stop-opacity=".42"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>' +
    '<path d="M0 0H220V330H0Z" fill="url(#l)"/>' +
    tiles
      .map(
        ([x, y, side, turn]) =>
          `<path d="${outlines.tile(0, 0, side, side)}" fill="#fff" fill-opacity=".16" transform="translate(${x} ${y}) rotate(${turn} ${side / 2} ${side / 2})"/>`,
      )
      .join(''),
};

/** A lamp over the table. */
const matchMakingBeam: Scene = {
  size: [220, 200],
  draw: () =>
    '<linearGradient id="b" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".26"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>' +
    '<path d="M92 0H128L208 200H12Z" fill="url(#b)"/>',
};

/** Otto deals: tiles fly to both sides and lie ready on the table. */
const dealing: Scene = {
  size: [244, 150],
  draw: () =>
    [
      ottoLight(16, 150),
      arm([98, 100, 62, 120, 46, 94, 52, 66], 22, 13, -1),
      arm([146, 100, 182, 120, 198, 94, 192, 66], 22, 13, 1),
      seat(122, 112, 98),
      head(122, 14, 98, 'glad'),
      tile(30, 26, 42, 'W', { turn: -16, points: 4 }),
      tile(172, 26, 42, 'D', { turn: 16, points: 2 }),
      tile(0, 66, 32, '', { turn: -34 }),
      tile(212, 66, 32, '', { turn: 34 }),
      ...[0, 1, 2, 3, 4].map(place => tile(46 + place * 31, 112, 28, '', { turn: (place - 2) * 2 })),
    ].join(''),
};

export const discoverScenes = { matchMakingLight, matchMakingBeam, dealing };
