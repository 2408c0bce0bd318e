/** Coins by the pack: each size has a container of its own. Each is drawn in a box of 120 by 102. */
import { front, lid } from './box.ts';
import { rect, round } from './outline.ts';
import { part, trim } from './powerUps.ts';
import { sign } from './sign.ts';
import { coin, tile } from './tile.ts';

type Place = [x: number, y: number, size: number, turn: number];

/**
 * Later places cover earlier ones: list the coins at the back first.
 */
export const heap = (places: Place[]): string =>
  places.map(([x, y, size, turn]) => coin(x, y, size, { turn })).join('');

/** Nobody stacks coins exactly. */
const SHIFTS = [0, 1.6, -1.2, 0.8, -0.6, 1.2];

/** Coins lying on each other; the top one shows its face. */
function stack(x: number, bottom: number, width: number, count: number): string {
  const high = width * 0.2;
  // The shifts are meant for a coin 34 wide and grow with the width: 1.6 is about 2 at a width of
  // 42. They repeat after six coins, so the seventh lies exactly above the first.
  const left = (i: number) => round(x + SHIFTS[i % SHIFTS.length]! * (width / 34));
  // The rim of coin `i`, counted from the bottom. Its upper edge arches up and its lower edge
  // bulges down.
  const edge = (i: number) => {
    const y = bottom - high * (i + 1);
    // The horizontal radius is half the width, so each arc is half an ellipse from side to side.
    const [start, end, bend] = [left(i), left(i) + width, `${width / 2} ${round(high * 0.8)} 0 0 1`];
    // Shares of the width. The transform below moves these strokes down by 0.42 of a coin's
    // height, onto the bulge of the rim.
    const ridges = [0.2, 0.35, 0.5, 0.65, 0.8].map(
      share => `M${round(start + width * share)} ${round(y + high * 0.55)}v${round(high * 0.55)}`,
    );
    return (
      part(
        `M${start} ${round(y + high * 0.3)}A${bend} ${round(end)} ${round(y + high * 0.3)}V${round(y + high)}A${bend} ${start} ${round(y + high)}Z`,
        ['#FFD35E', '#F7A01C'],
        '#B5650C',
        high * 0.16,
        0.6,
        1,
      ) +
      `<path d="${ridges.join('')}" stroke="#C97A12" stroke-width="${round(width * 0.045)}" stroke-opacity=".55" stroke-linecap="round" transform="translate(0 ${round(high * 0.42)})"/>`
    );
  };
  // A round coin squeezed to 42 % of its height looks as if seen from the side. It takes the shift
  // of the topmost rim, which it has to cover. For four coins 42 wide on 86 its top is at 86 - 8.4
  // * 4.52, about 48.
  const top = `translate(${left(count - 1)} ${round(bottom - high * (count + 0.52))}) scale(1 .42)`;
  // From the bottom up, so each rim covers the arch of the one below; the face closes the stack.
  return Array.from({ length: count }, (_, i) => edge(i)).join('') + `<g transform="${top}">${coin(0, 0, width)}</g>`;
}

/** A purse, drawn together by a ribbon. */
function pouch(x: number, y: number, width: number): string {
  const scale = width / 100;
  const velvet = '#2A1F63';
  // The shapes are given in a box of 100. The ribbon, from 22 to 32, comes after neck and body
  // because it hides the seam between them at 26 to 28.
  return [
    `<g transform="translate(${x} ${y}) scale(${scale})">`,
    part('M28 6Q40 14 50 5Q60 14 72 6L66 28H34Z', ['#A893F2', '#6A58C4'], velvet, 0),
    part('M34 26C8 40 0 62 4 82Q8 98 28 98H72Q92 98 96 82C100 62 92 40 66 26Z', ['#8571E0', '#5243A8'], velvet, 6),
    part(rect(29, 22, 42, 10, 5), trim, '#A85A0A', 3),
    coin(31, 44, 39),
    '</g>',
  ].join('');
}

/** A chest with its lid lifted, `width` wide and about as high. */
const chest = (x: number, y: number, width: number) =>
  lid(x + width * 0.06, y, width * 0.88, 'silver', -10) +
  heap([
    [x + width * 0.14, y + width * 0.2, width * 0.24, -14],
    [x + width * 0.62, y + width * 0.2, width * 0.24, 12],
    [x + width * 0.38, y + width * 0.16, width * 0.26, 4],
  ]) +
  front(x + width * 0.05, y + width * 0.36, width * 0.9, 'silver', '?');

/** Coins on a rack, like a hand of letters. */
const rack = () =>
  heap([
    [18, 4, 30, -8],
    [45, 0, 32, 4],
    [74, 4, 30, 10],
    [4, 26, 34, -6],
    [31, 24, 34, 6],
    [58, 24, 34, -4],
    [84, 26, 33, 8],
  ]) +
  part(rect(0, 54, 120, 34, 10), ['#B9763F', '#8A4A22'], '#4E2410', 7) +
  `<path d="${rect(7, 60, 106, 6, 3)}" fill="#fff" fill-opacity=".2"/>`;

/**
 * From back to front: the front of the chest starts at y = 42 and hides the feet of the lower row
 * of coins, which makes them lie inside. The crown stands on a tile without a letter, both centred
 * on x = 60, and two loose coins come last.
 */
const treasure = () =>
  [
    stack(1, 94, 27, 5),
    stack(92, 94, 27, 6),
    heap([
      [30, 6, 24, -14],
      [50, 0, 25, 6],
      [70, 7, 24, 12],
      [22, 22, 26, -6],
      [42, 18, 27, 8],
      [62, 18, 27, -8],
      [78, 23, 24, 10],
    ]),
    front(18, 42, 84, 'gold'),
    tile(45, 50, 30),
    sign('crown-simple', 47.2, 52, 25.5, { face: ['#FFD25A', '#F7A01C'], back: '#A85A0A', depth: 1.3, lip: 0.8 }),
    heap([
      [12, 76, 24, -12],
      [86, 78, 22, 10],
    ]),
  ].join('');

/**
 * Functions, so a pack is drawn only when it is asked for.
 */
export const coinPacks = {
  small: () =>
    heap([
      [12, 34, 44, -10],
      [62, 30, 44, 12],
      [36, 46, 48, 0],
    ]),
  // The loose coin comes last, to lie in front of the gap between the stacks.
  medium: () => stack(12, 86, 42, 4) + stack(60, 86, 46, 7) + coin(40, 56, 38, { turn: -8 }),
  large: () => stack(84, 90, 32, 3) + pouch(14, 2, 84) + coin(2, 66, 30, { turn: -12 }),
  xlarge: rack,
  xxlarge: () => stack(88, 92, 30, 3) + chest(12, 7, 82) + coin(0, 68, 28, { turn: -10 }),
  xxxlarge: treasure,
} satisfies Record<string, () => string>;

export type CoinPack = keyof typeof coinPacks;
