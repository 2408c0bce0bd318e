/*
 * Draws one picture, a golden burst 84 units wide and high, in a box 4 units taller to match its
 * depth.
 */
import { outlines } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import type { Scene } from './index.ts';

/** Shines around the opponent of the day. */
const sunnyFrame: Scene = {
  size: [84, 88],
  draw: () =>
    piece(outlines.burst(0, 0, 84, 84), {
      face: ['#FFE48C', '#FFB62B'],
      back: '#B5650C',
      depth: 4,
      light: 0.8,
      lip: 2,
    }),
};

export const matchOfTheDayScenes = { sunnyFrame };
