/** What the inventory's screens and dialogs show around players' goods. */
import { glyphOutline } from '../draw/glyph.ts';
import { outlines, rect } from '../draw/outline.ts';
import { drawPortrait, type Portrait } from '../draw/portrait.ts';
import { part, trim } from '../draw/powerUps.ts';
import { tile } from '../draw/tile.ts';
import { frames } from '../families/frames.ts';
import type { Scene } from './index.ts';

const players: Record<'Ada' | 'Ben' | 'Cleo', Portrait> = {
  Ada: { background: ['#FFE0A3', '#FFC04D'], skin: '#A96E45', hair: '#2B1710', cut: 'curls', shirt: '#5243A8' },
  Ben: { background: ['#BFE6E6', '#6FC3C6'], skin: '#F3C29E', hair: '#D9A44A', cut: 'quiff', shirt: '#10284F' },
  Cleo: { background: ['#C9E7B8', '#86C777'], skin: '#F7CBA8', hair: '#7A3B22', cut: 'long', shirt: '#8E1F50' },
};

/** A round portrait in a box of 138, as frames want it. */
function wearing(name: keyof typeof players, frame?: string): string {
  // Several portraits stand in one picture: each keeps its gradients to itself.
  const portrait = drawPortrait(players[name])
    .replaceAll(/id="([^"]+)"/g, `id="$1-${name}"`)
    .replaceAll(/url\(#([^)]+)\)/g, `url(#$1-${name})`);
  return (
    `<clipPath id="round-${name}"><circle cx="69" cy="69" r="56"/></clipPath>` +
    `<g clip-path="url(#round-${name})"><g transform="translate(13 13) scale(1.12)">${portrait}</g></g>` +
    (frame ? frames[frame]!() : '')
  );
}

const place = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/** One of three whom nobody overlooks. */
const frameCrowd: Scene = {
  size: [280, 138],
  draw: () =>
    `<g opacity=".55">${place(8, 30, 0.66, wearing('Ben'))}${place(181, 30, 0.66, wearing('Cleo'))}</g>` +
    place(71, 0, 1, wearing('Ada', 'wordsmith')),
};

/** The next step is a frame. */
const frameAchievement: Scene = {
  size: [280, 138],
  draw: () => {
    const column = (level: number) =>
      Array.from({ length: level }, (_, below) =>
        tile(4 + (level - 1) * 43, 94 - below * 42, 40, below === level - 1 ? String(level) : ''),
      ).join('');
    return [1, 2, 3].map(column).join('') + place(142, 0, 1, wearing('Cleo', 'laurel'));
  },
};

/** From seasons, clubs and collections. */
const frameMore: Scene = {
  size: [280, 138],
  draw: () =>
    place(0, 20, 0.74, wearing('Ben', 'tide')) +
    place(178, 20, 0.74, wearing('Ada', 'crest')) +
    place(79, 6, 0.88, wearing('Cleo', 'crystal')),
};

/** Light behind something that the player owns. */
const goodsGlow: Scene = {
  size: [160, 160],
  draw: () =>
    '<radialGradient id="g"><stop stop-color="#FFD773" stop-opacity=".9"/><stop offset=".55" stop-color="#FFE9B0" stop-opacity=".55"/><stop offset="1" stop-color="#FFF6DE" stop-opacity="0"/></radialGradient>' +
    '<circle cx="80" cy="80" r="80" fill="url(#g)"/>',
};

/** Warm paper with the signs of what players collect, for the dialog of one of their goods. */
const goodsPaper: Scene = {
  size: [335, 420],
  draw: () => {
    const signs = [
      ['star', 18, 26, 54, -14],
      ['heart', 268, 18, 44, 12],
      ['sticker', 288, 148, 56, 18],
      ['crown-simple', -14, 168, 62, -18],
      ['sparkle', 30, 318, 48, 10],
      ['star', 276, 316, 40, -10],
    ] as const;
    return (
      '<linearGradient id="p" x2="0" y2="1"><stop stop-color="#FFF3DC"/><stop offset=".7" stop-color="#FFFDF9"/></linearGradient>' +
      '<path d="M0 0H335V420H0Z" fill="url(#p)"/>' +
      signs
        .map(
          ([glyph, x, y, side, turn]) =>
            `<path d="${glyphOutline(glyph)}" fill="#E2A23B" fill-opacity=".13" transform="translate(${x} ${y}) rotate(${turn}) scale(${side / 256})"/>`,
        )
        .join('')
    );
  },
};

/** What the player does not have yet lies behind it. */
const goldLock: Scene = {
  size: [64, 66],
  draw: () => {
    const plate = outlines.round(3, 3, 58, 58);
    return [
      part(plate, ['#4A4370', '#2C2146'], '#140C2A', 3, 0.3),
      `<path d="${plate}" fill="none" stroke="#FFC23C" stroke-width="4.2"/>`,
      '<path d="M24 29V23.5A8 8 0 0 1 40 23.500V29" fill="none" stroke="#FFE28A" stroke-width="5"/>',
      part(rect(19, 28, 26, 19, 5), trim, '#8A4A08', 2.6),
      '<circle cx="32" cy="35.5" r="3" fill="#6E3C06"/>',
      '<path d="M32 36V41.5" stroke="#6E3C06" stroke-width="2.8" stroke-linecap="round"/>',
    ].join('');
  },
};

export const inventoryScenes = {
  goldLock,
  frameAchievement,
  frameCrowd,
  frameMore,
  goodsGlow,
  goodsPaper,
};
