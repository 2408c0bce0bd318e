/** Films and offers that pay in coins. */
import { front } from '../draw/box.ts';
import { heap } from '../draw/coins.ts';
import { arm, head, ottoLight, seat } from '../draw/otto.ts';
import { rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { part } from '../draw/powerUps.ts';
import { sign } from '../draw/sign.ts';
import { coin, tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** The screen on which the film runs. */
const screen = (x: number, y: number) =>
  part(rect(x, y, 92, 62, 13), ['#4A4370', '#2C2146'], '#140C2A', 6) +
  sign('play', x + 28, y + 12, 38, { face: ['#FFFFFF', '#E8E4ED'], back: '#140C2A', depth: 3, light: 0 });

/** On tablets it is as wide as they are: what stands on it is a picture of its own. */
const filmBanner: Scene = {
  size: [390, 138],
  draw: () =>
    [
      piece(rect(0, 0, 390, 138, 0), { face: ['#2A7FD0', '#5B4AB4'], light: 0 }),
      ...[
        [-16, 74, 58, 14],
        [118, -22, 50, -12],
        [196, 92, 64, 20],
      ].map(([x = 0, y = 0, side = 0, turn = 0]) =>
        piece(rect(x, y, side, side, side / 4), {
          face: '#FFFFFF0F',
          light: 0,
          transform: `rotate(${turn} ${x + side / 2} ${y + side / 2})`,
        }),
      ),
    ].join(''),
};

/** A film, and what it brings. */
const paidFilm: Scene = {
  size: [126, 106],
  draw: () =>
    [screen(20, 3), coin(4, 47, 38, { turn: -12 }), coin(84, 53, 34, { turn: 14 }), coin(40, 59, 42, { turn: 2 })].join(
      '',
    ),
};

/** Otto has ticked things off, and been paid for them. */
const offerwall: Scene = {
  size: [115, 115],
  draw: () =>
    [
      part(rect(16, 6, 68, 88, 12), ['#FFFFFF', '#ECE6F8'], '#B9AEDD', 5),
      ...[22, 44, 66].map(
        (y, index) =>
          part(rect(26, y, 16, 16, 5), ['#4FB565', '#2C8440'], '#13502A', 2) +
          sign('check', 28, y + 2, 12, { face: '#FFFFFF', light: 0 }) +
          piece(rect(48, y + 5, index === 1 ? 20 : 27, 6, 3), { face: '#CFC7E6', light: 0 }),
      ),
      heap([
        [54, 66, 34, -10],
        [79, 60, 34, 12],
        [65, 74, 34, 0],
      ]),
    ].join(''),
};

/** Stands on the upper edge of its dialog. */
const offersOnTheirWay: Scene = {
  size: [220, 150],
  draw: () =>
    [
      ottoLight(10, 150),
      arm([92, 104, 50, 122, 34, 96, 46, 62], 20, 12, -1),
      arm([128, 104, 170, 122, 186, 96, 174, 62], 20, 12, 1),
      seat(110, 116, 92),
      head(110, 22, 92, 'wink'),
      coin(22, 20, 46, { turn: -10 }),
      tile(152, 18, 46, '?', { turn: 8 }),
    ].join(''),
};

/** More coins than the box can hold. */
const coinRain: Scene = {
  size: [280, 246],
  draw: () =>
    [
      coin(24, 60, 44, { turn: -20 }),
      coin(212, 44, 48, { turn: 16 }),
      coin(84, 10, 40, { turn: 8 }),
      coin(160, 0, 44, { turn: -8 }),
      heap([
        [54, 92, 54, -14],
        [174, 92, 54, 12],
        [92, 74, 56, -4],
        [134, 72, 56, 6],
        [114, 92, 58, 0],
      ]),
      front(48, 126, 184, 'iris'),
      tile(112, 144, 56, '?'),
    ].join(''),
};

export const adScenes = { coinRain, filmBanner, offersOnTheirWay, offerwall, paidFilm };
