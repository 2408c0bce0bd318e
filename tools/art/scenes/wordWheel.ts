/** Letters around a plate. */
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { materials, tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const { round } = outlines;

/** A blank leaves its place free. */
export function wheel(side: number, word: string): string {
  const [middle, letter, reach] = [side / 2, side * 0.235, side * 0.335];
  const letters = Array.from(word).map((character, index) => {
    // Taking off a quarter turn puts the first letter at the top, and since y grows downwards the
    // rest follow clockwise. Six letters stand 60 degrees apart.
    const angle = (2 * Math.PI * index) / word.length - Math.PI / 2;
    const [x, y] = [middle + reach * Math.cos(angle), middle + reach * Math.sin(angle)];
    // A blank still counts as an index, so the others do not close up: in 'PLA ET' it is index 3,
    // which is the lowest place of the wheel.
    return character === ' ' ? '' : tile(x - letter / 2, y - letter * 0.54, letter, character);
  });
  const rim = side * 0.045;
  const plate = round(rim, rim, side - 2 * rim, side - 2 * rim);
  const hub = side * 0.26;
  return [
    piece(round(0, 0, side, side), {
      face: ['#FFE28A', '#FFB02A'],
      back: '#A85A0A',
      depth: side * 0.055,
      light: 0.8,
      lip: side * 0.018,
    }),
    piece(plate, { face: ['#27AE98', '#14695F'], back: '#14695F', light: 0 }),
    `<path d="${plate}" fill="none" stroke="#0B3E3A" stroke-opacity=".45" stroke-width="${side * 0.014}"/>`,
    `<path d="${round(middle - hub / 2, middle - hub / 2, hub, hub)}" fill="#0B3E3A" fill-opacity=".35"/>`,
    ...letters,
  ].join('');
}

const word = (text: string, y: number) => {
  const [side, step] = [40, 43];
  // The row is centred on 135, half the width of the logo. 'WORD' starts at 135 - 1.5 * 43 - 20 =
  // 50.5, and a step of 43 leaves 3 between tiles of 40.
  return Array.from(text)
    .map((letter, index) =>
      tile(135 + (index - (text.length - 1) / 2) * step - side / 2, y, side, letter, {
        material: materials.lastPlayed,
      }),
    )
    .join('');
};

/** The stand lies over the logo, in the same frame. */
const kLogo: Scene['size'] = [270, 232];

/**
 * The top at 212 lies 2 above the lower edge of the 'WHEEL' row, which ends at 174 + 40 = 214.
 */
const shelf = () =>
  piece(rect(12, 212, 246, 13, 5), {
    face: ['#D1904F', '#93582A'],
    back: '#4F2A10',
    depth: 5,
    light: 0.5,
    lip: 2,
  });

export const wordWheelScenes: Record<string, Scene> = {
  wordWheel: { size: [120, 126], draw: () => wheel(118, 'PLANET') },
  wordWheelLogo: {
    size: kLogo,
    // The wheel's middle is at 55 + 80 = 135, in line with both words. 'WORD' is drawn after it
    // and covers the place that the blank left free.
    draw: () => `<g transform="translate(55 2)">${wheel(160, 'PLA ET')}</g>` + word('WORD', 128) + word('WHEEL', 174),
  },
  wordWheelStand: { size: kLogo, draw: shelf },
};
