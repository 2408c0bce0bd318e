/** The bots of the solo series: a letter tile with a face, under the sign that they are named after. A box of 100. */
import { colourOf, lift, mix } from './colour.ts';
import { rect } from './outline.ts';
import { piece } from './piece.ts';

const INK = '#2C2146';
/**
 * The first colour of `face` is its top, the last its bottom.
 */
const plate = (d: string, face: string[], back: string, depth: number, light: number, lip: number) =>
  piece(d, { face, back, depth, light, lip });

/**
 * Takes the colour last, so that drawBot can draw one sign twice: dark as its back and light as
 * its front. Dots are strokes 0.01 long, which the round caps swell to a disc as wide as the
 * stroke.
 */
const line = (d: string, width: number) => (colour: string) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/** Signs stand on the head, round x = 50, their foot at y = 27. */
const signs = {
  dot: line('M50 17V17.01', 15),
  dash: line('M39 18H61', 9),
  comma: line('M51 12.500V13M53 14Q54 22 46 25', 8.5),
  tilde: line('M35 19Q42 9 50 16T65 13', 7.5),
  quote: line('M42 11Q43 18 38 21M59 11Q60 18 55 21', 8),
  plus: line('M50 7V25M41 16H59', 7.5),
  caret: line('M38 22L50 9L62 22', 8),
  query: line('M42 11Q43 4 50.500 4.500Q59 5 58 12Q57 16 50 18.500M50 26V26.01', 7),
  bang: line('M50 4V15M50 25V25.01', 8.5),
};
/**
 * Taken from the keys of `signs`, so a new sign does not compile until `bots` has an entry for it.
 */
type Sign = keyof typeof signs;

interface Bot {
  colour: string;
  ground: [string, string];
  /**
   * Picks both the brows and the mouth; a new look needs an entry in each of the two tables.
   */
  look: 'happy' | 'calm' | 'sly' | 'stern';
}

/** The harder the bot, the lower its brows. */
const bots: Record<Sign, Bot> = {
  dot: { colour: '#F2A91C', ground: ['#BFE9F7', '#7CC6E6'], look: 'happy' },
  dash: { colour: '#2C8FD6', ground: ['#FFE3A3', '#FFC45C'], look: 'happy' },
  comma: { colour: '#2FA05A', ground: ['#FFD0C2', '#FF9F8A'], look: 'calm' },
  tilde: { colour: '#138E92', ground: ['#E2D6FB', '#B7A1EE'], look: 'happy' },
  quote: { colour: '#CF4E93', ground: ['#D6F0C4', '#9BD488'], look: 'calm' },
  plus: { colour: '#E5632A', ground: ['#C4E4FB', '#83BDEB'], look: 'sly' },
  caret: { colour: '#7A4CC2', ground: ['#FFE29B', '#F9BE4E'], look: 'sly' },
  query: { colour: '#C9343F', ground: ['#BFEAE2', '#79CBBE'], look: 'stern' },
  bang: { colour: '#3A3374', ground: ['#FFC7A0', '#FF8E62'], look: 'stern' },
};

/**
 * y grows downwards, so an inner end with the larger y makes a frown: stern runs from 42 outside
 * to about 46.5 inside. Sly lowers only the left brow and arches the right.
 */
const brows = {
  happy: 'M35 44Q39.500 40.500 44 43M56 43Q60.500 40.500 65 44',
  calm: 'M35 44.500H44M56 44.500H65',
  sly: 'M35 43L45 46M56 42.500Q60.500 39.500 65 42.500',
  stern: 'M34.500 42L45 46.500M55 46.500L65.500 42',
};
/**
 * The glint sits 1.5 to the right of the middle in both eyes, not mirrored, so that the light
 * comes from one side.
 */
const eye = (x: number) =>
  `<ellipse cx="${x}" cy="54" rx="4.300" ry="5.600" fill="${INK}"/><circle cx="${x + 1.5}" cy="51.800" r="1.600" fill="#fff"/>`;
const stroke = (d: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${INK}" stroke-width="${width}" stroke-linecap="round"/>`;
const mouths = {
  happy: `<path d="M43 62.500H57Q56 70 50 70T43 62.500Z" fill="${INK}" stroke="${INK}" stroke-width="1.600" stroke-linejoin="round"/><path d="M46.500 68.200Q50 65 53.500 68.200Q52 69.800 50 69.800T46.500 68.200Z" fill="#FF7C88"/>`,
  calm: stroke('M44 64.500Q50 69.500 56 64.500', 3),
  sly: stroke('M43 66.500Q52 69.500 57.500 62.500', 3),
  stern: stroke('M44 66.500H56', 3),
};

/** `bot_dot`, or `bot_silver_dot`: experts wear the colour of a metal. */
export const botNamed = (name: string, colour: string): string =>
  drawBot(name.split('_').at(-1) as Sign, name.includes(colour) ? colourOf(colour) : undefined);

/** Without the ground of its portrait. */
export const bustNamed = (name: string, colour = '-'): string =>
  botNamed(name, colour).replace(/^<linearGradient.*?<rect[^>]*>/, '');

/**
 * `name` must be a key of `bots`; the callers cast the last word of a picture's name to it without
 * a check.
 */
function drawBot(name: Sign, metal?: string): string {
  const { colour: own, ground, look } = bots[name];
  // A metal replaces only the bot's own colour. The ground and the look stay, so a silver dot is
  // still happy on light blue.
  const colour = metal ?? own;
  // For the dot's #F2A91C this gives #956507, and `bright` below becomes #F6C565.
  const back = lift(colour, -0.42);
  const bright = mix(colour, '#FFFFFF', 0.32);
  const sign = signs[name];
  // Later parts cover earlier ones, hence shoulders first and face last. The gradient and the
  // ground's rect must stay at the very start, with no line break: bustNamed cuts off everything
  // up to the end of the first rect. The group after it survives that cut and matches the closing
  // tag at the end. It enlarges the figure by 7 % about the centre: x = 50 becomes 53.5 - 3.5 =
  // 50.
  return [
    `<linearGradient id="g" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${ground[0]}"/><stop offset="1" stop-color="${ground[1]}"/></linearGradient><rect width="100" height="100" fill="url(#g)"/><g transform="translate(-3.500 -3.500) scale(1.07)">`,
    // Shoulders, neck, ears.
    plate('M18 104V98Q18 85 32 85H68Q82 85 82 98V104Z', [bright, colour], back, 0, 0.45, 2),
    `<path d="${rect(42, 78, 16, 10, 3)}" fill="${back}"/>`,
    plate(rect(16, 48, 12, 17, 5), [bright, colour], back, 3, 0.4, 1.4),
    plate(rect(72, 48, 12, 17, 5), [bright, colour], back, 3, 0.4, 1.4),
    // The sign, with its own back.
    `<path d="M50 24V32" stroke="${back}" stroke-width="5"/>`,
    `<g transform="translate(0 2.800)">${sign(back)}</g>${sign(mix(colour, '#FFFFFF', 0.1))}`,
    // Head, and the tile that is its face.
    plate(rect(22, 30, 56, 50, 16), [bright, colour], back, 5, 0.55, 2.4),
    plate(rect(28.5, 36, 43, 38, 11.5), ['#FFFCF2', '#FFEBC8'], mix(back, colour, 0.3), 0, 0.9, 1.6),
    `<g fill="#F0566A" fill-opacity=".28"><ellipse cx="34" cy="62" rx="3.600" ry="2.600"/><ellipse cx="66" cy="62" rx="3.600" ry="2.600"/></g>`,
    eye(40),
    eye(60),
    stroke(brows[look], 2.8),
    mouths[look],
    '</g>',
  ].join('');
}
