/** What the app asks of players: Otto asks nicely. */
import { arm, head, ottoLight, seat } from '../draw/otto.ts';
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { coin, tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const gold = { face: ['#FFE28A', '#FFB62B'], back: '#B5650C' };
const paper = { face: ['#EAE4F2', '#CFC5E0'], back: '#A79EB6' };

const star = (x: number, y: number, size: number, turn = 0, colours = gold) =>
  piece(outlines.star(-size / 2, -size / 2, size, size), {
    ...colours,
    depth: size * 0.07,
    light: 0.8,
    lip: size * 0.04,
    transform: `translate(${x} ${y}) rotate(${turn})`,
  });

/** To be touched: it shines from then on. */
const ratingStar = (colours: typeof gold): Scene => ({ size: [44, 46], draw: () => star(22, 22, 42, 0, colours) });

/** He holds up two stars, and has thrown a third. */
const ratingStars: Scene = {
  size: [244, 146],
  draw: () =>
    [
      ottoLight(16, 146),
      arm([98, 100, 58, 122, 36, 100, 42, 62], 22, 13, -1),
      arm([146, 100, 186, 122, 208, 100, 202, 62], 22, 13, 1),
      seat(122, 112, 98),
      head(122, 14, 98, 'glad'),
      star(40, 42, 64, -12),
      star(204, 42, 64, 12),
    ].join(''),
};

/** Behind three tiles that he holds before him. */
const vip: Scene = {
  size: [244, 146],
  draw: () =>
    [
      ottoLight(6, 146),
      arm([96, 96, 60, 110, 20, 116, 18, 74], 22, 12, -1),
      arm([148, 96, 184, 110, 224, 116, 226, 74], 22, 12, 1),
      head(122, 4, 100, 'wink'),
      tile(32, 76, 54, 'V', { turn: -7, points: 4 }),
      tile(95, 82, 54, 'I', { points: 1 }),
      tile(158, 76, 54, 'P', { turn: 7, points: 3 }),
      coin(0, 40, 36, { turn: -14 }),
      coin(208, 40, 36, { turn: 12 }),
    ].join(''),
};

const bar = (x: number, y: number, width: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="8" rx="4" fill="${fill}"/>`;

/** A line of the system's settings, with its switch turned on. */
const settingsSwitch: Scene = {
  size: [220, 92],
  draw: () =>
    [
      piece(rect(4, 4, 212, 78, 18), { face: ['#FFFFFF', '#F1EEFA'], back: '#C5BFE0', depth: 6, light: 0.6 }),
      tile(18, 18, 46, 'L', { points: 1 }),
      bar(78, 30, 62, '#625878'),
      bar(78, 47, 40, '#C5BFE0'),
      piece(rect(152, 27, 52, 30, 15), { face: ['#46B35E', '#2C8440'], back: '#1C5A2B', depth: 2, light: 0.3 }),
      '<circle cx="189" cy="42" r="12" fill="#fff"/>',
    ].join(''),
};

/** Points from what was said to what comes. */
const downwards: Scene = { size: [24, 12], draw: () => '<path d="M0 0H24L12 12Z" fill="#C5BFE0"/>' };

export const askScenes = {
  downwards,
  ratingStarOff: ratingStar(paper),
  ratingStarOn: ratingStar(gold),
  ratingStars,
  settingsSwitch,
  vip,
};
