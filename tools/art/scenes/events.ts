/** What runs for a while: one object each, for the ground in the event's colour. */
import { bustNamed } from '../draw/bot.ts';
import { heap } from '../draw/coins.ts';
import { glyphOutline } from '../draw/glyph.ts';
import { rect, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { materials, tile } from '../draw/tile.ts';
import { frames } from '../families/frames.ts';
import type { Scene } from './index.ts';
import { withSign } from './signs.ts';

/**
 * Shared by the scenes drawn here, so their places all count in 120 by 110.
 */
const size: Scene['size'] = [120, 110];

/**
 * Scales an outline from a grid of 256 to the wanted side: 92 gives 0.3594. The same factor goes
 * to piece() as unit, unrounded, so the two must be changed together.
 */
const glyph = (name: string, x: number, y: number, side: number, face: string[], back: string) =>
  piece(glyphOutline(name), {
    face,
    back,
    depth: 5,
    light: 0.5,
    lip: side * 0.03,
    unit: side / 256,
    transform: `translate(${round(x)} ${round(y)}) scale(${(side / 256).toFixed(4)})`,
  });

/** Three tiles of one letter, the middle one on fire. */
const hotLetter = (letter: string, points: number): Scene => ({
  size,
  // The flame lies at the back. The middle tile comes last and covers seven units of each
  // neighbour: it spans 33 to 87, while they end at 40 and begin at 80.
  draw: () =>
    glyph('fire', 14, -3.5, 92, ['#FFC24A', '#EE4B2B'], '#8E2410') +
    tile(2, 52, 38, letter, { turn: -13, points }) +
    tile(80, 52, 38, letter, { turn: 13, points }) +
    tile(33, 40, 54, letter, { material: materials.lastPlayed, points }),
});

/** Coins rain on a tile. */
const coinRain: Scene = {
  size,
  // One heap is drawn before the tile and one after it, so the coins fall both behind and in
  // front.
  draw: () =>
    heap([
      [4, 8, 30, -14],
      [88, 4, 28, 12],
      [46, 0, 26, 4],
    ]) +
    tile(33, 34, 54, '+', { material: materials.lagoon }) +
    heap([
      [2, 66, 38, -10],
      [80, 62, 38, 12],
      [40, 78, 28, 0],
    ]),
};

const snowflake: Scene = {
  size,
  draw: () => glyph('snowflake', 10, 2, 100, ['#FFFFFF', '#BFE3FB'], '#4B8FC4'),
};

const wood = (d: string) =>
  piece(d, { face: ['#FFE28A', '#F7A62A'], back: '#A85A0A', depth: 3.4, light: 0.7, lip: 1.3 });
/**
 * The height is fixed at 62, exactly where the clip below cuts off the bot.
 */
const hand = (x: number) =>
  piece(rect(x, 62, 17, 12, 6), { face: ['#7BCB97', '#2FA05A'], back: '#14572F', depth: 2.6, light: 0.5, lip: 1.2 });

/** A bot looks over the top of a ladder. */
const botOnLadder: Scene = {
  size,
  // The rungs come first, so that the rails cover their ends; they lie at about 39.7, 57.4, 75.1
  // and 92.8. The clip sits on the outer group and thus counts in the picture's units, untouched
  // by the bot's scale. It ends at 62, and the hands drawn last grip the rails at that height.
  draw: () => {
    const rungs = [0, 1, 2, 3].map(i => wood(rect(37, 30 + 17.7 * (i + 0.55), 46, 7, 3)));
    return [
      ...rungs,
      wood(rect(33, 30, 8.5, 78, 4)),
      wood(rect(78.5, 30, 8.5, 78, 4)),
      '<clipPath id="up"><rect x="-20" y="-20" width="160" height="82"/></clipPath>',
      `<g clip-path="url(#up)"><g transform="translate(22 -3) scale(.76)">${bustNamed('bot_comma')}</g></g>`,
      hand(28),
      hand(75),
    ].join('');
  },
};

/** A crowned frame with a star in the portrait’s place. */
const crownedFrame: Scene = {
  size,
  // The frame comes last, so that it covers the edge of the pale disc. The star is centred on the
  // disc: 36 + 24 = 60 across and 31 + 24 = 55 down.
  draw: () =>
    `<circle cx="60" cy="55" r="42" fill="#FFF6E2"/>${glyph('star', 36, 31, 48, ['#FFE89A', '#FFB62B'], '#B5650C')}` +
    `<g transform="translate(5 0) scale(.797)">${frames.lexicon!()}</g>`,
};

export const eventScenes = {
  botOnLadder,
  coinRain,
  crownedFrame,
  hotX: hotLetter('X', 8),
  hotZ: hotLetter('Z', 10),
  noEvents: withSign('calendar-star', materials.coral, 'wink'),
  snowflake,
};
