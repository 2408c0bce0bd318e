/** The ladder of the solo series. */
import { botNamed, bustNamed } from '../draw/bot.ts';
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const heights = [5, 7, 9, 11.5, 14];
/** From very easy to very hard, as the words beside them. */
const colours = ['#64A500', '#8EB000', '#D8A301', '#D2630E', '#AA0015'];

/** Five bars, as many of them filled as the bot is strong. */
const difficulty = (level: number): Scene => ({
  size: [28, 14],
  draw: () =>
    heights
      .map((height, place) => {
        const colour = place < level ? colours[level - 1] : '#D9D0E2';
        return `<path d="${rect(place * 6, 14 - height, 4, height, 1.5)}" fill="${colour}"/>`;
      })
      .join(''),
});

/** The way up is not open yet. */
const goalLocked: Scene = {
  size: [30, 33],
  draw: () =>
    piece(outlines.round(2, 2, 26, 26), {
      face: ['#8C82A3', '#6B6184'],
      back: '#443B5C',
      depth: 2.4,
      light: 0.4,
      lip: 1.4,
    }) +
    `<path d="M11 14V11.5A4 4 0 0 1 19 11.5V14" fill="none" stroke="#fff" stroke-width="2.6"/><path d="${rect(9, 13, 12, 9, 2.5)}" fill="#fff"/>`,
};

/** The place of a star that is still to be earned. */
const starOff: Scene = {
  size: [27, 28],
  draw: () =>
    `<path d="${outlines.star(1, 1.5, 25, 25)}" fill="#E9E2EF" stroke="#D3C8DE" stroke-width="1.2" stroke-linejoin="round"/>`,
};

const gold = { face: ['#FFEBA6', '#FFB42C'], back: '#B5650C', light: 0.85 };

/** Stars on both sides of a stage, which has room for a prize. */
const starStage: Scene = {
  size: [260, 159],
  draw: () => {
    const stars = [
      [2, 62, 40],
      [24, 20, 30],
      [22, 100, 32],
    ] as const;
    const star = (x: number, y: number, size: number) =>
      piece(outlines.star(x, y, size, size), { ...gold, depth: size * 0.1, lip: size * 0.05 });
    return (
      piece(rect(40, 136, 180, 16, 8), {
        face: ['#7A63D6', '#5243A8'],
        back: '#2F2569',
        depth: 5,
        light: 0.4,
        lip: 2,
      }) + stars.map(([x, y, size]) => star(x, y, size) + star(260 - x - size, y, size)).join('')
    );
  },
};

/** A tile that has broken in two, with a plate for the points that it had. */
const lostBonus: Scene = {
  size: [110, 100],
  draw: () =>
    tile(12, 14, 72, '', { turn: -5 }) +
    `<path d="M43 14L54 32L40 46L56 62L47 84" fill="none" stroke="#A86A1C" stroke-width="5" stroke-linejoin="bevel"/>` +
    `<path d="M43 14L54 32L40 46L56 62L47 84" fill="none" stroke="#5A2A06" stroke-width="2" stroke-linejoin="bevel"/>` +
    piece(outlines.round(68, 2, 38, 38), {
      face: ['#E8645A', '#C93F45'],
      back: '#7C1730',
      depth: 3.5,
      light: 0.5,
      lip: 1.6,
      rim: '#FFFFFF',
      rimWidth: 2.5,
    }),
};

/** The strongest bots, on the steps of a ladder of their own. */
const expertLadder: Scene = {
  size: [267, 197],
  draw: () =>
    (
      [
        ['comma', 'bronze', 4, 90],
        ['plus', 'silver', 88, 54],
        ['bang', 'gold', 172, 14],
      ] as const
    )
      .map(
        ([bot, metal, x, y]) =>
          piece(rect(x, y + 82, 90, 190 - y - 82, 10), {
            face: ['#7A63D6', '#43368F'],
            back: '#2F2569',
            depth: 5,
            light: 0.4,
            lip: 2,
          }) +
          `<clipPath id="${bot}"><circle cx="50" cy="50" r="48"/></clipPath>` +
          `<g transform="translate(${x + 5} ${y}) scale(.8)"><g clip-path="url(#${bot})">${botNamed(`${metal}_${bot}`, metal)}</g></g>`,
      )
      .join(''),
};

/** Beaten bots, each with some of its stars still to be had. */
const starsLeft: Scene = {
  size: [330, 183],
  draw: () =>
    (
      [
        ['dash', 4, 44, 96, 2],
        ['quote', 230, 44, 96, 1],
        ['comma', 100, 8, 130, 2],
      ] as const
    )
      .map(([bot, x, y, side, earned]) => {
        const stars = [0, 1, 2].map(place => {
          const size = side * 0.32;
          const [left, top] = [x + side * (0.02 + place * 0.32), y + side * (place === 1 ? 0.88 : 0.78)];
          return place < earned
            ? piece(outlines.star(left, top, size, size), { ...gold, depth: size * 0.1, lip: size * 0.05 })
            : `<path d="${outlines.star(left, top, size, size)}" fill="#2F2569" stroke="#B9A8EC" stroke-width="1.6" stroke-dasharray="4 3" stroke-linejoin="round"/>`;
        });
        return (
          `<circle cx="${x + side / 2}" cy="${y + side / 2 + 3}" r="${side / 2}" fill="#B5650C"/>` +
          `<circle cx="${x + side / 2}" cy="${y + side / 2}" r="${side / 2}" fill="#FFD774"/>` +
          `<clipPath id="${bot}"><circle cx="50" cy="50" r="50"/></clipPath>` +
          `<g transform="translate(${x + side * 0.04} ${y + side * 0.04}) scale(${side * 0.0092})"><g clip-path="url(#${bot})">${botNamed(bot, 'none')}</g></g>` +
          stars.join('')
        );
      })
      .join(''),
};

const upArrow: Scene = {
  size: [18, 48],
  draw: () =>
    '<path d="M9 46V6M2.5 12.5L9 4L15.5 12.5" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>',
};

/** A bot's head, for the tab of a ladder. */
const tabBot = (name: string): Scene => ({
  size: [34, 34],
  draw: () =>
    `<clipPath id="head"><rect width="34" height="34"/></clipPath><g clip-path="url(#head)"><g transform="translate(-3 -1) scale(.4)">${bustNamed(name)}</g></g>`,
});

export const soloSeriesScenes = {
  tabNormal: tabBot('bot_dot'),
  tabExpert: tabBot('bot_bang'),
  expertLadder,
  starsLeft,
  starStage,
  lostBonus,
  upArrow,
  difficulty1: difficulty(1),
  difficulty2: difficulty(2),
  difficulty3: difficulty(3),
  difficulty4: difficulty(4),
  difficulty5: difficulty(5),
  goalLocked,
  starOff,
};
