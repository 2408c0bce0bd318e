/** Badges: won in challenges, each with a sign and an outline of its own. */
import { lift, tones, type Colour } from '../draw/colour.ts';
import { outlines } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import type { Scene } from './index.ts';

/**
 * Shared by the badges and the empty place, so that a won badge fills exactly the box of the dent.
 */
const size: Scene['size'] = [120, 124];

/**
 * Any outline can be named here, because all are called with the same box. The colour gives the
 * face and the sign's back, the ribbon colour only the two tails.
 */
const badge = (shape: keyof typeof outlines, colour: Colour, glyph: string, ribbon: Colour): Scene => ({
  size,
  draw() {
    const { face, inkBack } = tones(colour);
    const cut = tones(ribbon);
    const deep = lift(colour, -0.32);
    // Drawn around x = 0 and then moved to 60, the middle of the picture, so that a mirror of -1
    // flips it in place: the right tail spans 66 to 101, the left one 19 to 54.
    const tail = (mirror: number) =>
      `<g transform="translate(60 0) scale(${mirror} 1)">${piece('M6 70L28 66L41 112L27 107L19 118Z', {
        face: cut.face,
        back: cut.back,
        depth: 3,
        light: 0.2,
      })}</g>`;
    // The tails come first, so that the medal covers their upper ends. The gold rim stays 10 wide
    // all around. The dark shape and the face both end at 87, but the face starts 3 lower, which
    // leaves a dark line along the top as if it lay sunk in the rim.
    return (
      tail(1) +
      tail(-1) +
      piece(outlines[shape](12, 3, 96, 94), {
        face: ['#FFE89A', '#FFB52E'],
        back: '#A85A0A',
        depth: 6,
        light: 0.85,
        lip: 2.6,
      }) +
      piece(outlines[shape](22, 13, 76, 74), { face: [deep, deep], light: 0 }) +
      piece(outlines[shape](22, 16, 76, 71), { face, light: 0.3, lip: 2 }) +
      sign(glyph, 38, 28, 44, { face: ['#FFFFFF', '#F4EEFF'], back: inkBack, depth: 3, light: 0 })
    );
  },
});

/** A place that is still free: a dent in the velvet. */
const dent: Scene = {
  size,
  // Both discs end at 96 while the lighter one starts 4 lower, so a dark crescent remains at the
  // top and the place looks pressed in.
  draw: () =>
    `<path d="${outlines.round(16, 8, 88, 88)}" fill="#150D3F" fill-opacity=".42"/>` +
    `<path d="${outlines.round(16, 12, 88, 84)}" fill="#3A2E80" fill-opacity=".55"/>` +
    `<circle cx="60" cy="53" r="4.500" fill="#150D3F" fill-opacity=".5"/>`,
};

export const badgeScenes: Record<string, Scene> = {
  badge_lighthouse: badge('round', '#1D70C1', 'lighthouse', '#C9243C'),
  badge_storm: badge('burst', '#5243A8', 'lightning', '#E0560F'),
  badge_bees: badge('hex', '#A8408F', 'flower', '#1F8F96'),
  badge_ghosts: badge('shield', '#6B3396', 'ghost', '#E0560F'),
  badge_picnic: badge('tile', '#2C8440', 'basket', '#C9243C'),
  badge_frost: badge('burst', '#0E7EA6', 'snowflake', '#5243A8'),
  badge_library: badge('hex', '#1F8F96', 'books', '#CF3F79'),
  badge_kite: badge('round', '#E0560F', 'sailboat', '#1D70C1'),
  badge_harvest: badge('shield', '#B5650C', 'grains', '#2C8440'),
  badge_summit: badge('hex', '#5243A8', 'mountains', '#E0560F'),
  badge_zest: badge('tile', '#C9243C', 'orange', '#2C8440'),
  placeholder_badge: dent,
};
