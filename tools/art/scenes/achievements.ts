/** Achievements: a sign for each, the metal rims of their tiers, and the pages and books of levels. */
import { lift, mix, tones, type Colour } from '../draw/colour.ts';
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import type { Scene } from './index.ts';

const white = ['#FFFFFF', '#F2EDFA'];
/**
 * The colour of each kind, shared by its badges and its category, so one change here reaches both.
 */
const kinds = { words: '#1F8F96', games: '#E0560F', trials: '#6B3396', friends: '#CF3F79' };

/** Lies in a rim, and stands alone on the profile. */
const badge = (colour: Colour, glyph: string): Scene => {
  const { back, face, inkBack } = tones(colour);
  return {
    size: [72, 80],
    // The hexagon's 73 points and its back of 6 fill 79 of the 80. The sign of 44 has 14 on either
    // side.
    draw: () =>
      piece(outlines.hex(0, 0, 72, 73), { face, back, depth: 6, light: 0.3, lip: 2 }) +
      sign(glyph, 14, 14, 44, { face: white, back: inkBack, depth: 3, light: 0 }),
  };
};

/**
 * The type demands an entry for every kind, so a new colour in kinds won't compile until its signs
 * are here. The inner keys end up as picture names without their kind, so they must be unique
 * across all kinds: of two equal ones only the later would survive.
 */
const signs: Readonly<Record<keyof typeof kinds, Readonly<Record<string, string>>>> = {
  words: {
    vowels: 'flower-lotus',
    long: 'ruler',
    bookworm: 'books',
    points: 'hash',
    rare: 'sketch-logo',
    bingo: 'confetti',
  },
  games: {
    owl: 'moon-stars',
    streak: 'fire',
    wins: 'trophy',
    marathon: 'sneaker-move',
    comeback: 'arrow-u-up-left',
    bird: 'bird',
  },
  trials: {
    towers: 'castle-turret',
    summit: 'mountains',
    daily: 'calendar-check',
    quick: 'lightning',
    goals: 'target',
    journey: 'rocket-launch',
  },
  friends: {
    letters: 'chats-circle',
    rematch: 'handshake',
    heart: 'heart',
    faces: 'users-three',
    post: 'envelope-simple',
    team: 'puzzle-piece',
  },
};

/**
 * The pair games and owl becomes achievement_owl, with moon-stars on orange. The cast is needed
 * because Object.entries widens keys to plain strings.
 */
const badges = Object.entries(signs).flatMap(([kind, glyphs]) =>
  Object.entries(glyphs).map(([name, glyph]) => [
    `achievement_${name}`,
    badge(kinds[kind as keyof typeof kinds], glyph),
  ]),
);

/** With a dark recess for the sign. */
const rim = (face: Colour[], back: Colour): Scene => ({
  size: [96, 106],
  // The outer hexagon reaches 2 + 96 + 7 = 105 of the 106 points. The recess lies 9 inside it on
  // every side and takes its tones from the back, so it follows the metal of the tier.
  draw: () =>
    piece(outlines.hex(2, 2, 92, 96), { face, back, depth: 7, light: 0.75, lip: 2.6 }) +
    piece(outlines.hex(11, 11, 74, 78), { face: [lift(back, -0.3), lift(back, -0.1)], light: 0 }),
});

/**
 * Each entry yields two pictures, such as category_all_on and category_all_off. "as const" keeps
 * every pair a fixed tuple, so that glyph and colour keep their own types when taken apart.
 */
const categories = Object.entries({
  all: ['squares-four', '#5243A8'],
  words: ['text-aa', kinds.words],
  games: ['puzzle-piece', kinds.games],
  trials: ['mountains', kinds.trials],
  friends: ['users', kinds.friends],
} as const).flatMap(([name, [glyph, colour]]): [string, Scene][] => {
  const { back, face, inkBack } = tones(colour);
  // Switched on, a white sign on a coloured tile; switched off, the bare sign in a greyed tone.
  // Both share one size and centre the sign across its width, so switching doesn't shift anything.
  const on = () =>
    piece(outlines.tile(3, 2, 54, 54), { face, back, depth: 5, light: 0.5, lip: 2 }) +
    sign(glyph, 13, 12, 34, { face: white, back: inkBack, depth: 2.4, light: 0 });
  const off = () => sign(glyph, 12, 12, 36, { face: mix(colour, '#8F84A6', 0.45), light: 0 });
  return [
    [`category_${name}_on`, { size: [60, 64], draw: on }],
    [`category_${name}_off`, { size: [60, 64], draw: off }],
  ];
});

/** What levels are made of: a sheet with a line of letters on it. */
const page: Scene = {
  size: [60, 60],
  // The sheet's outline cuts the top right corner from 37, 5 to 49, 17, and the second piece is
  // the fold that fills this cut: move one and the other must follow. The strokes come last, two
  // short ones beside the letter tile and a long one below it.
  draw: () =>
    piece('M17 5H37L49 17V48Q49 54 43 54H17Q11 54 11 48V11Q11 5 17 5Z', {
      face: ['#FFFFFF', '#F3EAD9'],
      back: '#B79A6E',
      depth: 3,
      light: 0,
    }) +
    piece('M37 5L49 17H41Q37 17 37 13Z', { face: ['#F2DCAF', '#E4C384'], light: 0 }) +
    piece(outlines.tile(18, 20, 17, 17), {
      face: ['#46B5BB', '#1F8F96'],
      back: '#0F5157',
      depth: 2,
      light: 0.5,
      lip: 1,
    }) +
    '<path d="M18 44.500H41M39.500 26H42M39.500 33H42" stroke="#C3AD86" stroke-width="3" stroke-linecap="round"/>',
};

/** Shut, seen from the front: the app writes the level on it. */
const book = (face: Colour[], back: Colour): Scene => ({
  size: [76, 84],
  // Painted from back to front: rear cover, pages, front cover, spine. The front cover ends at 65,
  // so only the lower part of the pages shows, and their two lines at 67 and 71.5 must stay below
  // that edge.
  draw: () =>
    piece(rect(6, 4, 64, 70, 9), { face: [back, back], back, depth: 7, light: 0 }) +
    `<path d="${rect(13, 60, 55, 16, 4)}" fill="#FFF6E2"/><path d="M15 67H66M15 71.500H66" stroke="#DCC7A4" stroke-width="1.600"/>` +
    piece(rect(6, 3, 64, 62, 9), { face, back, light: 0.55, lip: 2.4 }) +
    `<path d="M17 4V64" stroke="${back}" stroke-opacity=".4" stroke-width="3"/>`,
});

export const achievementScenes: Record<string, Scene> = {
  ...Object.fromEntries(badges),
  ...Object.fromEntries(categories),
  tierPlain: rim(['#E9E4F0', '#D3CBDF'], '#A89DBC'),
  tierBronze: rim(['#F2B48A', '#CF7F49'], '#7C3A18'),
  tierSilver: rim(['#F1F4FA', '#B4C0D4'], '#5F6C88'),
  tierGold: rim(['#FFE89A', '#FFB52E'], '#A85A0A'),
  page,
  bookOfLevel: book(['#D6433F', '#B92C34'], '#701525'),
  bookAhead: book(['#6F63C4', '#4D3FA0'], '#241A5E'),
};
