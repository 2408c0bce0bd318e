/** Quick play: its stopwatch, its games and their rules. */
import { outlines, rect } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import { materials, tile, type Material } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/**
 * Draws the pictures for two quick games, a duel and a contest between rivals, along with the
 * small ones that stand beside their rules. A few shared looks are spread into the options of
 * single pieces, and whatever is written after the spread replaces the shared value. Scenes paint
 * from back to front by joining SVG text. The rule pictures get one common size from `rule`, while
 * the others set their own.
 */
const brass = { face: ['#FFE9A3', '#FFB42C'], back: '#A8560A', light: 0.8, lip: 2.2 };
/**
 * With `red` it tells the two sides of a duel apart, in the large picture as well as beside the
 * rule, so change both places together by changing it here.
 */
const blue: Material = { face: ['#4FA0EC', '#1D70C1'], back: '#0F3F73', ink: '#FFFFFF' };
const red: Material = { face: ['#F0708E', '#C9243C'], back: '#6E1230', ink: '#FFFFFF' };
/**
 * Holds no depth, because it serves signs from 26 to 92 units wide and each use sets a depth to
 * suit.
 */
const bolt = { face: ['#FFF3BF', '#FFB42C'], back: '#A8560A', light: 0.9 };
/** Glyphs on the light plates beside a rule. */
const ink = { face: ['#4FA0EC', '#1D70C1'], back: '#0F3F73', depth: 2, light: 0.5 };

/** Two tiles meet, lightning between them. */
const duel: Scene = {
  size: [150, 132],
  // The lightning comes last and has a white rim, which keeps it apart from the blue and the red
  // tile where it crosses them.
  draw: () =>
    tile(5, 8, 68, 'A', { turn: -9, material: blue }) +
    tile(77, 50, 68, 'Z', { turn: -9, material: red }) +
    sign('lightning', 30, 20, 92, { ...bolt, depth: 6, lip: 3, rim: '#FFFFFF', rimWidth: 4 }),
};

/**
 * One stroke at twelve o'clock, turned about 75 58. That is the middle of the dial in `rivals`, so
 * both must move together.
 */
const mark = (turn: number) =>
  `<path d="M75 26V32" stroke="#2C2146" stroke-opacity=".45" stroke-width="3.6" stroke-linecap="round" transform="rotate(${turn} 75 58)"/>`;

/** A stopwatch over two tiles on offer. */
const rivals: Scene = {
  size: [150, 132],
  // The buttons come before the case, which hides their lower ends. Case and dial share the middle
  // 75 58. The red part starts at the top and ends at 107 76.5, which is 120 degrees, a third of
  // the dial. The two tiles come last and cover the foot of the watch.
  draw: () =>
    piece(rect(64, 1, 22, 14, 5), { ...brass, depth: 3 }) +
    `<g transform="rotate(42 115 23)">${piece(rect(107, 17, 16, 12, 4), { ...brass, depth: 3 })}</g>` +
    piece(outlines.round(28, 11, 94, 94), { ...brass, depth: 6, lip: 3 }) +
    piece(outlines.round(38, 21, 74, 74), { face: ['#FFFDF5', '#FFEBC4'], light: 0 }) +
    '<path d="M75 58V21A37 37 0 0 1 107 76.500Z" fill="#C9243C" fill-opacity=".88"/>' +
    [0, 90, 180, 270].map(mark).join('') +
    '<path d="M75 58V35" stroke="#2C2146" stroke-width="6" stroke-linecap="round"/><circle cx="75" cy="58" r="6" fill="#2C2146"/>' +
    tile(4, 60, 62, 'K', { turn: -10, points: 4 }) +
    tile(84, 60, 62, 'E', { turn: 10, points: 1, material: materials.lastPlayed }),
};

/** A free place on the rack, in its light. */
const draftingSlot: Scene = {
  size: [52, 52],
  // Two faint plates and a solid one, each smaller than the last, make the glow. Where the faint
  // ones overlap they add up to about .43. The corners shrink from 14 to 11 with the size, so the
  // rims look even.
  draw: () =>
    '<rect x="1" y="1" width="50" height="50" rx="14" fill="#FFC23C" fill-opacity=".18"/>' +
    '<rect x="2.500" y="2.500" width="47" height="47" rx="13" fill="#FFC23C" fill-opacity=".3"/>' +
    '<rect x="5" y="5" width="42" height="42" rx="11" fill="#7A6468" stroke="#FFC23C" stroke-width="3"/>',
};

const stopwatch: Scene = {
  size: [120, 110],
  // Case, dial and lightning share the middle 60 57: the sign starts at 36 33 and is 48 wide. The
  // shaded part runs from the top to 92.3 67.5, which is 108 degrees or three tenths of the dial.
  // `ink` brings a depth of 2, replaced here by 7 for the large case.
  draw: () =>
    piece(rect(52, 2, 16, 14, 4), { ...brass, lip: 1.6 }) +
    `<g transform="rotate(42 60 60)">${piece(rect(54, 8, 12, 10, 3), { ...brass, lip: 1.4 })}</g>` +
    piece(outlines.round(16, 13, 88, 88), { ...ink, depth: 7, lip: 2.6 }) +
    piece(outlines.round(26, 23, 68, 68), { face: ['#FFFCF2', '#FFEBC8'], light: 0 }) +
    '<path d="M60 57V23A34 34 0 0 1 92.300 67.500Z" fill="#FF7A3D" fill-opacity=".28"/>' +
    sign('lightning', 36, 33, 48, { face: ['#FFA25E', '#F0502B'], back: '#9C2A12', depth: 4, light: 0.5, lip: 2 }),
};

/** What stands beside a rule. */
const rule = (draw: () => string): Scene => ({ size: [92, 60], draw });

/**
 * The keys are the names of the pictures. As the type allows any string as a key, the compiler
 * won't notice a misspelt one.
 */
export const quickPlayScenes: Record<string, Scene> = {
  quickPlayDuel: duel,
  quickPlayRivals: rivals,
  quickPlayStopwatch: stopwatch,
  /** Both play at once, each on a board of their own. */
  duelTogether: rule(
    () =>
      tile(6, 15, 30, 'A', { turn: -7, material: blue }) +
      tile(56, 15, 30, 'Z', { turn: 7, material: red }) +
      sign('lightning', 33, 16, 26, { ...bolt, depth: 2, lip: 1.2, rim: '#F4F0F8', rimWidth: 3 }),
  ),
  duelGoal: rule(
    () =>
      tile(9, 19, 25, 'W') +
      tile(33, 19, 25, 'I') +
      tile(57, 19, 25, 'N') +
      piece(outlines.round(61, 3, 25, 25), { face: ['#3B9A55', '#24803C'], back: '#0F4D21', depth: 2, light: 0.4 }) +
      sign('flag-checkered', 65, 7, 17, { face: '#FFFFFF', light: 0 }),
  ),
  duelSwap: rule(
    () =>
      tile(9, 15, 30, 'Q', { turn: -5, points: 10 }) +
      sign('arrows-left-right', 37, 21, 19, ink) +
      tile(54, 15, 30, 'E', { turn: 5, points: 1, material: materials.lastPlayed }),
  ),
  rivalsDraftingSlot: draftingSlot,
  /** One of the two. */
  rivalsDraft: rule(
    () =>
      tile(7, 13, 34, 'K', { turn: -6, points: 4 }) +
      tile(51, 13, 34, 'E', { turn: 6, points: 1, material: materials.lastPlayed }),
  ),
  rivalsTime: rule(
    () =>
      piece(rect(41, 3, 10, 8, 3), { ...brass, depth: 2, lip: 1 }) +
      piece(outlines.round(24, 9, 44, 44), { ...brass, depth: 4, lip: 2 }) +
      piece(outlines.round(29, 14, 34, 34), { face: ['#FFFDF5', '#FFEBC4'], light: 0 }) +
      '<path d="M46 31V15A16 16 0 0 1 59.900 39Z" fill="#C9243C" fill-opacity=".88"/>' +
      '<path d="M46 31V20" stroke="#2C2146" stroke-width="3.4" stroke-linecap="round"/><circle cx="46" cy="31" r="3.2" fill="#2C2146"/>',
  ),
  rivalsStars: rule(
    () =>
      sign('star', 8, 17, 30, { ...bolt, depth: 2, lip: 1.2 }) +
      sign('star', 54, 17, 30, { ...bolt, depth: 2, lip: 1.2 }) +
      sign('star', 25, 6, 42, { ...bolt, depth: 3, lip: 1.6, rim: '#F4F0F8', rimWidth: 3 }),
  ),
  /** Nobody knows yet which letter it is. */
  gameToCome: {
    size: [44, 48],
    draw: () => tile(0, 0, 44, '?', { material: { face: ['#FFFAF2', '#F3E7DA'], back: '#C9B8A6', ink: '#7A6A78' } }),
  },
  noStars: {
    size: [106, 106],
    // The cross is painted after the star and lies over it, with the same middle across: 35 + 18
    // and 4 + 49 are both 53.
    draw: () =>
      sign('star', 4, 2, 98, { face: ['#E9E2EF', '#C6BAD6'], back: '#8F82A8', depth: 7, light: 0.7, lip: 3 }) +
      sign('x', 35, 35, 36, { face: ['#E8455E', '#C9243C'], back: '#7C1730', depth: 3, bold: 14 }),
  },
};
