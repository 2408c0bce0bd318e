/** What the player works towards. */
import { outlines } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** The medal of a week whose points count: the letters that bring the most. */
const weeklyMedal: Scene = {
  size: [120, 110],
  draw: () => {
    const burst = piece(outlines.burst(8, 0, 104, 104), {
      face: ['#FFE48C', '#FFB62B'],
      back: '#B5650C',
      depth: 6,
      light: 0.7,
      lip: 2.6,
    });
    const ground = piece(outlines.round(25, 17, 70, 70), { face: ['#B5376B', '#8E1F50'], light: 0.25 });
    const letters = ['Q', 'X', 'Z'].map((letter, index) =>
      tile(28 + index * 22, index === 1 ? 38 : 44, 20, letter, { turn: 8 * (index - 1) }),
    );
    return [burst, ground, ...letters].join('');
  },
};

export const challengeScenes = { weeklyMedal };
