/** The inbox: letters, and what they are about. */
import { closedBox, Grade } from '../draw/box.ts';
import { arm, head, ottoLight, seat } from '../draw/otto.ts';
import { rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';
import { wheel } from './wordWheel.ts';

/** A letter that is sealed with a tile. */
const envelope = (x: number, y: number, width: number, turn = 0): string => {
  // Nearly all measures are shares of the width, so one drawing serves for a letter 34 wide and
  // for one of 78.
  const height = width * 0.7;
  // Turns shares of the letter's width and height into a point of path data. For a letter 100 wide
  // at 0, 0 the shares 0.5 and 0.56 give 50 across and 39.2 down.
  const at = (share: number, line: number) => `${x + width * share} ${y + height * line}`;
  // The letter turns about its own middle and so keeps its place. The tile comes after the fold
  // and hides its tip: it reaches from 0.34 to about 0.71 of the height, and the tip is at 0.56.
  return (
    `<g transform="rotate(${turn} ${x + width / 2} ${y + height / 2})">` +
    piece(rect(x, y, width, height, width * 0.1), {
      face: ['#FFFFFF', '#F1E9FB'],
      back: '#9C8BCB',
      depth: width * 0.07,
      light: 0.9,
      lip: 1.5,
    }) +
    `<path d="M${at(0.08, 0.12)}L${at(0.5, 0.56)}L${at(0.92, 0.12)}" fill="none" stroke="#B9AADF" stroke-width="${width * 0.05}" stroke-linecap="round" stroke-linejoin="round"/>` +
    tile(x + width * 0.37, y + height * 0.34, width * 0.26, 'L') +
    '</g>'
  );
};

/** A plate in a feature's colours, and on it what the message is about. */
const thumbnail = (face: [string, string], back: string, draw: () => string): Scene => ({
  size: [76, 80],
  // What the message is about is painted last, above plate and sheen. An empty string leaves the
  // plate bare.
  draw: () =>
    piece(rect(1, 1, 74, 74, 17), { face, back, depth: 4, light: 0.4, lip: 2 }) +
    `<path d="${rect(6, 6, 64, 30, 13)}" fill="#fff" fill-opacity=".07"/>` +
    draw(),
});

const violet: [string, string] = ['#6A58C4', '#3A2E80'];

/**
 * Gives back a function because thumbnail draws its content only when the scene is drawn. The sign
 * is centred across: 12 + 52 + 12 = 76.
 */
const bigSign = (glyph: string, face: string[], back: string) => () =>
  sign(glyph, 12, 11, 52, { face, back, depth: 3, light: 0.6, lip: 2 });

export const inboxScenes: Record<string, Scene> = {
  inboxLetter: { size: [36, 32], draw: () => envelope(1, 3, 34) },
  inboxReward: thumbnail(
    violet,
    '#1C1448',
    () => `<g transform="translate(11 13)">${closedBox(0, 0, 54, 'gold', Grade.Caps)}</g>`,
  ),
  inboxSale: thumbnail(violet, '#1C1448', () => ''),
  inboxNews: thumbnail(['#3F8FD9', '#1A5CA2'], '#0E3868', () => envelope(13, 20, 50, -6)),
  inboxStreak: thumbnail(['#B5376B', '#7F1B48'], '#4A0C28', bigSign('fire', ['#FFC23C', '#F0592B'], '#5A0F31')),
  inboxWheel: thumbnail(
    ['#2FA08F', '#12564E'],
    '#08332F',
    () => `<g transform="translate(8 7)">${wheel(60, 'PLANET')}</g>`,
  ),
  inboxFlash: thumbnail(['#E0762F', '#98390A'], '#5A1E08', bigSign('lightning', ['#FFF3C4', '#FFC23C'], '#7A2C06')),
  inboxDuel: thumbnail(['#3F8FD9', '#1A5CA2'], '#0E3868', bigSign('sword', ['#FFFFFF', '#D2E5F8'], '#0E3868')),
  /** Over the corner of any of them. */
  inboxHurry: {
    size: [76, 80],
    // The box equals that of the thumbnails, so this can be laid over one without an offset. A
    // radius of 14 on a side of 28 makes the plate round.
    draw: () =>
      piece(rect(46, 46, 28, 28, 14), {
        face: ['#E8455E', '#C9243C'],
        back: '#7C1730',
        depth: 3,
        light: 0.5,
        lip: 1.5,
      }) + sign('clock', 50, 50, 20, { face: ['#FFFFFF', '#FFFFFF'], back: '#7C1730', depth: 0 }),
  },
  inboxEmpty: {
    size: [330, 200],
    // The arms' points mirror each other about x = 165: pairs such as 130 and 200 add up to 330.
    // Seat and head follow the arms and cover their inner ends; the letters come last, over the
    // outer ones.
    draw: () =>
      [
        ottoLight(50, 195),
        arm([130, 146, 78, 166, 56, 132, 66, 88], 26, 14, -1),
        arm([200, 146, 252, 166, 274, 132, 264, 88], 26, 14, 1),
        seat(165, 162, 112),
        head(165, 52, 112, 'glad'),
        envelope(26, 36, 78, -12),
        envelope(226, 36, 78, 12),
      ].join(''),
  },
};
