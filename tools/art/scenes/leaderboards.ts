/** The week's standings: medals of a week that is over, and Otto beside an empty board. */
import { mix, type Colour } from '../draw/colour.ts';
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import { materials } from '../draw/tile.ts';
import type { Scene } from './index.ts';
import { withSign } from './signs.ts';

/**
 * Read by position: light and dark shade the faces, and back colours the edge and the groove round
 * the inner disc.
 */
type Metal = readonly [light: Colour, dark: Colour, back: Colour];

/**
 * One end of the ribbon, drawn to the right of the medal's middle at x = 90. With 1 it spans 92 to
 * 148, with -1 it is mirrored to 32 to 88.
 */
const tail = (mirror: number) =>
  `<g transform="translate(90 0) scale(${mirror} 1)">${piece('M2 112L38 104L58 184L36 176L24 192Z', {
    face: ['#2F86DA', '#1A65B2'],
    back: '#0F3F73',
    depth: 5,
    light: 0.2,
  })}</g>`;

/** The app writes the rank on it. */
const weekMedal = ([light, dark, back]: Metal): Scene => ({
  size: [180, 200],
  // The tails come first, so the burst hides their tops. The disc in the back colour starts 4
  // above the inner one and shows as a groove along its upper edge.
  draw: () =>
    tail(1) +
    tail(-1) +
    piece(outlines.burst(8, 2, 164, 160), { face: [light, dark], back, depth: 10, light: 0.85, lip: 3.6 }) +
    piece(outlines.round(33, 24, 114, 114), { face: [back, back], light: 0 }) +
    piece(outlines.round(34, 28, 112, 112), { face: [mix(light, '#FFFFFF', 0.45), dark], light: 0.7, lip: 3 }),
});

const paper = ['#FF7E62', '#6FD3C6', '#FFC23C', '#9C8BEE', '#8FD0FF', '#F58BB0'];
/** Where the pieces of paper have come to lie. */
const places =
  '28 60,70 118,44 190,96 34,22 262,84 250,60 320,120 96,330 44,362 108,300 92,346 180,318 238,370 268,292 30,336 322,274 128,112 176,280 200,14 130,376 208';

const streamers: Scene = {
  size: [390, 360],
  // Colour, shape and turn follow from the position in the list and not from chance, so the
  // picture is the same on every run. A place put in between changes all that follow.
  draw: () =>
    places
      .split(',')
      .map((place, index) => {
        const [x, y] = place.split(' ');
        const colour = paper[index % paper.length];
        // Every third place, from the first on, gets a curl, the others a scrap. Index 4 gives a
        // scrap of 12 by 7 in the fifth colour, turned by 188 degrees.
        return index % 3
          ? `<rect x="${x}" y="${y}" width="12" height="${index % 2 ? 12 : 7}" rx="2.4" fill="${colour}" transform="rotate(${index * 47} ${x} ${y})"/>`
          : `<path d="M${x} ${y}q7 -9 0 -15t2 -14" fill="none" stroke="${colour}" stroke-width="4.500" stroke-linecap="round" transform="rotate(${index * 31} ${x} ${y})"/>`;
      })
      .join(''),
};

/** Pressed, it has sunk onto its back. */
const shareButton = (sunk: number): Scene => ({
  size: [44, 44],
  // What the plate sinks it loses in depth, so its foot stays put: 0 + 40 + 4 and 3 + 40 + 1 are
  // both 44. More than 4 would make the depth negative.
  draw: () =>
    piece(rect(0, sunk, 44, 40, 20), { face: ['#FFFFFF', '#E3EFFB'], back: '#9DBFE3', depth: 4 - sunk, light: 0.9 }) +
    sign('share-fat', 10, 8 + sunk, 24, { face: '#17589B', light: 0 }),
});

export const leaderboardScenes: Record<string, Scene> = {
  weekMedalGold: weekMedal(['#FFE89A', '#FFB62B', '#A8560A']),
  weekMedalSilver: weekMedal(['#F1F4FA', '#B4C0D4', '#5F6C88']),
  weekMedalBronze: weekMedal(['#F2B48A', '#CF7F49', '#7C3A18']),
  weekStreamers: streamers,
  shareRank: shareButton(0),
  shareRankPressed: shareButton(3),
  ottoWithMedal: withSign('medal', materials.lagoon, 'glad'),
  ottoAtBoard: withSign('trophy', materials.coral, 'wink'),
};
