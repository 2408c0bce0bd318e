/** Players without a photograph: one head, eight hair cuts, few features. Drawn in a box of 100. */
import type { Colour } from './colour.ts';

/** What lies behind the head and what lies on it. */
type Hair = [behind: string, before: string];

/**
 * `more` is pasted straight after the fill, so it has to begin with a space.
 */
const shape = (d: string, fill: Colour, more = '') => `<path d="${d}" fill="${fill}"${more}/>`;
const balls = (places: number[][], fill: Colour) =>
  places.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`).join('');

/**
 * Centre and radius of each ball. The places mirror each other about x = 50 and reach down beside
 * the cheeks, where the skull later hides their inner parts.
 */
const CURLS_BEHIND = [
  [30, 30, 13],
  [42, 20, 13],
  [58, 20, 13],
  [70, 30, 13],
  [75, 44, 11],
  [25, 44, 11],
  [24, 57, 9],
  [76, 57, 9],
];
const CURLS_BEFORE = [
  [37, 29, 8],
  [47, 25, 8],
  [58, 26, 8],
  [66, 32, 7],
];
/**
 * Used twice by the cap: once in its own colour and once as a dark tint on top, which sets the
 * peak off from the crown.
 */
const PEAK = 'M26 37C40 33 64 33 84 40C86 43 84 45 81 45C64 39 42 39 28 43C24 42 24 39 26 37Z';

/**
 * Each cut returns two layers, since the head goes between them: the first is drawn before the
 * shirt and skull, the second after the face. A cut with nothing behind the head gives an empty
 * string there, so that the pair keeps its order.
 */
const cuts = {
  bob: c => [
    shape('M22 62C16 30 32 14 50 14S84 30 78 62C77 70 70 74 66 70L66 40H34L34 70C30 74 23 70 22 62Z', c),
    shape('M30 44C30 26 42 20 54 21C66 22 72 32 71 44C62 42 54 37 50 30C46 38 38 43 30 44Z', c),
  ],
  bun: c => [
    `<circle cx="50" cy="12" r="11" fill="${c}"/>${shape('M26 50C24 28 36 17 50 17S76 28 74 50Z', c)}`,
    shape('M29 46C29 28 40 20 50 20S71 28 71 46C68 36 60 30 50 30S32 36 29 46Z', c),
  ],
  curls: c => [balls(CURLS_BEHIND, c), balls(CURLS_BEFORE, c)],
  quiff: c => [
    shape('M28 46C26 30 34 22 50 22S74 30 72 46Z', c),
    shape('M28 45C25 26 36 12 56 13C70 14 78 24 73 45C72 38 69 34 66 32C54 36 40 34 34 31C31 35 29 39 28 45Z', c),
  ],
  long: c => [
    shape('M20 92C18 70 22 60 23 46C24 26 36 14 50 14S76 26 77 46C78 60 82 70 80 92Z', c),
    shape('M29 48C28 30 38 20 50 20S72 30 71 48C66 44 62 36 60 29C54 36 40 40 29 48Z', c),
  ],
  // Here the colour is that of the cloth. In the front layer the second subpath lies inside the
  // first, and the evenodd rule turns it into the opening for the face; without that rule the
  // cloth would cover eyes and mouth.
  scarf: c => [
    shape('M18 98C18 78 22 70 22 48C22 26 35 13 50 13S78 26 78 48C78 70 82 78 82 98Z', c),
    shape(
      'M50 20C34 20 27 32 28 48C29 64 38 74 50 74S71 64 72 48C73 32 66 20 50 20ZM50 27C61 27 67 36 66 48C65 60 59 67 50 67S35 60 34 48C33 36 39 27 50 27Z',
      c,
      ' fill-rule="evenodd"',
    ) +
      shape('M30 72C40 82 60 82 70 72L74 86C60 94 40 94 26 86Z', c) +
      '<path d="M34 78C44 85 56 85 66 78" stroke="#000" stroke-opacity=".14" stroke-width="2.4" fill="none" stroke-linecap="round"/>',
  ],
  crop: c => [
    '',
    shape('M28 44C27 28 36 19 50 19S73 28 72 44C70 38 68 35 65 33C56 30 44 30 35 33C32 35 30 38 28 44Z', c),
  ],
  // The colour paints the cap itself, and the brows take it too.
  cap: c => [
    '',
    shape('M27 38C28 22 38 14 51 14S73 22 74 38Z', c) + shape(PEAK, c) + shape(PEAK, '#000', ' fill-opacity=".22"'),
  ],
} satisfies Record<string, (colour: Colour) => Hair>;

export interface Portrait {
  background: [Colour, Colour];
  skin: Colour;
  hair: Colour;
  /**
   * Has to be a key of `cuts`, so a new cut becomes available here as soon as it is added there.
   */
  cut: keyof typeof cuts;
  shirt: Colour;
  beard?: boolean;
  glasses?: Colour;
  earrings?: Colour;
  smile?: 'grin' | 'soft';
}

/**
 * Mirrors a feature about the middle of the box: a left of 41 draws at 41 and at 59.
 */
const pair = (draw: (x: number) => string, left: number) => draw(left) + draw(100 - left);

/**
 * The neck goes over the shirt, and the dark shape over the neck is the shadow below the chin. The
 * skull comes later and covers the top of the neck.
 */
const bust = ({ skin, shirt }: Portrait) =>
  shape('M14 104C14 86 30 79 50 79S86 86 86 104Z', shirt) +
  shape('M42 66H58V80C58 86 42 86 42 80Z', skin) +
  shape('M42 70C46 76 54 76 58 70V75C54 80 46 80 42 75Z', '#5A1E2E', ' fill-opacity=".2"');

/**
 * The ears come before the head, which hides their inner parts: a circle at 28.5 with radius 5
 * shows mainly left of 28. Under a scarf they are left out.
 */
const skull = ({ skin, cut }: Portrait) =>
  (cut === 'scarf' ? '' : pair(x => `<circle cx="${x}" cy="50" r="5" fill="${skin}"/>`, 28.5)) +
  shape('M50 22C64 22 72 32 72 47C72 62 63 73 50 73S28 62 28 47C28 32 36 22 50 22Z', skin);

/**
 * A beard takes the place of the blush. It follows the jaw of the skull and must come before the
 * mouth, which it would otherwise cover.
 */
const cheeks = ({ beard, hair }: Portrait) =>
  beard
    ? shape('M28.4 50C33 53 34 57 38 57C44 54 56 54 62 57C66 57 67 53 71.6 50C71 65 62 75 50 75S29 65 28.4 50Z', hair)
    : `<g fill="#E8505B" fill-opacity=".22">${pair(x => `<ellipse cx="${x}" cy="57" rx="4.6" ry="3"/>`, 36)}</g>`;

/**
 * The glints are written out instead of mirrored, because both sit 1 to the right of their eye, at
 * 42 and 60; `pair` would put the second at 58. With a scarf the brows get a fixed brown, since
 * `hair` is then the colour of the cloth.
 */
const gaze = ({ cut, hair }: Portrait) =>
  [
    `<g fill="#2C2146">${pair(x => `<ellipse cx="${x}" cy="48" rx="2.7" ry="3.5"/>`, 41)}</g>`,
    '<g fill="#fff"><circle cx="42" cy="46.7" r=".9"/><circle cx="60" cy="46.7" r=".9"/></g>',
    `<path d="M36.5 41.5Q41 38.6 45 41M55 41Q59 38.6 63.5 41.5" stroke="${cut === 'scarf' ? '#4A2A1E' : hair}" stroke-width="2.2" fill="none" stroke-linecap="round"/>`,
    '<path d="M48.6 54.5Q50 56 51.4 54.5" stroke="#7A2F2A" stroke-opacity=".55" stroke-width="1.8" fill="none" stroke-linecap="round"/>',
  ].join('');

/**
 * The soft smile is a bare line, so it turns white on a beard. The grin brings its own white fill
 * and dark outline and stays the same.
 */
const mouth = ({ smile = 'grin', beard }: Portrait) =>
  smile === 'grin'
    ? '<path d="M42.6 60.2H57.4Q56.6 67 50 67T42.6 60.2Z" fill="#fff" stroke="#7A2436" stroke-width="1.6" stroke-linejoin="round"/>'
    : `<path d="M43.5 61.5Q50 66.5 56.5 61.5" stroke="${beard ? '#fff' : '#7A2436'}" stroke-width="2.2" fill="none" stroke-linecap="round"/>`;

/**
 * Comes last, so that glasses and earrings lie over the front hair. The lenses end at 48.1 and
 * start again at 51.9, and the bridge spans that gap.
 */
const extras = ({ glasses, earrings }: Portrait) =>
  (glasses
    ? `<g fill="#fff" fill-opacity=".22" stroke="${glasses}" stroke-width="2.2">${pair(x => `<circle cx="${x}" cy="48.5" r="7.6"/>`, 40.5)}<path d="M48 47.5Q50 46 52 47.5" fill="none"/></g>`
    : '') + (earrings ? pair(x => `<circle cx="${x}" cy="57" r="2.4" fill="${earrings}"/>`, 27.6) : '');

/**
 * Returns the contents for a box of 100 without an svg element round them. The id `wall` is fixed,
 * so a document should hold one portrait.
 */
export function drawPortrait(portrait: Portrait): string {
  const [top, bottom] = portrait.background;
  const [behind, before] = cuts[portrait.cut](portrait.hair);
  return [
    `<linearGradient id="wall" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`,
    '<path d="M0 0H100V100H0Z" fill="url(#wall)"/>',
    behind,
    bust(portrait),
    skull(portrait),
    cheeks(portrait),
    gaze(portrait),
    mouth(portrait),
    before,
    extras(portrait),
  ].join('');
}
