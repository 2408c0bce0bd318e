/** Otto offers to tell players what happens while they are away. */
import { front, lid } from '../draw/box.ts';
import { arm, head, ottoLight, seat, type Mood } from '../draw/otto.ts';
import { piece } from '../draw/piece.ts';
import { coin, tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/**
 * Draws Otto with something in each raised hand, and a few coins for a button. The pose and the
 * bell are the same in both Otto scenes; only his mood and the thing in the other hand are passed
 * in. Pieces are joined as SVG text from back to front, so what comes later covers what came
 * before.
 */
const CENTRE = 122;

/** A hand bell that swings, with its sound beside it. */
const bell = (x: number, y: number) =>
  [
    `<g transform="translate(${x} ${y}) rotate(-16)">`,
    '<path d="M-33 8Q-39 -4 -33 -16M33 8Q39 -4 33 -16" fill="none" stroke="#FFE9A8" stroke-width="4.5" stroke-linecap="round"/>',
    piece('M-8 22A8 8 0 0 0 8 22Z', { face: ['#F09A1E', '#C9700C'], back: '#8A4A08', depth: 3, light: 0.4 }),
    piece(
      'M0 -32A6 6 0 0 1 6 -26C17 -23 21 -14 21 -4C21 6 24 10 27 14A4 4 0 0 1 24 21H-24A4 4 0 0 1 -27 14C-24 10 -21 6 -21 -4C-21 -14 -17 -23 -6 -26A6 6 0 0 1 0 -32Z',
      { face: ['#FFE28A', '#FFB02A'], back: '#B5650C', depth: 4.5, light: 0.85, lip: 2.4 },
    ),
    '</g>',
  ].join('');

/** A parcel with a bow; x is its middle. */
const gift = (x: number, y: number) => {
  // `side` multiplies the x values alone, so -1 and 1 give mirrored loops that both start at the
  // knot.
  const loop = (side: -1 | 1) =>
    piece(`M0 0C${side * 6} -18 ${side * 25} -20 ${side * 25} -7C${side * 25} 4 ${side * 10} 4 0 0Z`, {
      face: ['#FFE28A', '#FFB62B'],
      back: '#B5650C',
      depth: 2.5,
      light: 0.8,
      transform: `translate(${x} ${y + 2})`,
    });
  // Box and lid are centred on x: for 204 the box runs from 177 to 231 and the lid from 173 to
  // 235. The loops come last, to lie on the lid.
  return front(x - 27, y + 13, 54, 'coral') + lid(x - 31, y, 62, 'coral') + loop(-1) + loop(1);
};

/**
 * `held` is a function, so its picture is made only when the scene is drawn. It must place itself
 * at the right hand, whose arm ends at 202 62: the tile from 176 to 230 has its middle at 203.
 */
const ringing = (mood: Mood, held: () => string): Scene => ({
  size: [244, 146],
  draw: () =>
    [
      ottoLight(16, 146),
      arm([98, 100, 58, 122, 36, 100, 42, 62], 22, 13, -1),
      arm([146, 100, 186, 122, 208, 100, 202, 62], 22, 13, 1),
      seat(CENTRE, 112, 98),
      head(CENTRE, 14, 98, mood),
      bell(42, 40),
      held(),
    ].join(''),
});

const bellAndGift = ringing('glad', () => gift(204, 20));
const bellAndTile = ringing('wink', () => tile(176, 14, 54, '!', { turn: 10 }));

/** What lies on the button: a coin on top of others. */
const coinsOnButton: Scene = {
  size: [66, 66],
  draw: () => coin(2, 22, 36, { turn: -14 }) + coin(30, 26, 34, { turn: 12 }) + coin(11, 4, 44, { turn: -4 }),
};

export const notificationScenes = { bellAndGift, bellAndTile, coinsOnButton };
