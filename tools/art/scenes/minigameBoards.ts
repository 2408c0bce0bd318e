/** Boards of minigame events: tiles from both sides, what lies beneath them, and hearts. For the game server. */
import type { Colour } from '../draw/colour.ts';
import { outlines } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { placed } from '../draw/sea.ts';
import { sign } from '../draw/sign.ts';
import { materials, tile, type Material } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/**
 * Shared with the slides, the goods and the event logos, so a change here recolours the hunt tiles
 * there too.
 */
export const teal: Material = { face: ['#35B9B4', '#14787F'], back: '#083F49', ink: '#FFFFFF' };
export const sand: Material = { face: ['#FF9B6B', '#E2613C'], back: '#8A2E14', ink: '#FFFFFF' };

/** A tile that turns over. */
export const flip = (front: Material) =>
  `<g transform="rotate(-8 50 50)">${tile(30, 20, 62, '', { material: materials.own })}</g>` +
  `<g transform="rotate(-8 50 50)">${tile(8, 16, 62, '', { material: front })}</g>` +
  sign('arrow-clockwise', 17, 22, 46, { face: '#FFFFFF', back: front.back, depth: 3, light: 0, bold: 12 });

// Tiles, 100 wide

export const backOf = ({ face, back }: Material, mark: string) =>
  piece(outlines.tile(2, 2, 96, 96), { face, back, depth: 9, light: 0.5, lip: 3.6 }) + mark;
/**
 * Three lines, each of four arcs 11.5 wide: from x 27 to 27 + 46 = 73, which centres them on a
 * tile 100 wide. The `t` commands mirror the arc before, so humps and dips alternate. The string
 * is made once, on load.
 */
export const waves = [36, 52, 68]
  .map(
    y =>
      `<path d="M27 ${y}q5.750 -8 11.500 0t11.500 0t11.500 0t11.500 0" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="6" stroke-linecap="round"/>`,
  )
  .join('');
export const sun = () => sign('star', 25, 23, 50, { face: '#FFD9A8', light: 0 });

/**
 * Inset by 13 on both sides, as 13 + 74 = 87, so it runs parallel to the edge of the tile that
 * backOf draws.
 */
const groove = `<path d="${outlines.tile(13, 13, 74, 74)}" fill="none" stroke="#fff" stroke-opacity=".2" stroke-width="3"/>`;

/** Where a tile lay: its upper edge throws a shadow. */
const hollow = (colour: Colour) =>
  `<linearGradient id="hollow" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${colour}" stop-opacity=".68"/><stop offset=".14" stop-color="${colour}" stop-opacity=".44"/><stop offset="1" stop-color="${colour}" stop-opacity=".36"/></linearGradient>` +
  `<path d="${outlines.tile(2, 2, 96, 96)}" fill="url(#hollow)"/>`;

export const spark = () =>
  piece(outlines.burst(3, 3, 94, 94), {
    face: ['#FF9A4A', '#D8311F'],
    back: '#7A1210',
    depth: 6,
    light: 0.6,
    lip: 3,
  }) +
  `<path d="${outlines.burst(21, 21, 58, 58)}" fill="#FFD45E"/>` +
  `<path d="${outlines.burst(34, 34, 32, 32)}" fill="#FFFBE6"/>`;

/**
 * Taller than wide to leave room for the thick edge: backOf ends its face at 2 + 96 = 98 and adds
 * a depth of 9, which makes 107 of 110.
 */
const tileScene = (draw: () => string): Scene => ({ size: [100, 110], draw });
/**
 * The drawing is made for a box 100 wide and handed to placed with the size wanted, so one heart
 * serves at 60 and at 160.
 */
const square = (draw: () => string, size = 100): Scene => ({
  size: [size, size],
  draw: () => placed(0, 0, size, draw()),
});
/**
 * The gradient has a fixed id, as in hollow. Two grounds within one SVG document would both take
 * the first one's colours, so keep each in a picture of its own.
 */
const ground = (top: Colour, bottom: Colour): Scene => ({
  size: [360, 400],
  draw: () =>
    `<linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
    `<rect width="360" height="400" fill="url(#ground)"/>`,
});

/**
 * Shared by reef and wordhunt below; the keys become the ends of the exported names.
 */
const ofHunts = {
  minigame_back_tile: tileScene(() => backOf(teal, groove + waves)),
  minigame_empty_tile: square(() => hollow('#021C24')),
};
const violet: Material = { face: ['#8F7CEB', '#5B47BC'], back: '#20164F', ink: '#FFFFFF' };
const ofPairs = {
  minigame_back_tile: tileScene(() => backOf(sand, groove + sun())),
  minigame_empty_tile: square(() => hollow('#4A1505')),
};

// Hearts

const red = { face: ['#FF8C98', '#E02F4B'], back: '#7C1024' };
const hearts = {
  full: () => sign('heart', 0, -3, 100, { ...red, depth: 7.4, light: 0.8, lip: 4 }),
  broken: () => sign('heart-break', 0, -3, 100, { ...red, depth: 7.4, light: 0.6, lip: 3.4 }),
  empty: () => `<g opacity=".5">${sign('heart', 0, -3, 100, { face: '#04242C', light: 0 })}</g>`,
};
const kHeart = 60;
const kLargeHeart = 160;

/**
 * The outer key is a place or a kind of game, the inner one a picture. Both end up in the exported
 * name, so renaming a key renames the picture for whoever asks for it.
 */
const pictures: Record<string, Record<string, Scene>> = {
  reef: { ...ofHunts, event_board_bg: ground('#0D5F70', '#094653') },
  shore: { ...ofPairs, event_board_bg: ground('#C9683E', '#A34A26') },
  trench: {
    minigame_back_tile: tileScene(() => backOf(violet, groove + waves)),
    minigame_empty_tile: square(() => hollow('#0C0726')),
    event_board_bg: ground('#3D2F8C', '#261B5E'),
  },
  wordhunt: {
    ...ofHunts,
    minigame_letter_tile: tileScene(() => tile(2, 2, 96)),
    minigame_tile_letter_found: tileScene(() => tile(2, 2, 96, '', { material: materials.lastPlayed })),
    minigame_penalty_tile: square(() => placed(2, 0, 96, spark())),
  },
  memorymatch: ofPairs,
  static: {
    heart_meter_full: square(hearts.full, kHeart),
    heart_meter_x: square(hearts.broken, kHeart),
    heart_meter_empty: square(hearts.empty, kHeart),
    heart_full_large: square(hearts.full, kLargeHeart),
    heart_empty_large: square(hearts.broken, kLargeHeart),
    flips: square(() => flip(sand), kLargeHeart),
  },
};

/**
 * Flattens the two levels into one: `reef` and `event_board_bg` give
 * `minigame_reef_event_board_bg`. Keys that begin with `minigame_` themselves keep it, as in
 * `minigame_reef_minigame_back_tile`. Should two names ever come out alike, the later scene
 * replaces the earlier one.
 */
export const minigameBoardScenes: Record<string, Scene> = Object.fromEntries(
  Object.entries(pictures).flatMap(([place, scenes]) =>
    Object.entries(scenes).map(([name, scene]): [string, Scene] => [`minigame_${place}_${name}`, scene]),
  ),
);
