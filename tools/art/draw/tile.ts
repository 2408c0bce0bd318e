/** Letter tiles, coins and words: what most of the larger pictures are put together from. */
import { readFileSync } from 'node:fs';
import { tiles } from '../../../src/ui/theme/colourTokens.ts';
import type { Colour } from './colour.ts';
import { outlines, round } from './outline.ts';
import { piece } from './piece.ts';

interface Letter {
  /** Width and outline at a letter size of 1 and 100. */
  w: number;
  d: string;
}

/** Outlines of the tile font, so that drawing needs no font. */
const letters: Record<string, Letter> = JSON.parse(readFileSync(new URL('letters.json', import.meta.url), 'utf8'));

const letter = (character: string): Letter => {
  const found = letters[character];
  if (!found) throw new Error(`There is no outline for the letter "${character}"`);
  return found;
};

export const textWidth = (text: string, size: number) =>
  Array.from(text).reduce((sum, c) => sum + letter(c).w * size, 0);

/** Writes `text` centred on x, standing on y. */
export function write(text: string, x: number, y: number, size: number, fill: Colour): string {
  let left = x - textWidth(text, size) / 2;
  return Array.from(text)
    .map(character => {
      const { w, d } = letter(character);
      const place = `translate(${round(left)} ${round(y)}) scale(${(size / 100).toFixed(4)})`;
      left += w * size;
      return `<path d="${d}" fill="${fill}" transform="${place}"/>`;
    })
    .join('');
}

export interface Material {
  face: [Colour, Colour];
  back: Colour;
  ink: Colour;
}

const materialOf = ({ top, bottom, back, letter }: (typeof tiles)[keyof typeof tiles]): Material => ({
  face: [top, bottom],
  back,
  ink: letter,
});

/** The tile sets of the game. */
export const materials = {
  own: materialOf(tiles.own),
  lastPlayed: materialOf(tiles.lastPlayed),
  /** Brighter than the app's own. */
  coral: { face: ['#E8645A', '#C93F45'], back: '#7C1730', ink: '#FFFFFF' },
  lagoon: materialOf(tiles.lagoon),
  iris: materialOf(tiles.iris),
  leaf: materialOf(tiles.leaf),
  night: materialOf(tiles.night),
} satisfies Record<string, Material>;

export interface TileLook {
  turn?: number;
  points?: number;
  material?: Material;
}

/** A letter tile of side `side`; its back adds 11 % below. */
export function tile(x: number, y: number, side: number, text = '', look: TileLook = {}): string {
  const { turn = 0, points, material = materials.own } = look;
  const { face, back, ink } = material;
  const plate = piece(outlines.tile(0, 0, side, side), {
    face,
    back,
    depth: side * 0.11,
    light: material === materials.own ? 0.9 : 0.5,
    lip: Math.max(0.7, side * 0.035),
  });
  // Two letters share the room of one.
  const size = side * (text.length > 1 ? 0.5 : 0.72);
  return [
    `<g transform="translate(${round(x)} ${round(y)}) rotate(${turn} ${round(side / 2)} ${round(side / 2)})">`,
    plate,
    text && write(text, side * (points ? 0.45 : 0.5), side / 2 + size * 0.34, size, ink),
    points ? write(String(points), side * 0.82, side * 0.9, side * 0.25, ink) : '',
    '</g>',
  ].join('');
}

interface CoinLook {
  turn?: number;
  /** Below 1 for a coin seen from the side. */
  squash?: number;
}

/** A coin of diameter `size`: gold, with the mark of a tile. */
export function coin(x: number, y: number, size: number, { turn = 0, squash = 1 }: CoinLook = {}): string {
  const half = round(size / 2);
  const groove = size * 0.14;
  const mark = size * 0.31;
  return [
    `<g transform="translate(${round(x)} ${round(y)}) rotate(${turn} ${half} ${half}) translate(${round((size * (1 - squash)) / 2)} 0) scale(${squash} 1)">`,
    piece(outlines.round(0, 0, size, size), {
      face: ['#FFE48C', '#FFB62B'],
      back: '#B5650C',
      depth: size * 0.08,
      light: 0.85,
      lip: Math.max(0.8, size * 0.04),
    }),
    `<path d="${outlines.round(groove, groove, size - groove * 2, size - groove * 2)}" fill="#F09A1E" fill-opacity=".55"/>`,
    `<path d="${outlines.round(groove, groove + size * 0.035, size - groove * 2, size - groove * 2 - size * 0.035)}" fill="#FFC545"/>`,
    piece(outlines.tile(mark, mark - size * 0.02, size - mark * 2, size - mark * 2), {
      face: ['#FFF6D2', '#FFE08A'],
      back: '#CF7F14',
      depth: size * 0.05,
      light: 0.9,
      lip: Math.max(0.5, size * 0.025),
    }),
    '</g>',
  ].join('');
}
