/** Otto on the edge of a card, while a player signs in: the card begins 32 points above the lower end. */
import { arm, head, ottoLight, seat, type Mood } from '../draw/otto.ts';
import { rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const CENTRE = 122;
const CHIN = 112;

/** He holds something up on either side; `front` lies over his face. */
const onTheEdge = (mood: Mood, held: () => string, front = () => ''): Scene => ({
  size: [244, 150],
  draw: () =>
    [
      ottoLight(16, 150),
      arm([98, 100, 58, 122, 40, 96, 42, 58], 22, 13, -1),
      arm([146, 100, 186, 122, 204, 96, 202, 58], 22, 13, 1),
      seat(CENTRE, CHIN, 98),
      head(CENTRE, 14, 98, mood),
      held(),
      front(),
    ].join(''),
});

const envelope = (x: number, y: number, turn: number) =>
  [
    `<g transform="translate(${x} ${y}) rotate(${turn} 33 23)">`,
    piece(rect(0, 0, 66, 46, 8), { face: ['#FFFFFF', '#E7E2F8'], back: '#9C8BEE', depth: 5, light: 1, lip: 2 }),
    '<path d="M6 7L33 27L60 7" fill="none" stroke="#7262D0" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>',
    '</g>',
  ].join('');

const withLetter = onTheEdge('glad', () => envelope(4, 18, -10) + tile(178, 14, 54, 'A', { turn: 10, points: 1 }));

const withDigits = onTheEdge('open', () => tile(14, 14, 54, '4', { turn: -10 }) + tile(176, 14, 54, '2', { turn: 10 }));

const withRiddle = onTheEdge('wink', () => tile(14, 14, 54, '?', { turn: -10 }) + tile(176, 14, 54, '!', { turn: 10 }));

/** He does not look while a password is typed. */
const hidingEyes: Scene = {
  size: [244, 150],
  draw: () =>
    [
      ottoLight(16, 150),
      arm([98, 100, 52, 128, 22, 84, 72, 70], 22, 13, -1),
      arm([146, 100, 192, 128, 222, 84, 172, 70], 22, 13, 1),
      seat(CENTRE, CHIN, 98),
      head(CENTRE, 14, 98, 'glad'),
      tile(68, 37, 46, '', { turn: -7 }),
      tile(130, 37, 46, '', { turn: 7 }),
    ].join(''),
};

export const signInScenes = { withLetter, withDigits, withRiddle, hidingEyes };
