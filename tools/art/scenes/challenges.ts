/** What the player works towards. */
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { materials, tile } from '../draw/tile.ts';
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
    // The three stand at 28, 50 and 72, centred on 60. The middle one is upright and 6 higher, its
    // neighbours lean outwards by 8 degrees, like a fan.
    const letters = ['Q', 'X', 'Z'].map((letter, index) =>
      tile(28 + index * 22, index === 1 ? 38 : 44, 20, letter, { turn: 8 * (index - 1) }),
    );
    return [burst, ground, ...letters].join('');
  },
};

/** A small board with two words on it. */
const dailyBoard: Scene = {
  size: [120, 110],
  draw: () => {
    const ground = piece(rect(12, 2, 96, 96, 20), {
      face: ['#17B3A6', '#057F76'],
      back: '#03534D',
      depth: 7,
      light: 0.55,
      lip: 2.6,
    });
    // A dot is an empty square. USE runs across and SUN down the first column, sharing the U; the
    // middle row wears the material of the last move.
    const squares = ['S..', 'USE', 'N..'].flatMap((row, y) =>
      Array.from(row, (letter, x) => {
        // Squares of 24 with gaps of 3: the columns start at 21, 48 and 75 and end at 99, which
        // leaves 9 of the ground on either side.
        const [left, top] = [21 + x * 27, 10.5 + y * 27];
        if (letter === '.') return `<path d="${rect(left, top, 24, 24, 6.5)}" fill="#034F49" fill-opacity=".38"/>`;
        return tile(left, top, 24, letter, y === 1 ? { material: materials.lastPlayed } : {});
      }),
    );
    return [ground, ...squares].join('');
  },
};

export const challengeScenes = { weeklyMedal, dailyBoard };
