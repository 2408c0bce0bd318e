/** Mystery boxes: a metal, a ribbon and a "?" tile for a lock. */
import type { Colour } from './colour.ts';
import { rect, round } from './outline.ts';
import { piece } from './piece.ts';
import { tile } from './tile.ts';

interface Metal {
  face: [Colour, Colour];
  back: Colour;
  lid: [Colour, Colour];
  trim: [Colour, Colour];
}

export const metals = {
  bronze: { face: ['#E9A06A', '#C06A38'], back: '#7C3A18', lid: ['#F6BE8E', '#D27D48'], trim: ['#FFE9C9', '#F6C98F'] },
  silver: { face: ['#C3CEDF', '#8E9DB8'], back: '#53607C', lid: ['#E2E9F3', '#AEBBD0'], trim: ['#FFFFFF', '#DDE5F1'] },
  gold: { face: ['#FFCB4D', '#F09A1E'], back: '#A85A0A', lid: ['#FFE28A', '#FFB62B'], trim: ['#FFF6D6', '#FFE3A0'] },
  platinum: {
    face: ['#8EDDE6', '#3E9FBF'],
    back: '#1C5F7C',
    lid: ['#C2F3F5', '#6CC3D8'],
    trim: ['#FFFFFF', '#D8F6FA'],
  },
  iris: { face: ['#7E6BDB', '#5243A8'], back: '#2A1F63', lid: ['#9C8BEE', '#6A58C4'], trim: ['#FFE28A', '#FFB62B'] },
  coral: { face: ['#F0708E', '#CF3F79'], back: '#7A1742', lid: ['#FF9DB4', '#E05A8C'], trim: ['#FFE28A', '#FFB62B'] },
} satisfies Record<string, Metal>;

export type BoxMetal = keyof typeof metals;

export function lid(x: number, y: number, width: number, metal: BoxMetal, turn = 0): string {
  const { lid: face, back, trim } = metals[metal];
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

/** A closed box; 92 % as high as it is wide. */
export const closedBox = (x: number, y: number, width: number, metal: BoxMetal) =>
  front(x + width * 0.05, y + width * 0.24, width * 0.9, metal) +
  lid(x, y, width, metal) +
  tile(x + width * 0.345, y + width * 0.17, width * 0.31, '?');
