/** How tiles can look: a material and, on dearer ones, a pattern cut to the face. The app writes the letter. */
import type { Colour } from './colour.ts';
import { outlines, soft } from './outline.ts';
import { piece } from './piece.ts';
import { materials, type Material } from './tile.ts';

/**
 * The pattern is SVG markup in the coordinates of the 72 by 80 box. It may run over the edges,
 * since the users of a pattern clip it.
 */
interface TileStyle extends Material {
  pattern?: string;
}

/**
 * Holds the 70 wide face with a margin of 1 on each side, and below it the back, which ends at
 * 78.7.
 */
const kBox = { width: 72, height: 80 };
export const tileStyleSize: [width: number, height: number] = [kBox.width, kBox.height];

const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

const line = (d: string, colour: Colour, opacity: number, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-opacity="${opacity}" stroke-width="${width}" stroke-linecap="round"/>`;

/**
 * Parallel slanting lines, each 80 to the right and 88 up, with their starts `step` apart: for a
 * step of 17 they begin at x = -40, -23, -6 and so on.
 */
const stripes = (colour: Colour, width: number, step: number) =>
  repeat(12, i => line(`M${i * step - 40} 80L${i * step + 40} -8`, colour, 1, width));

/**
 * In each repeat `t` mirrors the control point, so a crest is followed by a trough, 18 wide
 * together. Odd rows start 9 further left, which is half a wave, and six repeats make 108, enough
 * to pass the right edge from there.
 */
const waves = repeat(4, i =>
  line(`M${-8 - (i % 2) * 9} ${14 + i * 18}${'q4.5 -8 9 0t9 0'.repeat(6)}`, '#FFFFFF', 0.2, 4),
);

/**
 * A hexagon about the origin with a point at the top, so that a plain translate can set it
 * anywhere.
 */
const cell = soft(
  [
    [0, -10],
    [8.7, -5],
    [8.7, 5],
    [0, 10],
    [-8.7, 5],
    [-8.7, -5],
  ],
  0.12,
);
/**
 * Four rows of five. Odd rows move right by about half a column, so their cells sit between those
 * above: index 7 is row 1, column 2, at x = 37 + 9.2 = 46.2 and y = 24.5.
 */
const comb = repeat(20, i => {
  const row = Math.floor(i / 5);
  const place = `translate(${(i % 5) * 18.5 + (row % 2) * 9.2} ${row * 16.5 + 8})`;
  return `<path d="${cell}" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="2.2" transform="${place}"/>`;
});

type Spot = readonly [x: number, y: number, colour: Colour];
/**
 * Fixed places, not random ones, so the pattern is the same on every build.
 */
const party: readonly Spot[] = [
  [9, 12, '#FF7E62'],
  [30, 7, '#6FD3C6'],
  [55, 11, '#FFC23C'],
  [62, 32, '#9C8BEE'],
  [7, 36, '#8FD0FF'],
  [10, 58, '#FFC23C'],
  [34, 64, '#F58BB0'],
  [58, 56, '#6FD3C6'],
  [44, 3, '#9C8BEE'],
  [22, 50, '#FF7E62'],
  [64, 64, '#FF7E62'],
];
/**
 * Odd pieces are squares and even ones flat strips. Each turns about its own corner by 37 degrees
 * more than the one before, so the fourth stands at 111.
 */
const confetti = party
  .map(
    ([x, y, colour], i) =>
      `<rect x="${x}" y="${y}" width="7" height="${i % 2 ? 7 : 4}" rx="1.6" fill="${colour}" transform="rotate(${i * 37} ${x} ${y})"/>`,
  )
  .join('');

/**
 * Even lines are thick and bend up first, odd ones are thin and bend down first; `T` then swings
 * each to the other side.
 */
const grain = [10, 24, 38, 52, 64]
  .map((y, i) => line(`M-4 ${y}Q20 ${y + (i % 2 ? 9 : -8)} 40 ${y}T80 ${y}`, '#5A2810', 0.35, i % 2 ? 2 : 3.4))
  .join('');

/**
 * The third path ties the other two together: it starts at 24 24 and 50 30 on the upper vein and
 * ends at 30 52 and 56 58 on the lower. Move one of these points and both paths need the change.
 */
const veins =
  line('M-4 18Q14 10 24 24T50 30T78 12', '#8C83A6', 0.34, 2.4) +
  line('M-4 58Q16 66 30 52T56 58T78 44', '#8C83A6', 0.28, 3.2) +
  line('M24 24Q30 40 30 52M50 30Q60 44 56 58', '#8C83A6', 0.2, 1.4);

/** Lines of an old hand. */
const script = [14, 29, 44, 59]
  .map((y, i) => line(`M${8 + (i % 2) * 3} ${y}${'q3 -5 6 0t6 0'.repeat(i % 2 ? 4 : 5)}`, '#A97F45', 0.34, 2))
  .join('');

/**
 * Its foot is at the origin and it points up. A rotate without a centre therefore swings it round
 * the middle of the flower.
 */
const petal = 'M0 0C-5 -4 -4 -10 0 -9C4 -10 5 -4 0 0Z';
/**
 * Five petals at 72 degrees fill the circle, and the dot comes last to cover their feet. The outer
 * group then moves and scales the whole.
 */
const flower = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${repeat(5, i => `<path d="${petal}" fill="#F58BB0" transform="rotate(${i * 72})"/>`)}<circle r="2" fill="#FFC23C"/></g>`;
const blossom =
  flower(11, 14, 1.1) + flower(60, 18, 0.8) + flower(14, 60, 0.8) + flower(58, 60, 1.2) + flower(37, 5, 0.6);

/**
 * One arm with two side twigs, repeated six times at 60 degrees about the origin.
 */
const flake = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${repeat(6, i => `<path d="M0 0V-9M0 -5.5L-3 -8M0 -5.5L3 -8" stroke="#fff" stroke-opacity=".75" stroke-width="1.7" fill="none" stroke-linecap="round" transform="rotate(${i * 60})"/>`)}</g>`;
const frost = flake(13, 15, 1.1) + flake(60, 12, 0.8) + flake(12, 58, 0.75) + flake(58, 58, 1.15) + flake(37, 4, 0.55);

/**
 * Five courses 15 apart, then the upright joints, three to a row. Odd rows move by 14, half a
 * brick: index 4 is row 1, column 1, at x = 44, and runs from y = 21 to the next course at 36.
 */
const bricks =
  repeat(5, i => line(`M-2 ${i * 15 + 6}H76`, '#FFE9C9', 0.22, 2)) +
  repeat(12, i =>
    line(`M${(i % 3) * 28 + (Math.floor(i / 3) % 2) * 14 + 2} ${Math.floor(i / 3) * 15 + 6}v15`, '#FFE9C9', 0.22, 2),
  );

/**
 * Each crater is a dark disc under a lighter one that is smaller and set lower, which leaves a
 * dark crescent at the top. For a radius of 8 the light disc has 6.88 and sits 1.76 lower, so the
 * crescent is 2.88 deep.
 */
const craters = [
  [12, 14, 8],
  [60, 10, 6],
  [62, 44, 9],
  [9, 52, 6],
  [36, 66, 7],
  [40, 4, 3.5],
  [66, 66, 4],
]
  .map(
    ([x = 0, y = 0, r = 0]) =>
      `<circle cx="${x}" cy="${y}" r="${r}" fill="#8C98B3" fill-opacity=".55"/>` +
      `<circle cx="${x}" cy="${y + r * 0.22}" r="${r * 0.86}" fill="#CDD4E3"/>`,
  )
  .join('');

/**
 * Runs from clear to the full colour, downwards unless `course` says otherwise. The ids are fixed,
 * so they must differ from each other, from the `p1`, `p2` of `piece` and from the clip ids below.
 */
const fading = (id: string, colour: Colour, course = 'x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${course}><stop stop-color="${colour}" stop-opacity="0"/><stop offset="1" stop-color="${colour}"/></linearGradient>`;
const starsAt = (places: readonly (readonly [number, number])[]) =>
  places.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="1.6" fill="#fff" fill-opacity=".8"/>`).join('');
/**
 * The gradients are part of the pattern, so they go wherever it is used. The green band comes
 * second and lies over the violet one.
 */
const northernLights =
  fading('green', '#5BF0B4') +
  fading('violet', '#C58BFF') +
  '<path d="M-4 4Q14 22 34 8T76 14V40Q56 30 38 36T-4 30Z" fill="url(#violet)" fill-opacity=".62"/>' +
  '<path d="M-4 24Q18 42 38 26T76 32V60Q54 48 34 58T-4 52Z" fill="url(#green)" fill-opacity=".72"/>' +
  starsAt([
    [12, 12],
    [58, 8],
    [64, 66],
    [10, 64],
    [40, 66],
  ]);
/**
 * The course goes from the upper right to the lower left, so the tail is clear at its far end and
 * strongest at the head, which is drawn over it.
 */
const comet =
  fading('tail', '#FFB46B', 'x1="1" y1="0" x2="0" y2="1"') +
  '<path d="M76 -8L6 50A11 11 0 0 0 20 66L76 22Z" fill="url(#tail)" fill-opacity=".8"/>' +
  '<circle cx="13" cy="58" r="9.5" fill="#FFE28A"/><circle cx="11" cy="55" r="4" fill="#FFF8DC"/>' +
  '<path d="M14 10Q15.3 14.700 20 16Q15.300 17.300 14 22Q12.700 17.300 8 16Q12.700 14.700 14 10Z" fill="#fff" fill-opacity=".9"/>' +
  starsAt([
    [36, 9],
    [62, 40],
  ]);
/**
 * Each path holds one column and one row, both 12 wide, and the paths are 24 apart.
 */
const checks = [0, 24, 48]
  .map(at => `<path d="M${at} 0h12v80h-12ZM0 ${at}h72v12H0Z" fill="#E8483F" fill-opacity=".34"/>`)
  .join('');

/**
 * The patterns are plain strings built once on load. That works because none of them calls
 * `piece`, whose ids are counted per picture; a pattern that needs it would have to be a function.
 */
export const tileStyles = {
  coral: { face: ['#CF4648', '#BE3540'], back: '#7C1730', ink: '#FFFFFF' },
  lagoon: materials.lagoon,
  iris: materials.iris,
  leaf: materials.leaf,
  night: materials.night,
  candy: { face: ['#FFF4F7', '#FFDCE8'], back: '#C2457B', ink: '#7A1740', pattern: stripes('#FF9DBB', 7, 17) },
  wave: { face: ['#2875BF', '#155A9E'], back: '#0F3F73', ink: '#FFFFFF', pattern: waves },
  honeycomb: { face: ['#FFDF85', '#FFB52E'], back: '#A85A0A', ink: '#5A2A06', pattern: comb },
  confetti: { face: ['#FFFFFF', '#F4F0F8'], back: '#9C8BD6', ink: '#3A2F7A', pattern: confetti },
  walnut: { face: ['#96592C', '#6E3A1A'], back: '#4E2410', ink: '#FFE9C9', pattern: grain },
  marble: { face: ['#FFFFFF', '#ECE7F4'], back: '#8C83A6', ink: '#2C2146', pattern: veins },
  parchment: { face: ['#FBF0D8', '#EBD3A4'], back: '#9A7338', ink: '#5A2A06', pattern: script },
  blossom: { face: ['#FFFAF4', '#FFEAE6'], back: '#C2607F', ink: '#7A1740', pattern: blossom },
  frost: { face: ['#3D8FC4', '#1E6A9E'], back: '#123F73', ink: '#FFFFFF', pattern: frost },
  moonrock: { face: ['#E6E9F2', '#BCC4D6'], back: '#69758F', ink: '#2C2146', pattern: craters },
  aurora: { face: ['#27347F', '#18205C'], back: '#0B1038', ink: '#FFFFFF', pattern: northernLights },
  comet: { face: ['#6A48D6', '#3A2399'], back: '#1E0F5C', ink: '#FFFFFF', pattern: comet },
  tablecloth: { face: ['#FFFFFF', '#FFF1EE'], back: '#A92B33', ink: '#5E1420', pattern: checks },
  castle: { face: ['#7B5AA8', '#573A86'], back: '#35204F', ink: '#FFE9C9', pattern: bricks },
} satisfies Record<string, TileStyle>;
export type TileStyleName = keyof typeof tileStyles;

/** A tile without its letter. Its back shows below it. */
export function blankTile(style: TileStyle): string {
  // Built in three layers: the face and back without light, the pattern clipped to the face, and
  // the light by itself. In one piece the pattern would cover the light. The last face begins with
  // `url(`, which keeps `piece` from adding a gradient of its own.
  const { face, back, pattern } = style;
  // Shared by all three layers, so the pattern and the light end exactly at the edge of the face.
  // The depth of 7.7 is 11 % of the side, as in `tile`.
  const outline = outlines.tile(1, 1, 70, 70);
  return (
    piece(outline, { face, back, depth: 7.7, light: 0 }) +
    (pattern ? `<clipPath id="face"><path d="${outline}"/></clipPath><g clip-path="url(#face)">${pattern}</g>` : '') +
    piece(outline, { face: 'url(#none)', light: 0.55, lip: 2.6 })
  );
}

/** What a set is earned with: a pot of its paint. Box 60 × 60. */
export function paintPot({ face, back, pattern }: TileStyle): string {
  // The handle is drawn before the can and the dripping paint after the label, so the drips hang
  // over it. The label takes the lower face colour, and the pattern at 0.6 spans x from 8 to 51.2,
  // enough for a label from 11 to 49.
  const can = 'M11 25H49V49Q49 56 42 56H18Q11 56 11 49Z';
  return (
    '<path d="M12 26Q12 4 30 4T48 26" fill="none" stroke="#8C83A6" stroke-width="3"/>' +
    piece(can, { face: ['#FFFFFF', '#DCD4EA'], back: '#8C83A6', depth: 3, light: 0 }) +
    `<clipPath id="label"><path d="M11 34H49V49H11Z"/></clipPath>` +
    `<g clip-path="url(#label)"><path d="M11 34H49V49H11Z" fill="${face[1]}"/>${pattern ? `<g transform="translate(8 20) scale(.6)">${pattern}</g>` : ''}</g>` +
    piece(
      'M8 22Q8 17 30 17T52 22V26Q52 30 48.5 30T45 26.5V26H41V36Q41 40 37 40T33 36V29H25V32Q25 35 22 35T19 32V28H15Q8 28 8 22Z',
      {
        face,
        back,
        depth: 1.6,
        light: 0.6,
        lip: 1.6,
      },
    )
  );
}
