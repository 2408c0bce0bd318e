/** What stands around the screens. */
import { outlines, round } from '../draw/outline.ts';
import { randomFrom } from '../draw/random.ts';
import { write } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** Faint letter tiles that fall along both sides. The middle stays calm. */
const stageTiles: Scene = {
  size: [375, 820],
  draw() {
    // The generator is made inside draw from a constant, so no state passes from one drawing to
    // the next. Each tile takes five numbers in a fixed order, so an extra call would shift every
    // later tile.
    const next = randomFrom(23);
    const count = 22;
    return Array.from({ length: count }, (_, i) => {
      // With numbers from 0 to 1 the side runs from 20 to 64. Squaring favours small tiles: 0.5
      // gives 31, not 42.
      const side = round(20 + next() ** 2 * 44);
      const centre = i % 2 ? 375 - next() * 74 : next() * 74;
      // Each tile gets its own band of 840 / 22, about 38 units, so none of the height stays bare
      // by chance.
      const place = `translate(${round(centre - side / 2)} ${round(((i + next()) / count) * 840 - 30)}) rotate(${round(next() * 50 - 25)})`;
      const letter = 'LORIMOQUARTZVIBE'[i % 16]!;
      return [
        `<g transform="${place}" opacity="${round(0.5 + next() * 0.5)}">`,
        `<path d="${outlines.tile(0, 0, side, side)}" fill="#fff" fill-opacity=".08" stroke="#fff" stroke-opacity=".1" stroke-width="1.2"/>`,
        `<g opacity=".12">${write(letter, side / 2, side * 0.75, side * 0.7, '#fff')}</g></g>`,
      ].join('');
    }).join('');
  },
};

export const navigationScenes = { stageTiles };
