/** What the game server sends along with a collection: twelve pictures for each, and the stickers of Orbit. */
import { arm, head, ottoLight, seat, type Mood } from '../draw/otto.ts';
import { outlines, rect, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { ball, planet, ringed } from '../draw/planets.ts';
import { sign } from '../draw/sign.ts';
import { tile } from '../draw/tile.ts';
import type { Scene } from './index.ts';

/**
 * Coordinates go into the markup exactly as given, so callers that compute them also decide on
 * their rounding.
 */
const dot = (x: number, y: number, r: number, fill: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" fill-opacity="${opacity}"/>`;
/**
 * The four tips lie r away from the centre. The control points between them lie only 0.22 r away
 * on each axis, which pulls the sides inwards: for r 6 that is about 1.3. A larger factor makes
 * the star plumper.
 */
const spark = (x: number, y: number, r: number, fill = '#fff') => {
  const k = round(r * 0.22);
  const [left, right, top, bottom] = [x - r, x + r, y - r, y + r].map(round);
  return `<path d="M${x} ${top}Q${x + k} ${y - k} ${right} ${y}Q${x + k} ${y + k} ${x} ${bottom}Q${x - k} ${y + k} ${left} ${y}Q${x - k} ${y - k} ${x} ${top}Z" fill="${fill}"/>`;
};

/**
 * All that differs from one collection to the next. The pictures and logos below take a Ground and
 * draw from nothing else that belongs to one collection.
 */
interface Ground {
  /** In tiles, by language. */
  words: Record<string, string>;
  /** Behind dialogs, from top to bottom. */
  sky: [string, string];
  /** The hills under the head of the screen. The near one goes on as the screen's own ground. */
  hills: [far: string, near: string];
  /**
   * Its back colour also serves as the edge of the white cell in the introduction, not just of the
   * ribbons.
   */
  ribbon: { face: string[]; back: string };
  /**
   * The back is used three times: for the coin's edge, at 40% for the rim around the disc, and
   * behind the glyph. The glyph 'star' selects an outline of its own in coin(); other names go to
   * sign().
   */
  coin: { face: string[]; back: string; disc: string; glyph: string };
  /** What is in the air over the hills. */
  air: () => string;
  /** Behind and before the word. */
  around: () => [behind: string, before: string];
}

/**
 * Built once on loading and shared by the air of orbit and snowday. Places are in the units of the
 * lobby header, 390 by 176. The radius runs through 1.1, 1.25, 1.4 and 1.55 by index, so that
 * neighbours in the list differ in size.
 */
const stars = [
  [52, 96],
  [84, 66],
  [128, 14],
  [176, 30],
  [236, 12],
  [282, 34],
  [318, 92],
  [344, 62],
  [372, 110],
  [28, 128],
  [110, 40],
  [212, 44],
  [364, 28],
  [10, 24],
]
  .map(([x, y], index) => dot(x!, y!, 1.1 + (index % 4) * 0.15, '#fff', 0.75))
  .join('');

/**
 * Depth grows with the size, so small glyphs don't look thicker than large ones: size 44 gets
 * 2.64, size 16 gets 0.96.
 */
const floating = (
  glyph: string,
  places: readonly [x: number, y: number, size: number][],
  face: string[],
  back: string,
) => places.map(([x, y, size]) => sign(glyph, x, y, size, { face, back, depth: size * 0.06, light: 0.5 })).join('');

/**
 * Each key becomes part of the scene names, as in collection_orbit_logo. A new entry therefore
 * yields a full set without further code: ten pictures and two logos for each language in its
 * words.
 */
const grounds: Record<string, Ground> = {
  orbit: {
    words: { en: 'ORBIT', de: 'ORBIT', es: 'ORBITA', fr: 'ORBITE', it: 'ORBITA', pt: 'ORBITA' },
    sky: ['#6A42C4', '#35208A'],
    hills: ['#6B3391', '#2B1D6B'],
    ribbon: { face: ['#8A6BEA', '#5A3AB8'], back: '#1E0F5C' },
    coin: { face: ['#C9B4FF', '#8257E0'], back: '#45228F', disc: '#9A74EE', glyph: 'star' },
    // Places in air() count in the lobby header's 390 by 176. The hills are painted afterwards and
    // cover whatever hangs too low.
    air: () =>
      stars +
      spark(48, 52, 6) +
      spark(300, 112, 5, '#FFD9EC') +
      ringed(347, 118, 15, ['#7FE3E0', '#2A8FB8'], '#1A4C80', '#FFD08A') +
      planet(46, 116, 13, ['#FFC9A0', '#F0746A'], '#8E2F5E'),
    // Places in around() count in the logo's box of 236 by 86, not in that of the header.
    around: () => {
      // Sweep 1 runs over the top and sweep 0 along the bottom. The ends lie slightly farther
      // apart than the radii 112 and 24 allow, so SVG enlarges both arcs alike to exactly half an
      // ellipse. That is why the two halves meet without a kink. Moving an end point closer would
      // break this.
      const ring = (sweep: 0 | 1, colour: string, width: number) =>
        `<path d="M6 50A112 24 0 0 ${sweep} 230 36" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
      // The upper half goes behind the tiles and the lower one before them, so the ring seems to
      // run around the word. The front half is laid twice, dark and wide, then light and two units
      // higher, which leaves a dark edge below.
      return [
        ring(1, '#FF9AC4', 5),
        ring(0, '#7A2C63', 6.5) +
          `<g transform="translate(0 -2)">${ring(0, '#FFB3D3', 5)}</g>` +
          planet(206, 59, 11, ['#FFE89A', '#FF9E3D'], '#A8481A') +
          spark(16, 14, 8, '#FFE89A') +
          spark(222, 10, 6),
      ];
    },
  },
  picnic: {
    words: { en: 'PICNIC', de: 'PICKNICK', es: 'PICNIC', fr: 'PIQUENIQUE', it: 'PICNIC', pt: 'PIQUENIQUE' },
    sky: ['#FFF3C9', '#CDEBB4'],
    hills: ['#A9D98A', '#EAF6DA'],
    ribbon: { face: ['#5FB069', '#2C8440'], back: '#13502A' },
    coin: { face: ['#FFB0A0', '#E8483F'], back: '#8E1F2E', disc: '#F47A6C', glyph: 'flower' },
    air: () =>
      floating(
        'cloud',
        [
          [22, 62, 44],
          [300, 84, 44],
        ],
        ['#FFFFFF', '#EAF4FB'],
        '#BBD3E4',
      ) +
      floating('sun', [[322, 70, 36]], ['#FFE89A', '#FFB62B'], '#C97A12') +
      floating(
        'flower',
        [
          [34, 112, 24],
          [326, 116, 22],
          [78, 124, 16],
        ],
        ['#FFC7DB', '#F2789F'],
        '#A83565',
      ),
    // Nothing lies behind the word here, but the empty first entry has to stay, because logo()
    // takes the pair by position.
    around: () => [
      '',
      floating(
        'butterfly',
        [
          [2, 0, 30],
          [206, 52, 26],
        ],
        ['#FFD873', '#F2A21C'],
        '#A0600C',
      ),
    ],
  },
  harbour: {
    words: { en: 'HARBOUR', de: 'HAFEN', es: 'PUERTO', fr: 'PORT', it: 'PORTO', pt: 'PORTO' },
    sky: ['#2E8FB8', '#15507E'],
    hills: ['#1D6E9E', '#0F3F66'],
    ribbon: { face: ['#FF8674', '#E8483F'], back: '#8E1F2E' },
    coin: { face: ['#9BE0F0', '#2A8FB8'], back: '#145A74', disc: '#54B8D6', glyph: 'anchor' },
    air: () =>
      floating(
        'sailboat',
        [
          [30, 98, 38],
          [326, 102, 32],
        ],
        ['#FFFFFF', '#DCEBF7'],
        '#5E86A8',
      ) +
      floating(
        'bird',
        [
          [64, 66, 20],
          [318, 62, 24],
        ],
        ['#FFFFFF', '#E4EEF6'],
        '#6F93AE',
      ),
    around: () => [
      '',
      floating(
        'anchor',
        [
          [0, 50, 30],
          [206, 0, 28],
        ],
        ['#FFE28A', '#FFB02A'],
        '#A85A0A',
      ),
    ],
  },
  snowday: {
    words: { en: 'SNOW', de: 'SCHNEE', es: 'NIEVE', fr: 'NEIGE', it: 'NEVE', pt: 'NEVE' },
    sky: ['#5C7FD0', '#2B4488'],
    hills: ['#7F9FE0', '#26376F'],
    ribbon: { face: ['#7CCBDD', '#3D8FC4'], back: '#123F73' },
    coin: { face: ['#FFFFFF', '#BFD8F2'], back: '#5B7FB0', disc: '#D9E8FA', glyph: 'snowflake' },
    // The stars come first, so that the trees stand in front of them.
    air: () =>
      stars +
      floating(
        'tree-evergreen',
        [
          [24, 94, 46],
          [62, 108, 32],
          [322, 92, 48],
        ],
        ['#8FD0B0', '#3D8F72'],
        '#164C3C',
      ),
    around: () => [
      '',
      floating(
        'snowflake',
        [
          [2, 2, 28],
          [208, 50, 24],
        ],
        ['#FFFFFF', '#D9E8FA'],
        '#5B7FB0',
      ),
    ],
  },
};

/**
 * Turns and lifts are both read with index % 5, so each list needs five entries. From the sixth
 * letter on the pattern repeats, as in PIQUENIQUE.
 */
const turns = [-7, 4, -3, 5, -5];
const lifts = [24, 17, 21, 15, 19];

/** The collection's name in tiles, in a box of 236 by 86. */
function logo({ around }: Ground, text: string): string {
  // Short words keep a step of 40, longer ones share 206 units. ORBIT would get 41.2 and is held
  // at 40; PIQUENIQUE gets 20.6.
  const step = Math.min(40, 206 / text.length);
  // The rest of the step is the gap between tiles. The largest step, 40, gives a side of 37, the
  // number on which the lifts below are based.
  const side = step * 0.925;
  // Centres the row on 118, half of the box. The last term moves it by half a gap, since the gap
  // after the last tile doesn't show. For ORBIT: 118 - 100 + 1.5 = 19.5, and the last tile ends at
  // 216.5, just as far from the right edge.
  const left = 118 - (text.length * step) / 2 + (step - side) / 2;
  // Smaller tiles move down by half of what they lack to 37. Their centres thus stay at lift +
  // 18.5, however long the word is.
  const letters = Array.from(text, (letter, index) =>
    tile(left + index * step, lifts[index % 5]! + (37 - side) / 2, side, letter, { turn: turns[index % 5]! }),
  );
  const [behind, before] = around();
  return behind + letters.join('') + before;
}

/**
 * Drawn in a box of 60 and then scaled, so x and y are the upper left corner and size is the width
 * of that box. The turn, in degrees, applies first and around the box's middle, so it doesn't
 * shift the coin.
 */
const coin = ({ coin: { back, disc, face, glyph } }: Ground, x: number, y: number, size: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) scale(${round(size / 60)}) rotate(${turn} 30 30)">${[
    piece(ball(30, 28, 27), { face, back, depth: 5, light: 0.85, lip: 2.4 }),
    dot(30, 28, 20.5, back, 0.4),
    dot(30, 29, 20, disc),
    glyph === 'star'
      ? piece(outlines.star(15.5, 13, 29, 29), { face: ['#FFF3C4', '#FFC23C'], back, depth: 3, light: 0.85, lip: 1.6 })
      : sign(glyph, 14, 12, 32, { face: ['#FFF3C4', '#FFC23C'], back, depth: 2.4, light: 0.7 }),
  ].join('')}</g>`;

/**
 * Shared by the fading beams and by the lit card, so a change affects both.
 */
const kRays = 18;
/** Beams out of one point, fading on their way. */
function rays(x: number, y: number, reach: number, opacity: number): string {
  // Each beam fills the middle half of its slice. With 18 slices of 20 degrees the first runs from
  // 5 to 15 degrees, and beams and gaps are equally wide.
  const beams = Array.from({ length: kRays }, (_, index) => {
    const point = (turn: number) => {
      const angle = (2 * Math.PI * turn) / kRays;
      return `${round(x + reach * Math.cos(angle))} ${round(y + reach * Math.sin(angle))}`;
    };
    return `M${x} ${y}L${point(index + 0.25)}L${point(index + 0.75)}Z`;
  });
  // The gradient is measured in the picture's own units, so it starts exactly where the beams
  // meet. It reaches zero at their far ends, which hides the straight edges there. The id is
  // fixed, so a picture should hold only one set of rays.
  return (
    `<radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${reach}"><stop offset=".1" stop-color="#FFE296" stop-opacity="${opacity}"/><stop offset="1" stop-color="#FFE296" stop-opacity="0"/></radialGradient>` +
    `<path d="${beams.join('')}" fill="url(#beam)"/>`
  );
}

/**
 * Has a fixed id as well: one glow per picture.
 */
const glow = (x: number, y: number, reach: number) =>
  `<radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${reach}"><stop stop-color="#FFBEDC" stop-opacity=".34"/><stop offset="1" stop-color="#FFBEDC" stop-opacity="0"/></radialGradient><circle cx="${x}" cy="${y}" r="${reach}" fill="url(#glow)"/>`;

/**
 * Leaves two units free at each side, one above and four below, the latter for the depth of 3.
 */
const ribbonOf = ({ ribbon }: Ground, width: number, height: number) =>
  piece(outlines.ribbon(2, 1, width - 4, height - 5), { ...ribbon, depth: 3, light: 0.4, lip: 1.4 });

/**
 * Size, ground and the centre of the light in the dialog all come from here, so they change
 * together.
 */
const kSky = { width: 335, height: 240 };

const picturesOf = (ground: Ground): Record<string, Scene> => ({
  lobby_header_bg: {
    size: [390, 176],
    // The air comes first, then the far hill, whose 75% lets a little of it through, then the near
    // one. The near hill reaches to 177, one unit past the edge, so that no seam shows below.
    draw: () =>
      ground.air() +
      `<path d="M0 150Q46 126 104 144T214 138T318 146T390 132V176H0Z" fill="${ground.hills[0]}" fill-opacity=".75"/>` +
      `<path d="M0 164Q60 146 128 158T262 154T390 160V177H0Z" fill="${ground.hills[1]}"/>`,
  },
  capstone_innercell_bg: { size: [366, 200], draw: () => glow(70, 72, 96) + rays(70, 72, 186, 0.24) },
  banner_capstone_reward: { size: [190, 30], draw: () => ribbonOf(ground, 190, 30) },
  banner_collection_items_section: {
    size: [390, 50],
    // The heights cycle through 8, 23 and 38.
    draw: () => [20, 92, 160, 214, 372].map((x, index) => dot(x, 8 + (index % 3) * 15, 1.2, '#fff', 0.4)).join(''),
  },
  dialog_background: {
    size: [kSky.width, kSky.height],
    // The glow sits on the upper edge, so only its lower half shows. The rays start at 90 and run
    // out of the picture on all sides.
    draw: () =>
      `<linearGradient id="sky" x2=".4" y2="1"><stop stop-color="${ground.sky[0]}"/><stop offset="1" stop-color="${ground.sky[1]}"/></linearGradient>` +
      `<rect width="${kSky.width}" height="${kSky.height}" fill="url(#sky)"/>` +
      glow(kSky.width / 2, 0, 150) +
      rays(kSky.width / 2, 90, 260, 0.22),
  },
  dialog_banner: { size: [218, 26], draw: () => ribbonOf(ground, 218, 26) },
  collection_ftue_overlay_pgl_sc_cell: {
    size: [300, 84],
    draw: () =>
      piece(rect(3, 3, 294, 74, 16), { face: ['#FFFFFF', '#F3EEFB'], back: ground.ribbon.back, depth: 4, light: 0.8 }) +
      `<path d="${rect(20, 20, 150, 12, 6)}${rect(20, 46, 180, 14, 7)}" fill="#DCD4EC"/>` +
      `<path d="${rect(20, 46, 180, 14, 7)}" fill="#FF9E3D"/>` +
      coin(ground, 224, 12, 52),
  },
  icon_collection_coin: { size: [60, 62], draw: () => coin(ground, 0, 0, 60) },
  icon_collection_coin_pack: {
    size: [120, 92],
    // The large coin comes last and overlaps the two tilted ones.
    draw: () => coin(ground, 0, 30, 54, -14) + coin(ground, 64, 30, 54, 12) + coin(ground, 29, 0, 62),
  },
  icon_ftue_arrow: {
    size: [40, 48],
    draw: () =>
      sign('arrow-fat-down', 0, 2, 40, { face: ['#FFE28A', '#FFB02A'], back: '#A85A0A', depth: 3, light: 0.8 }),
  },
});

const logos = (ground: Ground) =>
  Object.entries(ground.words).flatMap(([language, text]): [string, Scene][] => {
    // English is the default and has no suffix; the others get one, as in logo_de. The header logo
    // is the same drawing at .674: 236 becomes about 159, and 29 from the left centres that in
    // 217.
    const end = language === 'en' ? '' : `_${language}`;
    return [
      [`logo${end}`, { size: [236, 86], draw: () => logo(ground, text) }],
      [
        `collection_overlay_header_logo${end}`,
        { size: [217, 58], draw: () => `<g transform="translate(29 0) scale(.674)">${logo(ground, text)}</g>` },
      ],
    ];
  });

/**
 * Blurs the shape's alpha and then steepens it: values below about 0.07 become empty and those
 * above about 0.14 solid, which gives a fatter shape with a firm edge. That shape is filled with
 * white and laid under the drawing. The filter region is 20% larger on each side, or the rim would
 * be cut off.
 */
const whiteRim =
  '<filter id="rim" color-interpolation-filters="sRGB" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur in="SourceAlpha" stdDeviation="2.2"/><feComponentTransfer><feFuncA type="linear" slope="14" intercept="-1"/></feComponentTransfer><feComposite in2="SourceAlpha" operator="over" result="fat"/><feFlood flood-color="#fff"/><feComposite in2="fat" operator="in" result="white"/><feMerge><feMergeNode in="white"/><feMergeNode in="SourceGraphic"/></feMerge></filter>';

/**
 * The glass is nearly clear, so the head drawn before it stays visible. The gleam is an arc at the
 * upper left, about three quarters of the radius from the centre.
 */
const helmet = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#CFEFFF" fill-opacity=".07" stroke="#F2FAFF" stroke-width="3.4"/>` +
  `<path d="M${x - r * 0.72} ${y - r * 0.18}A${r * 0.76} ${r * 0.76} 0 0 1 ${x - r * 0.16} ${y - r * 0.72}" fill="none" stroke="#fff" stroke-opacity=".95" stroke-width="4.6" stroke-linecap="round"/>`;

/** Otto on a journey, with what he says in tiles. */
const astronaut = (mood: Mood, word: string): Scene => ({
  size: [120, 120],
  draw: () => {
    // Four letters keep a side of 22; DREAM gets 104 / 5 = 20.8, so that its row still fits within
    // 120.
    const side = Math.min(22, 104 / word.length);
    const left = 60 - (word.length * (side + 1)) / 2;
    const letters = Array.from(word, (letter, index) => {
      const isOdd = index % 2 === 1;
      return tile(left + index * (side + 1), isOdd ? 92 : 90, side, letter, { turn: isOdd ? 6 : -6 });
    });
    // Otto's light stays outside the group and so gets no white rim. Within it the order is the
    // layering: blue backdrop, head, glass of the same centre and radius, then the collar over the
    // glass's lower edge, and the word in front.
    return [
      ottoLight(10, 110),
      whiteRim,
      '<g filter="url(#rim)">',
      arm([84, 62, 106, 70, 108, 44, 102, 30], 12, 7, 1),
      arm([36, 62, 14, 70, 12, 44, 18, 30], 12, 7, -1),
      seat(60, 68, 50),
      dot(60, 40, 35, '#9CCBF2'),
      head(60, 17, 50, mood),
      helmet(60, 40, 35),
      piece(rect(33, 68, 54, 10, 5), { face: ['#FFFFFF', '#CFD8EC'], back: '#7F8CB0', depth: 2.4, light: 0 }),
      ...letters,
      '</g>',
    ].join('');
  },
});

/** The ground of cards for which the coins suffice, whatever the collection. */
const litCard: Scene = {
  size: [116, 160],
  draw: () => {
    // Takes radians, unlike its namesake in rays(), which takes a number of slices. The reach of
    // 130 exceeds the distance to the farthest corners, about 117, so no beam ends within the
    // card.
    const point = (turn: number) => `${round(58 + 130 * Math.cos(turn))} ${round(58 + 130 * Math.sin(turn))}`;
    const beams = Array.from({ length: kRays }, (_, index) => {
      const slice = (2 * Math.PI) / kRays;
      return `M58 58L${point((index + 0.25) * slice)}L${point((index + 0.75) * slice)}Z`;
    });
    return (
      '<linearGradient id="lit" x2="0" y2="1"><stop stop-color="#FFF6DD"/><stop offset="1" stop-color="#FFDF9F"/></linearGradient>' +
      `<rect width="116" height="160" fill="url(#lit)"/><path d="${beams.join('')}" fill="#fff" fill-opacity=".62"/>`
    );
  },
};

/**
 * Pairs of name and scene. On equal names the last would win silently, so the prefix with the
 * collection's key keeps the sets apart.
 */
export const collectionScenes: Record<string, Scene> = Object.fromEntries([
  ['litCollectionCard', litCard],
  ['sticker_zoom', astronaut('glad', 'ZOOM')],
  ['sticker_ooh', astronaut('wow', 'OOH')],
  ['sticker_dream', astronaut('sleepy', 'DREAM')],
  ...Object.entries(grounds).flatMap(([collection, ground]) =>
    [...Object.entries(picturesOf(ground)), ...logos(ground)].map(([name, scene]) => [
      `collection_${collection}_${name}`,
      scene,
    ]),
  ),
]);
