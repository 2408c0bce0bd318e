/** The sea sends letters: a sample of the makers' news. */
import { arm, head, ottoLight, seat } from '../draw/otto.ts';
import { piece } from '../draw/piece.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

interface Wave {
  /**
   * The still water level, around which the line swings.
   */
  readonly top: number;
  /**
   * Length of a full wave, crest and trough together.
   */
  readonly step: number;
  /**
   * Height of the control point, not of the crest. A quadratic curve climbs half as far, so 22
   * gives 11 above the level and 11 below.
   */
  readonly height: number;
  readonly face: [string, string];
  readonly back: string;
  /** How far its first crest lies to the left. */
  readonly shift: number;
}

/**
 * The floor has to lie below the picture's lower edge, so that the closing line and its lip stay
 * out of sight.
 */
const wave = (floor: number, { back, face, height, shift, step, top }: Wave) => {
  // One wave more than 450 units need, because the line begins a full step to the left. With step
  // 130 and shift 30 that makes five waves, from -160 to 490. Pictures up to 390 wide are covered
  // as long as the shift stays within 60.
  const crests = Array.from(
    { length: Math.ceil(450 / step) + 1 },
    () => `q${step / 4} ${-height} ${step / 2} 0t${step / 2} 0`,
  );
  // The q draws the crest, and the t mirrors its control point for the trough, so the waves join
  // smoothly.
  const outline = `M${-step - shift} ${top}${crests.join('')}V${floor}H${-step - shift}Z`;
  return piece(outline, { face, back, depth: 0, light: 0.5, lip: 3 });
};

/**
 * Slices of a full circle; the picture below draws just half of them.
 */
const kRays = 20;

const sky = (width: number, height: number) =>
  '<radialGradient id="sky" cx=".5" cy=".42" r=".75"><stop stop-color="#7FA6FF"/><stop offset=".5" stop-color="#3A5FC4"/>' +
  `<stop offset="1" stop-color="#2F2569"/></radialGradient><rect width="${width}" height="${height}" fill="url(#sky)"/>`;

/**
 * Half a slice, 9 degrees, of light from the point 195, 150. Angles start a little past 180
 * degrees, so indices 0 to 9 fan out over the upper half, from left to right. The length of 420
 * carries them beyond the picture's edges.
 */
function ray(index: number): string {
  const point = (angle: number) => `${195 + 420 * Math.cos(angle)} ${150 + 420 * Math.sin(angle)}`;
  const from = (2 * Math.PI * index) / kRays + Math.PI + 0.08;
  return `<path d="M195 150L${point(from)}L${point(from + Math.PI / kRays)}Z" fill="#fff" fill-opacity=".08"/>`;
}

const tides: Scene = {
  size: [390, 270],
  // The order makes the depth: the far wave, Otto with his two tiles, the middle wave before him,
  // the floating word, and the near wave that covers the word's lower edge.
  draw: () => {
    const sea = (look: Wave) => wave(300, look);
    return [
      sky(390, 270),
      ...Array.from({ length: kRays / 2 }, (_, index) => ray(index)),
      sea({ top: 170, step: 130, height: 22, face: ['#3F9BE8', '#1D70C1'], back: '#123F73', shift: 30 }),
      ottoLight(70, 250),
      arm([150, 196, 104, 196, 84, 160, 92, 116], 28, 15, -1),
      arm([240, 196, 286, 196, 306, 160, 298, 116], 28, 15, 1),
      head(195, 74, 128, 'glad'),
      tile(64, 66, 54, 'H', { turn: -12, points: 3 }),
      tile(272, 66, 54, 'I', { turn: 12, points: 1 }),
      sea({ top: 204, step: 150, height: 24, face: ['#2FB3B8', '#17747F'], back: '#0C4A55', shift: 0 }),
      tile(74, 188, 56, 'T', { turn: -9, points: 1 }),
      tile(134, 199, 56, 'I', { turn: 5, points: 1 }),
      tile(196, 192, 56, 'D', { turn: -4, points: 2 }),
      tile(258, 199, 56, 'E', { turn: 8, points: 1 }),
      sea({ top: 246, step: 120, height: 18, face: ['#1F9098', '#0F5F69'], back: '#0C4A55', shift: 50 }),
    ].join('');
  },
};

/** Behind the texts of a promotion. */
const sea: Scene = {
  size: [390, 150],
  draw: () => {
    const low = (look: Wave) => wave(170, look);
    return [
      '<linearGradient id="depth" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#2F2569"/><stop offset="1" stop-color="#2F66C4"/></linearGradient>',
      '<rect width="390" height="150" fill="url(#depth)"/>',
      low({ top: 134, step: 130, height: 14, face: ['#2F7FD0', '#1A5CA2'], back: '#123F73', shift: 30 }),
      low({ top: 145, step: 150, height: 12, face: ['#1F9098', '#0F5F69'], back: '#0C4A55', shift: 0 }),
    ].join('');
  },
};

/** Velvet with a few letters that nobody has to read. They drift off at the top where texts reach to the right edge. */
const velvet = (from: string, to: string, letters: string, tops = [-16, 62]): Scene => ({
  size: [390, 150],
  // Each letter needs an entry in tops; the two defaults suffice for two letters. The opacity lies
  // on the group rather than on the tiles, so that where they overlap the rear one doesn't shine
  // through.
  draw: () =>
    [
      `<linearGradient id="velvet" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`,
      '<rect width="390" height="150" fill="url(#velvet)"/>',
      `<g opacity=".16">${Array.from(letters)
        .map((letter, index) => tile(250 + index * 62, tops[index]!, 72, letter, { turn: index % 2 ? -14 : 12 }))
        .join('')}</g>`,
    ].join(''),
});

/** A dialog's card: room for texts above and below. */
const dialog: Scene = {
  size: [320, 568],
  // The floor of 570 lies just below the 568 of the picture. The last wave, from 396 down, fills
  // the rest as a calm ground for the lower texts.
  draw: () => {
    const low = (look: Wave) => wave(570, look);
    return [
      sky(320, 568),
      low({ top: 330, step: 130, height: 22, face: ['#3F9BE8', '#1D70C1'], back: '#123F73', shift: 30 }),
      ottoLight(150, 440),
      arm([122, 332, 76, 332, 50, 296, 62, 246], 28, 15, -1),
      arm([198, 332, 244, 332, 270, 296, 258, 246], 28, 15, 1),
      head(160, 206, 128, 'glad'),
      tile(32, 196, 54, 'H', { turn: -12, points: 3 }),
      tile(234, 196, 54, 'I', { turn: 12, points: 1 }),
      low({ top: 354, step: 150, height: 24, face: ['#2FB3B8', '#17747F'], back: '#0C4A55', shift: 0 }),
      low({ top: 396, step: 120, height: 18, face: ['#1F9098', '#0F4A59'], back: '#0C4A55', shift: 50 }),
    ].join('');
  },
};

const ottoWithLetter: Scene = {
  size: [120, 130],
  // The tile comes last and covers the end of the raised arm, so Otto seems to hold it.
  draw: () =>
    [
      ottoLight(10, 130),
      arm([74, 96, 104, 104, 108, 76, 98, 54], 18, 10, 1),
      seat(56, 104, 84),
      head(56, 20, 84, 'glad'),
      tile(76, 18, 40, 'A', { turn: 10 }),
    ].join(''),
};

/** In the film. */
const ottoSits: Scene = {
  size: [160, 160],
  draw: () => [ottoLight(10, 160), seat(80, 118, 96), head(80, 22, 96, 'open')].join(''),
};

/**
 * The tops of -38 and -30 leave only the lower part of the two tiles in view, 34 and 42 of 72
 * units; the other velvet keeps the defaults.
 */
export const commsScenes: Record<string, Scene> = {
  commsDialog: dialog,
  commsFriends: velvet('#8E1F50', '#C24A86', 'US', [-38, -30]),
  commsOttoSits: ottoSits,
  commsOttoWithLetter: ottoWithLetter,
  commsSea: sea,
  commsThanks: velvet('#1C6330', '#2F9A8C', 'OK'),
  commsTides: tides,
};
