/** The offer to connect to the social network. */
import { coinPacks } from '../draw/coins.ts';
import { outlines } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** Friends on a round plate. */
const company = (x: number, y: number, side: number): string =>
  piece(outlines.round(x, y, side, side), { face: ['#FFFFFF', '#D2E5F8'], back: '#0F3F73', depth: 5, lip: 2 }) +
  sign('users-three', x + side * 0.17, y + side * 0.14, side * 0.66, {
    face: ['#4E9BE6', '#1D70C1'],
    back: '#123F73',
    depth: 2.5,
  });

const connectForCoins: Scene = {
  size: [116, 104],
  // Later markup is painted on top, so the coins go over the plate, which spans 30 to 98 across.
  draw: () => company(30, 2, 68) + `<g transform="translate(-2 14) scale(.9)">${coinPacks.small()}</g>`,
};

const connectForFriends: Scene = {
  size: [116, 104],
  // The tiles mirror each other in the 116 wide box, from 2 to 38 and from 78 to 114, and cover
  // the plate's lower edge on both sides.
  draw: () =>
    company(18, 4, 80) +
    tile(2, 62, 36, 'H', { turn: -10, points: 3 }) +
    tile(78, 62, 36, 'I', { turn: 10, points: 1 }),
};

/** What else keeps players together, for the reminder to connect again. */
const reunion = (glyph: string): Scene => ({
  size: [213, 200],
  // The small plate starts at 126, 104 and so lies over the lower right of the large one, which
  // ends at 166, 140. Its sign has 15 free on either side: 126 + 15 = 141, and 74 - 30 = 44.
  draw: () =>
    company(46, 20, 120) +
    piece(outlines.round(126, 104, 74, 74), { face: ['#FFE28A', '#FFB02A'], back: '#A85A0A', depth: 5, lip: 2 }) +
    sign(glyph, 141, 117, 44, { face: ['#FFFFFF', '#FFF3C4'], back: '#A85A0A', depth: 2.5 }),
});

export const friendScenes = {
  connectForCoins,
  connectForFriends,
  reunionFriends: reunion('heart'),
  reunionGames: reunion('game-controller'),
  reunionDevices: reunion('device-mobile'),
};
