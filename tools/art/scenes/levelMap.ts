/** The map of levels: its roads, the open books with what stands up in them, and what stands beside the road. */
import { lift, mix, tones, type Colour } from '../draw/colour.ts';
import { arm, head, ottoLight } from '../draw/otto.ts';
import { outlines, rect, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import type { Scene } from './index.ts';

type Cover = Readonly<{ face: Colour[]; back: Colour }>;
/**
 * Read by position, which keeps the table of stretches short.
 */
type PopUp = readonly [glyph: string, colour: Colour];
type Figure = Readonly<{
  glyph: string;
  colour: Colour;
  /**
   * The sign takes a square as wide as the shorter side allows and stands at the bottom; further
   * height stays free above it or holds the rope.
   */
  size: [width: number, height: number];
  /** On a rope from the picture's upper edge. */
  hangs?: boolean;
}>;
type Stretch = Readonly<{
  /** The colour of the books' covers. */
  cover: Colour;
  /** The colour of the road that has been walked. */
  road: Colour;
  /** What stands up in the books, the lowest level first. */
  popUps: readonly [PopUp, PopUp, PopUp, PopUp, PopUp];
  /**
   * The keys end up in the scenes' names, as in mapFigure01_plant, so renaming a key renames the
   * picture.
   */
  figures: Readonly<Record<string, Figure>>;
}>;

/**
 * Names and values are matched by position alone, so both lists have to be changed together.
 */
const [red, orange, gold, green, teal, blue, violet, pink, brown, grey] = [
  '#D6433F',
  '#E0560F',
  '#F2A21C',
  '#3E9150',
  '#1F8F96',
  '#1E7FB4',
  '#7544C2',
  '#CF3F79',
  '#A45A26',
  '#7A86A3',
] as const;

/** From the lowest to the highest. */
const stretches: readonly Stretch[] = [
  {
    cover: '#5247F1',
    road: '#9598DB',
    popUps: [
      ['map-trifold', gold],
      ['boat', red],
      ['mountains', teal],
      ['tent', orange],
      ['treasure-chest', brown],
    ],
    figures: {
      plant: { glyph: 'plant', colour: green, size: [197, 320] },
      lantern: { glyph: 'lamp-pendant', colour: gold, size: [159, 318], hangs: true },
      sign: { glyph: 'signpost', colour: brown, size: [143, 191] },
    },
  },
  {
    cover: '#C8711F',
    road: '#7FCBBB',
    popUps: [
      ['cowboy-hat', brown],
      ['cactus', green],
      ['sun-horizon', orange],
      ['pencil', gold],
      ['campfire', red],
    ],
    figures: {
      cactus: { glyph: 'cactus', colour: green, size: [190, 230] },
      dog: { glyph: 'dog', colour: brown, size: [150, 160] },
      leaves: { glyph: 'leaf', colour: '#9AA63C', size: [140, 150] },
    },
  },
  {
    cover: '#D0458F',
    road: '#D9A4EC',
    popUps: [
      ['heart', red],
      ['envelope-simple', pink],
      ['flower', violet],
      ['champagne', gold],
      ['music-notes', blue],
    ],
    figures: {
      rose: { glyph: 'flower-tulip', colour: pink, size: [180, 220] },
      roses: { glyph: 'flower', colour: violet, size: [160, 170] },
      leaves: { glyph: 'leaf', colour: green, size: [140, 150] },
    },
  },
  {
    cover: '#2F7D4F',
    road: '#F2CF6B',
    popUps: [
      ['magnifying-glass', blue],
      ['detective', brown],
      ['footprints', red],
      ['key', gold],
      ['bird', violet],
    ],
    figures: {
      branch: { glyph: 'tree-evergreen', colour: '#2F7D4F', size: [210, 260] },
      owl: { glyph: 'bird', colour: brown, size: [150, 160] },
      thicket: { glyph: 'tree', colour: '#3E8A5C', size: [190, 230] },
    },
  },
  {
    cover: '#FB534E',
    road: '#7DBAFF',
    popUps: [
      ['sailboat', blue],
      ['bird', violet],
      ['bank', gold],
      ['horse', brown],
      ['crown-simple', gold],
    ],
    figures: {
      sword_left: { glyph: 'sword', colour: '#C98B6C', size: [168, 351] },
      temple: { glyph: 'bank', colour: '#E3A983', size: [180, 190] },
      cypress: { glyph: 'tree-evergreen', colour: '#7FA35B', size: [150, 190] },
    },
  },
  {
    cover: '#7845F1',
    road: '#C4E26A',
    popUps: [
      ['alien', green],
      ['rocket', red],
      ['robot', grey],
      ['planet', orange],
      ['flying-saucer', teal],
    ],
    figures: {
      angler_right: { glyph: 'fish', colour: teal, size: [234, 226] },
      spaceship_left: { glyph: 'rocket', colour: '#8C6BE0', size: [247, 447] },
      planet: { glyph: 'planet', colour: '#E58AC0', size: [190, 190] },
    },
  },
  {
    cover: '#056373',
    road: '#F3DBD1',
    popUps: [
      ['brain', pink],
      ['armchair', brown],
      ['hamburger', gold],
      ['scales', teal],
      ['infinity', violet],
    ],
    figures: {
      sun: { glyph: 'sun', colour: gold, size: [231, 253] },
      cloud: { glyph: 'cloud', colour: '#D7F0F3', size: [200, 160] },
      scales: { glyph: 'scales', colour: '#3F95A2', size: [180, 190] },
    },
  },
  {
    cover: '#B93D3B',
    road: '#D1595E',
    popUps: [
      ['shield-chevron', blue],
      ['castle-turret', grey],
      ['crown', gold],
      ['scroll', brown],
      ['sword', teal],
    ],
    figures: {
      tower: { glyph: 'castle-turret', colour: '#A48F6A', size: [200, 230] },
      shield: { glyph: 'shield-chevron', colour: red, size: [150, 170] },
      flag: { glyph: 'flag-banner', colour: '#5E7FB0', size: [160, 180] },
    },
  },
  {
    cover: '#4A3AA8',
    road: '#8EE3C8',
    popUps: [
      ['ghost', grey],
      ['hourglass', gold],
      ['bed', red],
      ['house-line', teal],
      ['cat', brown],
    ],
    figures: {
      moon: { glyph: 'moon-stars', colour: '#F2CF6B', size: [200, 200] },
      ghost: { glyph: 'ghost', colour: '#D7D4F5', size: [160, 180] },
      tree: { glyph: 'tree', colour: '#544E9C', size: [210, 250] },
    },
  },
  {
    cover: '#AB52CC',
    road: '#2DBCCD',
    popUps: [
      ['magic-wand', violet],
      ['fire', orange],
      ['lamp', gold],
      ['anchor', blue],
      ['star', pink],
    ],
    figures: {
      hook: { glyph: 'anchor', colour: '#5E7FB0', size: [241, 280] },
      wand: { glyph: 'magic-wand', colour: '#9C5BD0', size: [170, 180] },
      crystal: { glyph: 'diamond', colour: '#2DBCCD', size: [150, 170] },
    },
  },
];

/**
 * Pads to two places, 3 to 03, while 50 stays as it is.
 */
const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The half of an open book on one side of its gutter, which is at x = 0. */
const page = (mirror: 1 | -1) =>
  `<g transform="scale(${mirror} 1)">` +
  piece('M0 14C18 -3 52 -6 92 3Q96 4 96 8V56Q96 60 92 59C54 51 20 54 0 70Z', {
    face: ['#FFFFFF', '#F6ECDA'],
    light: 0,
  }) +
  `<linearGradient id="g${mirror}"><stop stop-color="#8A6A4A" stop-opacity=".42"/><stop offset="1" stop-color="#8A6A4A" stop-opacity="0"/></linearGradient>` +
  `<path d="M0 14C8 6 19 1 30 -1V55C18 57 8 62 0 70Z" fill="url(#g${mirror})"/></g>`;

/**
 * Drawn about the gutter at x = 0, so callers place the book by its middle. The cover reaches 105
 * to either side and the pages 96, which leaves a border of 9. The strip of page edges lies
 * between cover and pages. The two pages name their gradients g1 and g-1, so that no id occurs
 * twice in the book.
 */
const openBook = (cover: Cover) =>
  piece(
    'M0 17C22 5 60 2 101 10Q105 11 105 15V66Q105 71 100 70C60 62 22 64 4 76Q0 79 -4 76C-22 64 -60 62 -100 70Q-105 71 -105 66V15Q-105 11 -101 10C-60 2 -22 5 0 17Z',
    { ...cover, depth: 7, light: 0.3 },
  ) +
  '<path d="M0 74C20 58 54 55 96 63V60C54 51 20 54 0 70C-20 54 -54 51 -96 60V63C-54 55 -20 58 0 74Z" fill="#D9C29C"/>' +
  page(1) +
  page(-1);

/**
 * The content is scaled first and then moved, so x and y count in the picture's own units. The
 * pop-up's book, 210 wide at a scale of 0.76 about x = 85, spans roughly 5 to 165.
 */
const placed = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

const coverOf = (colour: Colour): Cover => {
  const { back, face } = tones(colour);
  return { face, back };
};

/** Paper that stands up when the book is opened. */
const kPopUp = 74;
/**
 * The first argument is the colour of the book's cover, the second pairs the glyph with its own
 * colour.
 */
const popUpBook = (cover: Colour, [glyph, colour]: PopUp): Scene => ({
  size: [170, 142],
  // The sign follows the book and so stands before it. Its square runs from 48 to 122 across and
  // from about 18 to 92 down, so its foot lies on the pages, a little below the gutter's upper end
  // at about 85. The white rim sets it off from the cover.
  draw: () => {
    const { back, face } = tones(colour);
    const paper = { face, back, depth: 5, light: 0.5, lip: 2, rim: '#FFFFFF', rimWidth: 3.4 };
    return (
      placed(85, 74, 0.76, openBook(coverOf(cover))) + sign(glyph, 85 - kPopUp / 2, 86 - kPopUp * 0.92, kPopUp, paper)
    );
  },
});

/** Not reached yet: shut, with a strap round it. */
const shutBook: Scene = {
  size: [130, 112],
  // Built from the back to the front: rear cover, page edges, front cover, the crease beside the
  // spine, and the strap. The strap runs from 12 to 92 and so crosses the page edges below the
  // front cover too, which ends at 78. The group turns as a whole about the middle of the box.
  draw: () =>
    '<g transform="rotate(-5 65 56)">' +
    piece(rect(12, 20, 106, 70, 11), { face: ['#A97F68'], back: '#8C6450', depth: 6, light: 0 }) +
    `<path d="${rect(18, 74, 97, 16, 4)}" fill="#FFFAF0"/><path d="M20 80H112M20 85H112" stroke="#E0CBB0" stroke-width="1.800"/>` +
    piece(rect(12, 14, 106, 64, 11), { face: ['#FFF6EC', '#E9D3C1'], back: '#B48B72', light: 0.8, lip: 2.4 }) +
    '<path d="M26 15V77" stroke="#B48B72" stroke-opacity=".5" stroke-width="3"/>' +
    piece(rect(90, 12, 13, 80, 3), { face: ['#C99A7E', '#A97458'], back: '#7E503A', depth: 2, light: 0.3 }) +
    '</g>',
};

/** One level of the road, from the middle round the book on the left and back. It reaches into its neighbours a little. */
const kRoad = 'M171 269L167 268C67 242 22 204 26 146S67 50 167 24L171 23';
/**
 * The marks are further attributes for the white line in the middle. They have to start with a
 * space, because they are put straight behind another attribute.
 */
const road = (face: Colour, back: Colour, marks: string): Scene => ({
  size: [190, 292],
  // The path starts at 171, 269 and ends at 171, 23, straight above. Pieces set 246 apart
  // therefore meet end to end, and the 23 left over at the top and at the bottom of the box are
  // where neighbours overlap.
  draw: () => {
    const line = (colour: Colour, width: number, more = '') =>
      `<path d="${kRoad}" fill="none" stroke="${colour}" stroke-width="${width}"${more}/>`;
    // One path is stroked three times: the back colour 6 lower as an edge, the road itself, then
    // the marks. Round caps lengthen each dash by 5, so "9 15" shows dashes of 14 and ".1 15"
    // shows dots, both with gaps of 10.
    return (
      line(back, 30, ' transform="translate(0 6)"') +
      line(face, 30) +
      line('#FFFFFF', 5, ` stroke-linecap="round"${marks}`)
    );
  },
});

/**
 * Room kept below a figure, and half of it on either side when the width is the shorter measure.
 */
const kGap = 10;
/** Cut out of paper like what stands in the books, and paler. */
const figure = ({ colour, glyph, hangs, size }: Figure): Scene => ({
  size,
  draw: () => {
    const [width, height] = size;
    // The lantern of 159 by 318 gets a side of 149 and stands at 5, 159.
    const side = Math.min(width, height) - kGap;
    const pale = mix(colour, '#FFFFFF', 0.22);
    // Ends kGap below the top of the sign's square, for the lantern at 169 instead of 159, so that
    // rope and glyph overlap. The sign is painted afterwards and hides the end.
    const rope = `<path d="M${width / 2} 0V${round(height - side)}" stroke="${lift(colour, -0.35)}" stroke-width="5"/>`;
    return (
      (hangs ? rope : '') +
      sign(glyph, (width - side) / 2, height - side - kGap, side, {
        face: [mix(pale, '#FFFFFF', 0.3), pale],
        back: lift(pale, -0.28),
        depth: 6,
        light: 0.5,
        lip: 2.4,
      })
    );
  },
});

/** Behind the level on a player's picture. */
const emblem = (colour: Colour): Scene => ({
  size: [44, 26],
  // A radius of 9.5 on a height of 19 gives fully round ends. The 3 left free on each side hold
  // the rim, which is 1.6 wide.
  draw: () =>
    piece(rect(3, 2, 38, 19, 9.5), {
      face: [mix(colour, '#FFFFFF', 0.7), mix(colour, '#FFFFFF', 0.2)],
      back: lift(colour, -0.35),
      depth: 2.5,
      light: 0.8,
      lip: 1.4,
      rim: '#FFFFFF',
      rimWidth: 1.6,
    }),
});

/**
 * A star with four points around x, y, each r away from the middle.
 */
const sparkle = (x: number, y: number, r: number, fill: Colour) => {
  // The curves between the points are drawn in towards this offset, about 2 for r = 9. A smaller
  // share makes the star thinner.
  const k = round(r * 0.22);
  return `<path d="M${x} ${y - r}Q${x + k} ${y - k} ${x + r} ${y}Q${x + k} ${y + k} ${x} ${y + r}Q${x - k} ${y + k} ${x - r} ${y}Q${x - k} ${y - k} ${x} ${y - r}Z" fill="${fill}"/>`;
};

/** The new level's book, in Otto's arms. The app writes on its pages. */
const newBook: Scene = {
  size: [390, 290],
  // The order puts the book into the arms: the upper arms and the head come first, the book covers
  // them, and the forearms are laid over its edges. Each forearm starts at 17, 212 or 373, 212,
  // about where an upper arm ended, and the patches hide these joints. Left and right mirror each
  // other about x = 195, so a point that moves on one side has to move on the other.
  draw: () =>
    ottoLight(30, 330) +
    arm([150, 140, 84, 128, 12, 150, 17, 214], 36, 25) +
    arm([240, 140, 306, 128, 378, 150, 373, 214], 36, 25) +
    head(195, 14, 156, 'glad') +
    placed(195, 148, 1.56, openBook({ face: ['#FF8674', '#E8483F'], back: '#8E1F2E' })) +
    arm([17, 212, 18, 244, 50, 250, 66, 226], 25, 14, -1) +
    arm([373, 212, 372, 244, 340, 250, 324, 226], 25, 14, 1) +
    // Where each arm comes round the book, its two halves become one.
    '<path d="M5 207H29.400V219H5ZM360.600 207H385V219H360.600Z" fill="url(#skin)"/>' +
    sparkle(40, 96, 9, '#FFE89A') +
    sparkle(344, 74, 7, '#FFFFFF') +
    sparkle(322, 122, 5, '#FFE89A') +
    sparkle(70, 50, 5, '#FFFFFF'),
};

/** A hill of clouds: stretches of the map end in it. */
const clouds: Scene = {
  size: [414, 150],
  draw: () => {
    // Each puff is its middle across, its height and its radius; 40 is added to the height later.
    // The second has its middle at 52, 80 and spans 4 to 100. The outermost reach past both edges
    // of the box, so the hill does not end within the picture.
    const puffs = [
      [-30, 52, 60],
      [52, 40, 48],
      [128, 56, 56],
      [206, 36, 52],
      [286, 54, 58],
      [362, 38, 54],
      [430, 58, 50],
    ] as const;
    // All circles become one path together with the ground, and the piece is shaded as a whole. As
    // pieces of their own, each puff would get its own edge across its neighbours.
    const bank = puffs.map(([x, y, r]) => outlines.round(x - r, y + 40 - r, 2 * r, 2 * r)).join('');
    return piece(`${bank}M-20 60H434V110H-20Z`, { face: ['#FFFFFF', '#F6F1FB'], back: '#D9CFE6', depth: 6, light: 0 });
  },
};

export const levelMapScenes: Record<string, Scene> = {
  levelBookShut: shutBook,
  levelMapClouds: clouds,
  newBook,
  roadAhead: road('#FFF1E0', '#E3B597', ' stroke-opacity=".75" stroke-dasharray=".1 15"'),
  ...Object.fromEntries(
    stretches.flatMap(({ cover, figures, popUps, road: colour }, place): [string, Scene][] => {
      // Stretches count from 1: the second gives road02, emblem02 and mapFigure02_cactus.
      const number = twoDigits(place + 1);
      // Books are numbered on through all stretches, so the second holds levelBook06 to
      // levelBook10. The factor of 5 relies on five pop-ups in each stretch, which the type of
      // popUps demands. Reordering the stretches renumbers their pictures.
      return [
        [`road${number}`, road(colour, lift(colour, -0.36), ' stroke-opacity=".95" stroke-dasharray="9 15"')],
        [`emblem${number}`, emblem(colour)],
        ...popUps.map((popUp, index): [string, Scene] => [
          `levelBook${twoDigits(place * 5 + index + 1)}`,
          popUpBook(cover, popUp),
        ]),
        ...Object.entries(figures).map(([name, each]): [string, Scene] => [`mapFigure${number}_${name}`, figure(each)]),
      ];
    }),
  ),
};
