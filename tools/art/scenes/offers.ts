/** What the store offers beside packs. */
import { front } from '../draw/box.ts';
import { coinPacks, heap } from '../draw/coins.ts';
import { arm, head, ottoLight } from '../draw/otto.ts';
import { outlines, rect } from '../draw/outline.ts';
import { part, powerUp } from '../draw/powerUps.ts';
import { sign } from '../draw/sign.ts';
import { tile, write } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/** What is inside looks out of the box. */
const powerPack: Scene = {
  size: [150, 136],
  // The front of the box is painted after the power-ups and coins, so it hides their lower parts
  // and they seem to stand inside. Put earlier, it would lie behind them. Front and letter tile
  // share the middle at 75.
  draw: () =>
    [
      powerUp('hm', 2, 30, 52, -12),
      powerUp('wf', 96, 28, 52, 12),
      powerUp('hs', 50, 4, 54),
      heap([
        [26, 48, 30, -10],
        [94, 48, 30, 8],
        [60, 46, 32, 0],
      ]),
      front(17, 62, 116, 'iris'),
      tile(55, 74, 40, 'A', { points: 1 }),
    ].join(''),
};

/** A film, crossed out. */
const noAds = (days = ''): string =>
  [
    part(rect(8, 20, 84, 58, 12), ['#4A4370', '#2C2146'], '#140C2A', 6),
    sign('play', 33, 30, 36, { face: ['#FFFFFF', '#E8E4ED'], back: '#140C2A', depth: 3, light: 0 }),
    part('M14 84L86 12Q91 8 95 13T94 22L22 94Q17 98 13 93T14 84Z', ['#FF7E62', '#C9243C'], '#7A1230', 3),
    days &&
      part(outlines.round(56, 54, 44, 44), ['#4FB565', '#2C8440'], '#13502A', 4) + write(days, 78, 85, 24, '#FFFFFF'),
  ].join('');

const adsFree: Scene = { size: [100, 104], draw: () => noAds() };
/**
 * The same film as in `adsFree`, with a round plate at its lower right that carries the number.
 */
const adsFreeMonth: Scene = { size: [100, 104], draw: () => noAds('30') };

/** The film and the coins that come with it. */
const adsFreeBundle: Scene = {
  size: [130, 130],
  draw: () =>
    `<g transform="translate(0 -6) scale(1.15)">${noAds()}</g><g transform="translate(46 56) scale(.68)">${coinPacks.small()}</g>`,
};

/** Otto has taken the film down. */
const adsFreeOtto: Scene = {
  size: [200, 200],
  // Scaled by 1.26 and moved by 37, the film runs from about 47 to 153. The arms end at 48 and 152
  // and are painted after it, so the hands lie over its edges.
  draw: () =>
    [
      ottoLight(0, 200),
      head(100, 6, 108, 'glad'),
      `<g transform="translate(37 72) scale(1.26)">${noAds()}</g>`,
      arm([44, 128, 10, 130, 14, 92, 48, 98], 20, 12, -1),
      arm([156, 128, 190, 130, 186, 92, 152, 98], 20, 12, 1),
    ].join(''),
};

/** A stamp with twelve points; the app tints it. */
const bonusTag: Scene = {
  size: [60, 60],
  draw: () => {
    // Tips and notches alternate, so twelve points need 24 corners, one every 15 degrees.
    const points = Array.from({ length: 24 }, (_, index) => {
      // Sine for x and minus cosine for y start at the top and go clockwise: index 0 gives 30 2,
      // index 6 gives 58 30.
      const [angle, radius] = [(index * Math.PI) / 12, index % 2 ? 24.5 : 28];
      return `${(30 + radius * Math.sin(angle)).toFixed(2)} ${(30 - radius * Math.cos(angle)).toFixed(2)}`;
    });
    // The stroke rounds the tips and adds 1.5 around them. A tip at 28 thus reaches 29.5 from the
    // middle, just inside the picture's 30.
    return `<path d="M${points.join('L')}Z" fill="#fff" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>`;
  },
};

export const offerScenes = {
  bonusTag,
  powerPack,
  adsFree,
  adsFreeMonth,
  adsFreeBundle,
  adsFreeOtto,
};
