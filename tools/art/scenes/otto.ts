/** Scenes in which Otto speaks to the player. */
import { front, lid } from '../draw/box.ts';
import { arm, head, ottoLight, seat, type Curve, type Mood } from '../draw/otto.ts';
import { rect, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { randomFrom } from '../draw/random.ts';
import { coin, tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** He holds up a word of two letters. */
const twoTiles = (mood: Mood, [first, second]: string, [points, morePoints]: [number, number]): Scene => ({
  size: [244, 146],
  // The word is taken apart by letter, so anything past the second would be dropped. The tiles
  // come last and cover the ends of the arms: the left one has its middle at 41, and its arm ends
  // at 42.
  draw: () =>
    [
      ottoLight(16, 146),
      arm([98, 100, 58, 122, 40, 96, 42, 58], 22, 13, -1),
      arm([146, 100, 186, 122, 204, 96, 202, 58], 22, 13, 1),
      seat(122, 112, 98),
      head(122, 14, 98, mood),
      tile(14, 14, 54, first, { turn: -10, points }),
      tile(176, 14, 54, second, { turn: 10, points: morePoints }),
    ].join(''),
});

/**
 * Side of a letter tile. `holding` finds the hand with it and `nameHolder` draws with it, so hands
 * and tiles stay together when it changes.
 */
const TILE = 58;
const CENTRE = 175;

/** Where he holds up the six letters: x, y, turn. */
const FAN: [number, number, number][] = [
  [4, 104, -20],
  [48, 48, -12],
  [112, 18, -4],
  [180, 18, 4],
  [244, 48, 12],
  [288, 104, 20],
];

/** The arm that holds letter `i`. */
function holding(i: number): string {
  const [x, y] = FAN[i]!;
  const side = i < 3 ? -1 : 1;
  // Steps from the middle pair outwards: letters 0 to 5 give 2, 1, 0, 0, 1, 2. It also picks the
  // row of `bend`, so it must stay within 0 to 2.
  const out = i < 3 ? 2 - i : i - 3;
  // The hand sits behind the tile, 3 units from its middle towards Otto and four fifths of the way
  // down. Letter 0 at 4 104 gives 36 150.4.
  const [tipX, tipY] = [x + TILE / 2 - side * 3, y + TILE * 0.8];
  // Outer arms start further from the middle, so they don't all leave the body at one spot. Letter
  // 0 starts at 123, letter 5 at 227.
  const from = CENTRE + side * (22 + out * 15);
  // How far the last bending point lies from the hand, outwards and down, for each value of `out`.
  // Since it lies below, the arm rises into the tile.
  const bend = [
    [6, 60],
    [18, 86],
    [8, 46],
  ][out]!;
  // Four points as x and y in turn: the start, two that bend the arm, and the hand. For letter 0
  // they are 123 218, 35 234, 30 210.4 and 36 150.4. `side` turns the same sums to the left or
  // right.
  const curve: Curve = [
    from,
    222 - out * 2,
    from + side * (20 + out * 34),
    238 - out * 2,
    tipX + side * bend[0]!,
    tipY + bend[1]!,
    tipX,
    tipY,
  ];
  return arm(curve, 26 - out, 13, side);
}

/** He holds up the name, one letter an arm. `badge` is a tile that he keeps in front of him. */
const nameHolder = (mood: Mood, badge = ''): Scene => ({
  size: [350, 300],
  // The order 0, 5, 1, 4, 2, 3 paints the outer arms first, so the inner ones lie over them. Tiles
  // follow the arms and head and hide the hands. `FAN` needs one place for each letter of the
  // name, as both are read by the same index.
  draw: () =>
    [
      ottoLight(60, 300),
      ...[0, 5, 1, 4, 2, 3].map(holding),
      arm([152, 226, 148, 282, 100, 300, 74, 258], 34, 9),
      arm([198, 226, 202, 282, 250, 300, 276, 258], 34, 9),
      head(CENTRE, 126, 134, mood),
      ...FAN.map(([x, y, turn], i) => tile(x, y, TILE, 'LORIMO'[i], { turn })),
      badge && tile(CENTRE - 18, 258, 36, badge),
    ].join(''),
});

function confetti(next: () => number): string {
  const colours = ['#FFC23C', '#FF7E62', '#6FD3C6', '#9C8BEE', '#FFFFFF', '#F58BB0', '#8FD0FF'];
  const scrap = (_: unknown, i: number) => {
    // SVG counts y downwards, so a negative angle points up. The range leaves out 2 % at both
    // ends, so no scrap flies quite level.
    const turn = -Math.PI * (0.02 + next() * 0.96);
    const far = 130 + next() * 150;
    // Scraps lie on a flattened ring around 195 236, wider than high. Straight up with `far` at
    // 200 gives 195 52.
    const [x, y] = [195 + Math.cos(turn) * far * 1.15, 236 + Math.sin(turn) * far * 0.92].map(round) as [
      number,
      number,
    ];
    const width = round(6 + next() * 8);
    const height = round(next() > 0.5 ? width : width * 0.5);
    const opacity = round(0.7 + next() * 0.3);
    const angle = round(next() * 180);
    // This test comes after the last call of `next`, so a scrap that is dropped has used up its
    // numbers and the others stay where they are. No lower limit is needed, as y stays above the
    // ring's middle.
    if (x < 6 || x > 380 || y < 6) return '';
    // The scrap turns about its own corner x y, not about the picture's origin.
    return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round(height * 0.3)}" fill="${colours[i % 7]}" fill-opacity="${opacity}" transform="rotate(${angle} ${x} ${y})"/>`;
  };
  return Array.from({ length: 130 }, scrap).join('');
}

/** The coins in the opened box: x, y, diameter, turn. */
const PILE: [number, number, number, number][] = [
  [100, 252, 38, -8],
  [134, 246, 34, 10],
  [164, 254, 36, 0],
  [196, 250, 34, -14],
  [222, 246, 36, 8],
  [252, 252, 38, 4],
];

/** He jumps out of an opened box. */
const rewards: Scene = {
  size: [390, 424],
  // The order builds the depth: the open lid and the dark inside come first, then Otto and the
  // pile, then the front, which hides their lower parts. The last two arms follow the front, so
  // they hang over its rim. Front and question tile share Otto's middle at 195.
  draw: () =>
    [
      ottoLight(90, 330),
      confetti(randomFrom(41)),
      lid(212, 178, 176, 'iris', 36),
      '<path d="M84 268Q84 240 112 240H278Q306 240 306 268V300H84Z" fill="#1A1145"/>',
      '<path d="M92 272Q92 248 114 248H276Q298 248 298 272V300H92Z" fill="#6A3C1C"/>',
      arm([160, 256, 106, 250, 88, 206, 92, 150], 28, 15, -1),
      arm([230, 256, 284, 250, 302, 190, 294, 132], 28, 15, 1),
      coin(46, 214, 42, { turn: -16 }),
      coin(304, 206, 36, { turn: 20, squash: 0.7 }),
      coin(126, 74, 38, { turn: 12, squash: 0.8 }),
      coin(238, 58, 32, { turn: -10 }),
      coin(14, 150, 30, { squash: 0.6, turn: -30 }),
      coin(344, 92, 34, { turn: 30, squash: 0.85 }),
      head(195, 124, 136, 'glad'),
      ...PILE.map(([x, y, size, turn]) => coin(x, y, size, { turn })),
      tile(56, 100, 68, 'W', { turn: -14, points: 4 }),
      tile(262, 80, 68, 'W', { turn: 13, points: 4 }),
      tile(163, 40, 64, 'O', { turn: 4, points: 1 }),
      front(74, 276, 242, 'iris'),
      arm([128, 262, 112, 268, 112, 290, 122, 308], 20, 13),
      arm([262, 262, 278, 268, 278, 290, 268, 308], 20, 13),
      tile(159, 302, 72, '?'),
    ].join(''),
};

/** For a first win: he throws up his arms, and the word for it. */
const wow: Scene = {
  size: [350, 306],
  // The confetti is made for a middle at 195. Moving it by -20 brings that to 175, the middle of
  // this narrower picture. The constant is the same as in `rewards`, so both get the same scraps.
  draw: () =>
    [
      ottoLight(70, 306),
      `<g transform="translate(-20 -8)">${confetti(randomFrom(41))}</g>`,
      arm([140, 246, 86, 250, 62, 196, 66, 140], 30, 15, -1),
      arm([210, 246, 264, 250, 288, 184, 280, 122], 30, 15, 1),
      arm([152, 250, 140, 296, 104, 304, 84, 280], 30, 9),
      arm([198, 250, 210, 296, 246, 304, 266, 280], 30, 9),
      head(175, 120, 140, 'glad'),
      tile(30, 88, 68, 'W', { turn: -14, points: 4 }),
      tile(248, 70, 68, 'W', { turn: 13, points: 4 }),
      tile(143, 30, 64, 'O', { turn: 4, points: 1 }),
    ].join(''),
};

/** He says hello with a tile and waves. */
const welcome: Scene = {
  size: [231, 190],
  // The tile is painted over the end of the left arm. The right arm ends at 196 62 with nothing on
  // it, and that is the wave.
  draw: () =>
    [
      ottoLight(16, 190),
      arm([92, 132, 44, 150, 22, 112, 34, 76], 24, 14, -1),
      arm([140, 132, 190, 152, 214, 108, 196, 62], 24, 13, 1),
      seat(116, 148, 114),
      head(116, 34, 114, 'wink'),
      tile(4, 26, 56, 'A', { turn: -10, points: 1 }),
    ].join(''),
};

/** One half of a cable that has come apart: x and y are where he holds it. */
const cable = (x: number, y: number, side: -1 | 1, pins: string) =>
  [
    `<g transform="translate(${x} ${y}) scale(${side} 1) rotate(58)">`,
    '<path d="M4 0C20 2 26 -14 22 -34" fill="none" stroke="#2C2146" stroke-width="6" stroke-linecap="round"/>',
    pins,
    piece(rect(-26, -15, 32, 30, 9), { face: ['#7262D0', '#5243A8'], back: '#2F2569', depth: 4, lip: 2 }),
    '</g>',
  ].join('');

/**
 * Given to one half only, so the other reads as the socket. The coordinates are those inside
 * `cable`, which paints the body afterwards: it starts at -26 and covers the inner ends of the
 * pins at -24.
 */
const PINS = '<path d="M-40 -7H-24M-40 7H-24" stroke="#B4C0D4" stroke-width="5.5" stroke-linecap="round"/>';

/** He holds both ends of a pulled plug. */
const offline: Scene = {
  size: [244, 170],
  // The arms follow the cables, so the hands close over the plugs. The left half is the right one
  // mirrored by a scale of -1.
  draw: () =>
    [
      ottoLight(16, 170),
      cable(46, 54, -1, PINS),
      cable(198, 54, 1, ''),
      arm([98, 124, 58, 146, 32, 116, 40, 62], 22, 13, -1),
      arm([146, 124, 186, 146, 212, 116, 204, 62], 22, 13, 1),
      seat(122, 136, 98),
      head(122, 38, 98, 'sad'),
    ].join(''),
};

/** His portrait, as the players have theirs. */
const practiceBot: Scene = {
  size: [120, 120],
  // The gradient is found by its id, so the rect and the definition must keep the same name. The
  // rect fills the whole square, so the portrait has a ground of its own.
  draw: () =>
    [
      '<linearGradient id="sea" x2="0" y2="1"><stop stop-color="#BFE9DF"/><stop offset="1" stop-color="#63C1AE"/></linearGradient>',
      '<rect width="120" height="120" fill="url(#sea)"/>',
      ottoLight(20, 130),
      seat(60, 108, 84),
      head(60, 24, 84, 'glad'),
    ].join(''),
};

/**
 * The numbers follow the letters: in `ready`, G gets 2 and O gets 1. The three login pictures
 * share one pose and differ in mood, and `login2` adds the badge.
 */
export const ottoScenes = {
  agreed: twoTiles('wink', 'OK', [1, 5]),
  chatRests: twoTiles('sleepy', 'ZZ', [10, 10]),
  goodbye: twoTiles('sad', 'NO', [1, 1]),
  hello: twoTiles('glad', 'HI', [3, 1]),
  howOld: twoTiles('open', '??', [0, 0]),
  login: nameHolder('open'),
  login1: nameHolder('glad'),
  login2: nameHolder('wink', '2'),
  offline,
  practiceBot,
  rematch: twoTiles('glad', 'GG', [2, 2]),
  ready: twoTiles('wink', 'GO', [2, 1]),
  rewards,
  update: twoTiles('open', 'UP', [1, 3]),
  tooYoung: twoTiles('glad', 'CU', [3, 1]),
  welcome,
  wow,
};
