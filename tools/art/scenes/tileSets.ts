/** Tile styles where the app itself shows them. */
import { blankTile, paintPot, tileStyles, tileStyleSize, type TileStyleName } from '../draw/tileStyles.ts';
import { outlines } from '../draw/outline.ts';
import { materials, write } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const place = (x: number, y: number, scale: number, turn: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${turn} 36 36)">${content}</g>`;

/** A letter on a tile of a style. Patterns are cut to the face by an id of their own. */
const lettered = (name: TileStyleName, letter: string) => {
  const style = tileStyles[name];
  return (
    blankTile(style).replaceAll('"face"', `"${name}"`).replaceAll('#face', `#${name}`) +
    write(letter, 36, 53, 50, style.ink)
  );
};
const pot = (name: TileStyleName) =>
  paintPot(tileStyles[name]).replaceAll('"label"', `"pot-${name}"`).replaceAll('#label', `#pot-${name}`);

/** The usual tile, without its letter. */
const ownTile: Scene = { size: tileStyleSize, draw: () => blankTile(materials.own) };

/** Light behind a tile that a live event awards. */
const tileGlow: Scene = {
  size: [240, 240],
  draw: () =>
    '<radialGradient id="g"><stop stop-color="#fff" stop-opacity=".95"/><stop offset=".45" stop-color="#FFF3C9" stop-opacity=".6"/><stop offset="1" stop-color="#FFF3C9" stop-opacity="0"/></radialGradient>' +
    '<circle cx="120" cy="120" r="120" fill="url(#g)"/>',
};

/** Drifting tiles that fade out downwards, for a panel in any colour. */
const tileDrift: Scene = {
  size: [330, 250],
  draw: () => {
    const drift = [
      [-22, 20, 70, -16],
      [70, -18, 44, 20],
      [250, -26, 84, 14],
      [286, 92, 58, -22],
      [-14, 128, 50, 24],
      [196, 8, 26, 30],
      [36, 84, 24, -12],
      [262, 176, 40, 12],
    ] as const;
    const shapes = drift.map(
      ([x, y, side, turn]) =>
        `<path d="${outlines.tile(0, 0, side, side)}" fill="#fff" fill-opacity=".17" transform="translate(${x} ${y}) rotate(${turn} ${side / 2} ${side / 2})"/>`,
    );
    return (
      '<linearGradient id="f" x2="0" y2="1"><stop offset=".3" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient>' +
      `<mask id="m"><path d="M0 0H330V250H0Z" fill="url(#f)"/></mask><g mask="url(#m)">${shapes.join('')}</g>`
    );
  },
};

/** What paint makes of tiles. */
const tileRewards: Scene = {
  size: [210, 92],
  draw: () =>
    place(0, 24, 0.72, -14, lettered('lagoon', 'T')) +
    place(152, 22, 0.72, 13, lettered('candy', 'E')) +
    place(46, 8, 0.86, -5, lettered('honeycomb', 'I')) +
    place(100, 6, 0.86, 6, lettered('iris', 'L')) +
    place(80, 46, 0.78, 0, pot('coral')),
};

/** Two games, two styles. */
const tilesPerGame: Scene = {
  size: [300, 150],
  draw: () => {
    const word = (letters: string, names: readonly TileStyleName[], x: number, y: number, turn: number) =>
      Array.from(letters)
        .map((letter, i) =>
          place(x + i * 60, y + (i % 2 ? 3 : 0), 0.8, turn + (i % 2 ? 3 : -3), styled(names, i, letter)),
        )
        .join('');
    const styled = (names: readonly TileStyleName[], i: number, letter: string) =>
      lettered(names[0]!, letter)
        .replaceAll(`"${names[0]!}"`, `"${names[0]!}${i}"`)
        .replaceAll(`#${names[0]!}`, `#${names[0]!}${i}`);
    return word('GAME', ['wave'], 6, 4, -3) + word('TWO', ['walnut'], 108, 78, 3);
  },
};

export const tileSetScenes = { ownTile, tileDrift, tileGlow, tileRewards, tilesPerGame };
