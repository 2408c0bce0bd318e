/** The slides that explain each kind of minigame, 280 by 190: for the game server. */
import { placed, shell } from '../draw/sea.ts';
import { sign } from '../draw/sign.ts';
import { materials, tile, type Material } from '../draw/tile.ts';
import type { Scene } from './index.ts';
import { backOf, flip, sand, spark, sun, teal, waves } from './minigameBoards.ts';

const gold = { face: ['#FFE28A', '#FFB42C'], back: '#9A5108', ridges: '#A8560A' };

const arrow = (x: number, y: number) =>
  sign('arrow-right', x, y, 40, { face: '#FFFFFF', back: '#3A2A78', depth: 4, light: 0, bold: 14 });

/** Shells on the tiles of a game become flips. */
const earn = (point: string, front: Material) => () =>
  tile(14, 62, 70, 'S', { points: 1, turn: -6 }) +
  tile(80, 56, 70, 'Y', { points: 4, turn: 5 }) +
  placed(48, 30, 42, point, -8) +
  placed(124, 26, 42, point, 10) +
  arrow(160, 76) +
  placed(196, 50, 80, flip(front));

/** Five tiles in two rows; `under` lies open in the middle of the upper one. */
const rows = (back: string, ...under: readonly string[]) => {
  // Spots are 84 apart for tiles of 74, which leaves 10 between them. They count from left to
  // right, the upper row first.
  const places = [
    [20, 12],
    [104, 12],
    [188, 12],
    [20, 100],
    [104, 100],
    [188, 100],
  ] as const;
  // `||` makes an empty string count as covered, just like a spot past the end of the list, so
  // callers pass '' to skip one.
  return places.map(([x, y], place) => placed(x, y, 74, under[place] || back)).join('');
};
const open = (letter: string) => tile(2, 2, 96, letter);
const gilded = (letter: string) => tile(2, 2, 96, letter, { material: materials.lastPlayed });
const alike = (material: Material) => tile(2, 2, 96, '', { material });

/**
 * Functions, so that each slide draws its backs when it is asked for.
 */
const [hidden, hiddenPair] = [() => backOf(teal, waves), () => backOf(sand, sun())];

/**
 * The empty first entry moves the W to the middle of the upper row.
 */
const huntTiles = () => rows(hidden(), '', open('W')) + placed(146, 56, 60, flip(teal), 8);
/**
 * Four tiles of 64 at steps of 68 run from 6 to 274, which leaves 6 free on both sides of the 280.
 */
const huntWord = () =>
  ['W', 'A', 'V', 'E'].map((letter, place) => placed(6 + place * 68, 12, 64, gilded(letter))).join('') +
  placed(56, 102, 74, spark()) +
  sign('heart-break', 150, 100, 76, { face: ['#FF8C98', '#E02F4B'], back: '#7C1024', depth: 6, light: 0.6, lip: 3 });
/**
 * The two open tiles are at spots 1 and 3, alike in colour.
 */
const pairFound = () => rows(hiddenPair(), '', alike(materials.lagoon), '', alike(materials.lagoon));
/**
 * Two pairs lie open: iris at spots 0 and 4, lagoon at 1 and 3. Spots 2 and 5 stay covered.
 */
const pairsLeft = () =>
  rows(
    hiddenPair(),
    alike(materials.iris),
    alike(materials.lagoon),
    '',
    alike(materials.lagoon),
    alike(materials.iris),
  ) + sign('star', 196, 56, 72, { face: ['#FFEBA6', '#FFB42C'], back: '#B5650C', depth: 6, light: 0.85 });

/**
 * earn runs here, on load, and returns the function that draws; the others are passed as they are.
 */
const slides: Record<string, () => string> = {
  wordhunt_minigame_ftue_1: earn(shell(), teal),
  wordhunt_minigame_ftue_2: huntTiles,
  wordhunt_minigame_ftue_3: huntWord,
  memorymatch_minigame_ftue_1: earn(shell(gold), sand),
  memorymatch_minigame_ftue_2: pairFound,
  memorymatch_minigame_ftue_3: pairsLeft,
  shore_minigame_ftue_3: pairsLeft,
};

/**
 * The key follows the prefix unchanged, as in `minigame_wordhunt_minigame_ftue_1`.
 */
export const minigameSlideScenes: Record<string, Scene> = Object.fromEntries(
  Object.entries(slides).map(([name, draw]): [string, Scene] => [`minigame_${name}`, { size: [280, 190], draw }]),
);
