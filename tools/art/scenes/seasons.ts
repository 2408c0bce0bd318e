/** What the game server sends along with a season: the same pictures for each, in its colours and with its word. */
import { closedBox, Grade } from '../draw/box.ts';
import { heap } from '../draw/coins.ts';
import { key } from '../draw/key.ts';
import { arm, head, ottoLight } from '../draw/otto.ts';
import { outlines, rect, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import { materials, tile, type Material } from '../draw/tile.ts';
import { frames } from '../families/frames.ts';
import type { Scene } from './index.ts';

/**
 * Makes a whole set of pictures for each season from one entry in `grounds`, which holds the
 * colours, words and small drawings that differ. `picturesOf`, `signs` and `badge` turn that entry
 * into scenes, and these share the helpers for sky, rows of waves or hills, and words in tiles. At
 * the end the scenes get names that carry the season, next to logos that belong to none. Nothing
 * is drawn until a scene's draw is called. Within a picture the order of the parts decides what
 * stands in front.
 */
type Pair = [string, string];

interface Ground {
  /** Waves or hills, from the back to the front. */
  rows: [far: Pair, near: Pair, front: Pair];
  /**
   * The side colour under the faces of the rows, the ribbon, the free header and the badge's
   * plate, so it has to suit them all.
   */
  back: string;
  /**
   * Name of the glyph that `sign` draws on the badge.
   */
  badge: string;
  /** White texts stand on it. */
  ribbon: string;
  /** From the middle of the light to the edge of the picture. */
  sky: [string, string, string];
  /** Drops or blossoms in the air. */
  spark: (x: number, y: number, size: number) => string;
  /** What claimed goals bring, in a box of 60 by 48. */
  points: () => string;
  /**
   * A key of `frames`. `goods` calls the entry without a check, so an unknown name fails only when
   * the rewards are drawn.
   */
  frame: string;
  /**
   * For the two letters among the rewards. The words on logos don't use it.
   */
  tiles: Material;
  /** The word on the season's sign, by language: the last one of its name, which needs no accents. */
  words: Record<string, string>;
}

/**
 * The glint sits up and to the left, by 0.3 of the radius. `size` is a radius here: 5 gives a drop
 * 10 wide.
 */
const drop = (x: number, y: number, size: number) =>
  `<circle cx="${x}" cy="${y}" r="${size}" fill="#D9F7FF"/><circle cx="${round(x - size * 0.3)}" cy="${round(y - size * 0.3)}" r="${round(size * 0.35)}" fill="#fff"/>`;
/**
 * Takes the same arguments as `drop`, so either can be a season's `spark`. The sign's box is four
 * times `size` and centred on x y: 5 gives a box of 20.
 */
const blossom = (x: number, y: number, size: number) =>
  sign('flower', x - size * 2, y - size * 2, size * 4, {
    face: ['#FFC7DB', '#F2789F'],
    back: '#A83565',
    depth: 1,
    light: 0.6,
  });

/**
 * The keys go into the picture names, so renaming one renames the whole set. Each `words` needs
 * `en`: `goods` takes its first two letters, and it is the language without an ending in the
 * names.
 */
const grounds: Record<string, Ground> = {
  tides: {
    rows: [
      ['#2FA7D8', '#1D70C1'],
      ['#46C4E2', '#1A74B6'],
      ['#2489C4', '#0D2F5E'],
    ],
    back: '#0D3F73',
    badge: 'sailboat',
    ribbon: '#1D70C1',
    sky: ['#6A59D0', '#3B2F8A', '#2A2060'],
    spark: drop,
    points: () => key(0, 0, 60),
    frame: 'tide',
    tiles: { face: ['#2875BF', '#155A9E'], back: '#0D2F5E', ink: '#FFFFFF' },
    words: { en: 'TIDES', de: 'WELLEN', es: 'MAREAS', fr: 'VAGUES', it: 'MAREE', pt: 'ONDAS' },
  },
  blooms: {
    rows: [
      ['#A5D98C', '#5FB069'],
      ['#BDE59A', '#4E9F55'],
      ['#D3EFBF', '#B2DC9E'],
    ],
    back: '#22602F',
    badge: 'flower',
    ribbon: '#2C8440',
    sky: ['#FFF7E8', '#FFDCE8', '#F5B9CF'],
    spark: blossom,
    points: () => key(0, 0, 60, 0, { face: ['#FFC7DB', '#F2789F'], back: '#A83565', hole: '#86244C', depth: 4 }),
    frame: 'bloom',
    tiles: { face: ['#FFFAF4', '#FFEAE6'], back: '#C2607F', ink: '#7A1740' },
    words: { en: 'BLOOMS', de: 'BLUMEN', es: 'FLORES', fr: 'FLEURS', it: 'FIORI', pt: 'FLORES' },
  },
};

/**
 * Without a depth, which each use adds to suit its size.
 */
const gold = { face: ['#FFE28A', '#FFB02A'], back: '#A85A0A' };

/** Hanging arcs with rounded crests between them, filled down to `bottom`. */
function swell(from: number, to: number, y: number, high: number, bottom: number): string {
  const step = 62;
  const arcs: string[] = [];
  // Whole arcs only, so the last may run past `to` but never stops short. From -21 to 452 there
  // are eight, and the last ends at 475.
  for (let x = from; x < to; x += step) {
    const at = (share: number) => round(x + step * share);
    // SVG counts y downwards, so `low` is the bottom of the arc and the crests stand at `y`.
    const [low, near] = [round(y + high), round(y + high * 0.2)];
    // S mirrors the bending point before it, which keeps the bottom of the arc smooth. Each arc
    // ends at y where the next begins, so the line has no gap.
    arcs.push(`C${at(0.16)} ${near} ${at(0.26)} ${low} ${at(0.5)} ${low}S${at(0.84)} ${near} ${at(1)} ${y}`);
  }
  return `M${from} ${bottom}V${y}${arcs.join('')}V${bottom}Z`;
}

/**
 * `shift` starts the row that far left of the picture, so it must not be negative or a gap would
 * show. Rows that lie one behind the other take different shifts, so their crests don't line up.
 * With an arc of 62, the shifts 21 and 52 set them half an arc apart.
 */
const row = ({ back, rows }: Ground, place: 0 | 1 | 2, width: number, y: number, bottom: number, shift = 21): string =>
  piece(swell(-shift, width + 62, y, 15, bottom), { face: rows[place], back, light: 0.85, lip: 3 });

/** Fades `content` out towards both sides. A picture names each such part. */
function shoreless(name: string, width: number, height: number, content: string): string {
  // White in the mask shows the content and black hides it. Each side fades over a fifth of the
  // width, so 78 units in a picture of 390.
  const stops = (from: string, to: string) =>
    `<stop offset="0" stop-color="${from}"/><stop offset=".2" stop-color="${to}"/><stop offset=".8" stop-color="${to}"/><stop offset="1" stop-color="${from}"/>`;
  // The ids are built from `name`. Two parts of one picture with the same name would give the same
  // ids twice, which is why callers use `far` and `near`.
  return [
    `<linearGradient id="${name}Sides">${stops('#000', '#fff')}</linearGradient>`,
    `<mask id="${name}AcrossSides"><rect width="${width}" height="${height}" fill="url(#${name}Sides)"/></mask>`,
    `<g mask="url(#${name}AcrossSides)">${content}</g>`,
  ].join('');
}

/** The same, and towards the lower edge. */
const afloat = (name: string, width: number, height: number, content: string): string =>
  [
    `<linearGradient id="${name}Foot" x2="0" y2="1"><stop offset=".66" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient>`,
    `<mask id="${name}AcrossFoot"><rect width="${width}" height="${height}" fill="url(#${name}Foot)"/></mask>`,
    shoreless(name, width, height, `<g mask="url(#${name}AcrossFoot)">${content}</g>`),
  ].join('');

/**
 * Tilt and height of the letters, repeated after five: the S of BLOOMS takes the first values
 * again. The fixed lists keep a word the same in each picture.
 */
const turns = [-7, 4, -3, 6, -5];
const lifts = [0, 7, 1, 6, -1];
/** The word in tiles, centred on `middle`. */
function word(text: string, middle: number, y: number, side: number): string {
  // A letter takes 1.08 of its side, which leaves a small gap. TIDES at 46 around 195 is 248.4
  // wide and starts at 70.8.
  const left = middle - (text.length * side * 1.08) / 2;
  // The heights are meant for a side of 46 and shrink with the tile: 7 becomes 3.5 at 23.
  return Array.from(text, (letter, index) =>
    tile(left + index * side * 1.08, y + lifts[index % lifts.length]! * (side / 46), side, letter, {
      turn: turns[index % turns.length]!,
    }),
  ).join('');
}

/** How large tiles can be, to stand between the drops. */
const sideIn = (width: number, text: string) => Math.min(46, (width - 36) / (text.length * 1.08));

const kRays = 24;
function sky({ sky: [light, middle, edge] }: Ground, width: number, height: number, at: number): string {
  // Width plus height is more than the way from the light to any corner, as long as `at` lies
  // within the picture. The rays therefore end outside it.
  const [x, reach] = [width / 2, width + height];
  // Each of the 24 turns is 15 degrees. The ray fills the first half and leaves the second open,
  // so light and gap alternate.
  const rays = Array.from({ length: kRays }, (_, index) => {
    const point = (turn: number) => {
      const angle = (2 * Math.PI * turn) / kRays;
      return `${round(x + reach * Math.cos(angle))} ${round(at + reach * Math.sin(angle))}`;
    };
    return `M${x} ${at}L${point(index)}L${point(index + 0.5)}Z`;
  });
  // Three layers: the gradient, whose colours run out from the light, the rect that shows it, and
  // the rays in one faint path. The id is fixed, so a picture can hold one sky.
  return [
    `<radialGradient id="sky" gradientUnits="userSpaceOnUse" cx="${x}" cy="${at}" r="${round(reach * 0.62)}"><stop stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${edge}"/></radialGradient>`,
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    `<path d="${rays.join('')}" fill="#FFDC8C" fill-opacity=".13"/>`,
  ].join('');
}

const crown = (x: number, y: number, size: number) =>
  sign('crown-simple', x, y, size, { ...gold, depth: size * 0.06, light: 0.8, lip: 1.6 });
/**
 * The move stands before the scale, so x and y are in units of the picture and aren't scaled along
 * with the content.
 */
const scaled = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${round(x)} ${round(y)}) scale(${scale})">${content}</g>`;

/** A film, crossed out. */
const noFilms = (x: number, y: number, size: number) =>
  piece(outlines.tile(x, y, size, size), {
    face: ['#5B4A86', '#2C2146'],
    back: '#150D28',
    depth: size * 0.08,
    light: 0.5,
  }) +
  sign('play', x + size * 0.2, y + size * 0.2, size * 0.6, { face: ['#FFFFFF', '#E4DDF3'], light: 0 }) +
  `<path d="M${x + size * 0.1} ${y + size * 0.9}L${x + size * 0.9} ${y + size * 0.1}" stroke="#F0503C" stroke-width="${size * 0.13}" stroke-linecap="round"/>`;

/** What the VIP side brings: a box, a frame, tiles and coins, in a box of 300 by 150. */
const goods = ({ frame, tiles, words }: Ground, isAdFree: boolean) =>
  [
    '<circle cx="61" cy="71" r="46" fill="#FFD98A"/>',
    scaled(25, 36, 0.78, ottoLight(0, 90) + head(46, 4, 72, 'glad')),
    scaled(4, 14, 0.82, frames[frame]!()),
    closedBox(184, 34, 108, 'gold', Grade.Gems),
    tile(104, 24, 44, words.en![0], { material: tiles, turn: -8 }),
    tile(148, 12, 44, words.en![1], { material: tiles, turn: 7 }),
    heap([
      [96, 88, 42, -10],
      [154, 86, 42, 12],
      [124, 98, 46, 0],
    ]),
    isAdFree ? noFilms(238, 96, 46) : '',
  ].join('');

/** Otto out of the water, both arms up. */
const otto = (high: number) =>
  arm([160, high, 104, high + 6, 94, high - 64, 134, high - 112], 25, 15, -1) +
  arm([230, high, 286, high + 6, 296, high - 64, 256, high - 112], 25, 15, 1) +
  head(195, high - 84, 112, 'glad');

/**
 * Otto comes after the far row and before the near one, so he seems to rise out of it. The word
 * stands between the near and the front row, which covers the feet of the tiles. Its side is not
 * fitted to the text: at 46, the longest words here, with six letters, take about 298 of 390.
 */
const hero = (ground: Ground, text: string) =>
  [
    ottoLight(30, 190),
    row(ground, 0, 390, 128, 232),
    arm([160, 140, 112, 150, 86, 122, 90, 84], 25, 14, -1),
    arm([230, 140, 278, 150, 304, 122, 300, 84], 25, 14, 1),
    head(195, 38, 118, 'glad'),
    crown(166, -2, 58),
    closedBox(42, 14, 94, 'gold', Grade.Gems),
    heap([
      [288, 16, 50, 12],
      [256, 36, 46, -10],
      [302, 50, 42, 6],
    ]),
    row(ground, 1, 390, 150, 232, 52),
    word(text, 195, 152, 46),
    row(ground, 2, 390, 199, 233),
    ground.spark(148, 30, 4.5),
    ground.spark(338, 106, 4),
    ground.spark(58, 122, 4.5),
  ].join('');

/** The sky over three rows. Dialogs write on it, and cards lie on it. */
const scenery = (ground: Ground, width: number, height: number, horizon: number): Scene => ({
  size: [width, height],
  // The light stands at 0.7 of the horizon, above the far row: a horizon of 96 puts it at 67.2 and
  // the rows at 96, 118 and 144. They run 9 units past the lower edge, so their own bottom edge
  // stays out of sight.
  draw: () =>
    sky(ground, width, height, horizon * 0.7) +
    row(ground, 0, width, horizon, height + 9) +
    row(ground, 1, width, horizon + 22, height + 9, 52) +
    row(ground, 2, width, horizon + 48, height + 9),
});

/**
 * Both ends of the face get the same colour, so the ribbon is flat and texts on it have an even
 * ground.
 */
const ribbon = ({ back, ribbon: face }: Ground) =>
  piece(outlines.ribbon(2, 2, 276, 25), { face: [face, face], back, depth: 3, light: 0.4, lip: 1.6 });

/**
 * The keys are the last part of the picture names. The four backgrounds are one scenery at
 * different sizes, each with its own horizon.
 */
const picturesOf = (ground: Ground): Record<string, Scene> => ({
  header_bg: scenery(ground, 390, 170, 96),
  store_background: scenery(ground, 390, 230, 130),
  dialog_background: scenery(ground, 342, 620, 210),
  hud_bg: scenery(ground, 370, 70, 26),
  dialog_banner: { size: [280, 32], draw: () => ribbon(ground) },
  image_rewards: { size: [300, 150], draw: () => goods(ground, false) },
  image_rewards_ads_free: { size: [300, 150], draw: () => goods(ground, true) },
  icon_vip: {
    size: [200, 80],
    // Letters stand 40 apart and are 37 wide, so the last ends at 195 of 200. The lists for height
    // and tilt hold one value for each of the three letters.
    draw: () =>
      crown(8, 8, 66) +
      Array.from('VIP', (letter, index) =>
        tile(78 + index * 40, [20, 24, 18][index]!, 37, letter, {
          material: materials.lastPlayed,
          turn: [-5, 3, 6][index]!,
        }),
      ).join(''),
  },
  header_free: {
    size: [137, 70],
    draw: () =>
      piece(rect(8, 10, 121, 46, 14), { face: ground.rows[0], back: ground.back, depth: 5, light: 0.7, lip: 2.5 }),
  },
  doober_image: { size: [60, 48], draw: ground.points },
  icon_level_complete: {
    size: [108, 116],
    draw: () => piece(outlines.hex(2, 0, 104, 108), { ...gold, depth: 8, light: 0.45, lip: 3.8 }),
  },
  season_otto: {
    size: [390, 220],
    // Otto is painted between the two rows, so the near one hides where he ends. Each row fades
    // out under a name of its own, or their masks would clash.
    draw: () =>
      ottoLight(20, 190) +
      shoreless('far', 390, 220, row(ground, 0, 390, 140, 220)) +
      otto(146) +
      shoreless('near', 390, 220, row(ground, 1, 390, 160, 221, 52)) +
      ground.spark(76, 104, 5) +
      ground.spark(318, 118, 5),
  },
});

/** What says the season's name. */
const signs = (ground: Ground) =>
  Object.entries(ground.words).flatMap(([language, text]): [string, Scene][] => {
    // English has no ending, the others do: `logo` and `logo_de`.
    const end = language === 'en' ? '' : `_${language}`;
    const logo = (width: number): Scene => ({
      size: [width, 96],
      // The tiles are fitted to the width. BLOOMS gets a side of about 38 in 284; in 390 there
      // would be room for 54, so the limit of 46 holds.
      draw: () =>
        afloat('far', width, 96, row(ground, 0, width, 44, 96, 26)) +
        word(text, width / 2, 10, sideIn(width, text)) +
        afloat('near', width, 96, row(ground, 1, width, 62, 96, 54)) +
        ground.spark(14, 22, 4) +
        ground.spark(width - 16, 14, 5),
    });
    return [
      [`logo${end}`, logo(284)],
      [`logo_wide${end}`, logo(390)],
      [`season_hero${end}`, { size: [390, 232], draw: () => hero(ground, text) }],
    ];
  });

/** The badge for finishing the season. */
const badge = ({ back, badge: glyph, ribbon: face, rows: [[light]] }: Ground): Scene => ({
  size: [90, 90],
  // Burst, plate and glyph share the middle 45 42. The gold rim is the same for each season; the
  // plate runs from the first colour of the far row to that of the ribbon.
  draw: () =>
    piece(outlines.burst(3, 0, 84, 84), { ...gold, depth: 5, light: 0.8, lip: 2.4 }) +
    piece(outlines.round(16, 13, 58, 58), { face: [light, face], back, light: 0.5, lip: 2 }) +
    sign(glyph, 25, 22, 40, { face: ['#FFFFFF', '#F4F0F8'], back, depth: 2, light: 0 }),
});

/** For seasons that bring no logo. */
const wordOfAny = { en: 'SEASON', de: 'SAISON', es: 'TEMPORADA', fr: 'SAISON', it: 'STAGIONE', pt: 'TEMPORADA' };
const genericLogos = Object.entries(wordOfAny).map(([language, text]): [string, Scene] => {
  // Long words shrink to fit 262 units: TEMPORADA gets about 27, while SEASON would get 40.4 and
  // stops at 40.
  const side = Math.min(40, 262 / (text.length * 1.08));
  // 142 is half the width. Taking half a side from 48 centres the tiles in the height of 96,
  // whatever their size.
  const draw = () => word(text, 142, 48 - side / 2, side) + drop(14, 22, 4) + drop(268, 14, 5) + drop(258, 80, 3);
  return [`logo_seasonpass_generic${language === 'en' ? '' : `_${language}`}`, { size: [284, 96], draw }];
});

/**
 * Names are put together here, as in `season_blooms_logo_pt` or `badge_season_tides`. A name that
 * came up twice would keep only its last scene. FLORES serves two languages, but the endings keep
 * both pictures.
 */
export const seasonScenes: Record<string, Scene> = Object.fromEntries([
  ...genericLogos,
  ...Object.entries(grounds).flatMap(([season, ground]) => [
    [`badge_season_${season}`, badge(ground)],
    ...[...Object.entries(picturesOf(ground)), ...signs(ground)].map(([name, scene]) => [
      `season_${season}_${name}`,
      scene,
    ]),
  ]),
]);
