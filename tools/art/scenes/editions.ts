/** The way from the older editions to the current one. */
import { arm, head, ottoLight, seat } from '../draw/otto.ts';
import { outlines } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import { coin, tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/**
 * The fields are spread straight into the paint for piece(), so their names must be those it
 * expects. The keys are also the only names that app() accepts.
 */
const editions = {
  lagoon: { face: ['#2C98A3', '#17747F'], back: '#0C4A55' },
  orchid: { face: ['#D96175', '#A8408F'], back: '#5E1F59' },
  iris: { face: ['#7262D0', '#4A3AA0'], back: '#2F2569' },
};

/** An edition's icon, as it stands on a phone. */
const app = (edition: keyof typeof editions, x: number, y: number, size: number): string =>
  piece(outlines.round(x, y, size, size), { ...editions[edition], depth: size * 0.07, rim: '#FFFFFF', rimWidth: 3 }) +
  tile(x + size * 0.22, y + size * 0.2, size * 0.56, 'L', { points: 1 });

const arrow = (x: number, y: number, size: number): string =>
  sign('arrow-fat-right', x, y, size, { face: ['#FFE28A', '#FFB62B'], back: '#A45C10', depth: 4 });

/** Otto holds up the new one, and a coin. */
const newEdition: Scene = {
  size: [200, 130],
  // The icon and the coin come last, over the ends of the arms at 30, 58 and 172, 60. Whoever
  // moves an arm has to move what it holds as well.
  draw: () =>
    [
      ottoLight(8, 130),
      arm([78, 92, 44, 112, 22, 90, 30, 58], 20, 12, -1),
      arm([122, 92, 156, 112, 180, 90, 172, 60], 20, 12, 1),
      seat(100, 104, 84),
      head(100, 20, 84, 'glad'),
      app('iris', 2, 10, 56),
      coin(148, 18, 46, { turn: 10 }),
    ].join(''),
};

/** Friends are there already. */
const friendsThere: Scene = {
  size: [240, 110],
  // The heart comes last, since it overlaps the icon's upper right corner.
  draw: () =>
    [
      app('iris', 72, 6, 94),
      tile(6, 44, 52, 'H', { turn: -10, points: 3 }),
      tile(182, 44, 52, 'I', { turn: 10, points: 1 }),
      sign('heart', 146, 0, 40, { face: ['#FF8FA0', '#D42A45'], back: '#7A1230', depth: 4 }),
    ].join(''),
};

const newFeatures: Scene = {
  size: [240, 100],
  // The order of the names is the order from left to right.
  draw: () =>
    ['trophy', 'lightning', 'gift']
      .map((glyph, index) => {
        // Plates start at 8, 86 and 164: 68 wide with gaps of 10, and 8 left free at both ends of
        // the 240. The middle one sits 14 higher. A fourth glyph would need a wider picture.
        const [x, y] = [8 + index * 78, index === 1 ? 2 : 16];
        const plate = piece(outlines.round(x, y, 68, 68), { face: ['#FFFFFF', '#E7E2F8'], back: '#6A5ACB', depth: 5 });
        // A glyph of 40 has 14 on either side within the plate of 68, and sits one unit above the
        // middle.
        return plate + sign(glyph, x + 14, y + 13, 40, { face: ['#7262D0', '#5243A8'], back: '#2F2569', depth: 3 });
      })
      .join(''),
};

const fromOldToNew: Scene = {
  size: [280, 150],
  // The new icon is larger than the old, 100 to 78, and the arrow stands in the gap between them.
  draw: () => [app('orchid', 14, 38, 78), arrow(110, 50, 54), app('iris', 176, 20, 100)].join(''),
};

/** For the cells on the games list. */
const towardsNewFrom = (edition: keyof typeof editions): Scene => ({
  size: [104, 104],
  // The icons overlap between 34 and 48 across, so the new one has to follow the old to lie on
  // top. The arrow comes last, over both.
  draw: () => [app(edition, 4, 48, 44), app('iris', 34, 6, 66), arrow(38, 64, 34)].join(''),
});

const ottoAtNew: Scene = {
  size: [104, 104],
  // The icon stands before Otto, so it is drawn after him.
  draw: () => [ottoLight(0, 104), seat(46, 80, 74), head(46, 12, 74, 'wink'), app('iris', 54, 58, 44)].join(''),
};

/** Otto takes his leave of the old one. */
const farewell: Scene = {
  size: [200, 130],
  // Differs from the new edition's pose mainly in the right arm, which ends at 26 instead of 60,
  // raised to wave. The left one is the same and holds the icon.
  draw: () =>
    [
      ottoLight(8, 130),
      arm([78, 92, 44, 112, 22, 90, 30, 58], 20, 12, -1),
      arm([122, 92, 160, 108, 184, 66, 168, 26], 20, 12, 1),
      seat(100, 104, 84),
      head(100, 20, 84, 'wink'),
      app('orchid', 2, 14, 56),
    ].join(''),
};

export const editionScenes = {
  newEdition,
  friendsThere,
  newFeatures,
  fromOldToNew,
  towardsNew: towardsNewFrom('orchid'),
  towardsNewFromLagoon: towardsNewFrom('lagoon'),
  ottoAtNew,
  farewell,
};
