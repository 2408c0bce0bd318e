/** What the game server sends along with minigame events, for home and for the page of an event. */
import { arm, head, ottoLight, seat, type Mood } from '../draw/otto.ts';
import { outlines, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { placed, shell } from '../draw/sea.ts';
import { sign } from '../draw/sign.ts';
import { tile } from '../draw/tile.ts';
import { backOf, sand, sun, teal, waves } from './minigameBoards.ts';
import type { Scene } from './index.ts';

// Otto, in a box of 330 by 196

function goggles(centre: number, top: number, width: number): string {
  // The shape is written in units of a hundredth of the width, so a width of 118 makes each unit
  // 1.18.
  const k = width / 100;
  // 50 is the middle: with a centre of 165 and a width of 118, x(12) is 165 - 38 * 1.18 = 120.16.
  // Heights count down from `top` in the same unit.
  const x = (n: number) => round(centre + (n - 50) * k);
  const y = (n: number) => round(top + n * k);
  // Runs along the top edge, round the right glass, up to the nose at (50, 62) and back round the
  // left one. The points mirror each other about 50, such as 12 and 88, so move them in pairs.
  const shape =
    `M${x(12)} ${y(38)}Q${x(50)} ${y(33)} ${x(88)} ${y(38)}Q${x(95)} ${y(40)} ${x(94)} ${y(54)}` +
    `Q${x(92)} ${y(71)} ${x(76)} ${y(72)}Q${x(62)} ${y(73)} ${x(56)} ${y(67)}Q${x(50)} ${y(62)} ${x(44)} ${y(67)}` +
    `Q${x(38)} ${y(73)} ${x(24)} ${y(72)}Q${x(8)} ${y(71)} ${x(6)} ${y(54)}Q${x(5)} ${y(40)} ${x(12)} ${y(38)}Z`;
  // Leaves the right side of the frame, bends and rises to -8, which is above `top`; the caller
  // needs free space there.
  const snorkel = `M${x(99)} ${y(62)}H${x(108)}Q${x(116)} ${y(62)} ${x(116)} ${y(52)}V${y(-8)}`;
  // Thickness and shift grow with the goggles as well: 10 becomes 11.8 at a width of 118.
  const line = (d: string, colour: string, thick: number, down = 0) =>
    `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${round(thick * k)}" stroke-linecap="round" transform="translate(0 ${round(down * k)})"/>`;
  // Later strokes cover earlier ones. The dark copies are a little thicker and shifted down, and
  // come first, so that just a rim of them shows below the bright ones. The glints come last to
  // lie on the glass.
  return [
    line(snorkel, '#8A3B04', 11, 3),
    line(snorkel, '#FFB42C', 10),
    line(`M${x(116)} ${y(-7)}V${y(4)}`, '#E02F4B', 10),
    `<path d="${shape}" fill="#9FE9F5" fill-opacity=".28"/>`,
    line(shape, '#A8560A', 6.4, 2.4),
    line(shape, '#FFC23C', 6),
    `<path d="M${x(17)} ${y(50)}L${x(26)} ${y(42)}M${x(17)} ${y(60)}L${x(35)} ${y(43)}" stroke="#fff" stroke-opacity=".85" stroke-width="${round(3.4 * k)}" stroke-linecap="round"/>`,
  ].join('');
}

/** With an arm up on each side. */
const otto = (mood: Mood, ...holding: readonly string[]): string =>
  [
    ottoLight(20, 186),
    arm([135, 130, 78, 158, 42, 126, 46, 80], 28, 16, -1),
    arm([195, 130, 252, 158, 288, 126, 284, 80], 28, 16, 1),
    seat(165, 142, 118),
    head(165, 26, 118, mood),
    ...holding,
  ].join('');

/**
 * The depth follows the size, so a star of 76 gets 5.32 and keeps its proportions.
 */
const goldenStar = (x: number, y: number, size: number) =>
  sign('star', x, y, size, { face: ['#FFEBA6', '#FFB42C'], back: '#B5650C', depth: size * 0.07, light: 0.85 });

/**
 * The goggles take the same 165, 26 and 118 as the head in otto; move or resize the two together,
 * or they slip off his face.
 */
const diver = (mood: Mood, inHand: string) =>
  otto(mood, goggles(165, 26, 118), placed(8, 18, 74, shell(), -12), inHand);
const onTheBeach = (mood: Mood, inHand: string) => otto(mood, tile(10, 22, 64, 'A', { turn: -10, points: 1 }), inHand);

// The ground of a page, 390 wide

const kWidth = 390;

/** Light that falls in from above. */
function beams(colour: string, opacity: number, height: number): string {
  // Twenty turns of 18 degrees each. A beam fills from 0.1 to 0.5 of its turn, which is 7.2
  // degrees of light and 10.8 of gap.
  const count = 20;
  // The source lies 150 above the picture, over the middle of its 390. At a height of 260 the far
  // corners are about 454 away, so ends at 700 stay out of sight.
  const point = (turn: number) => {
    const angle = (2 * Math.PI * turn) / count;
    return `${round(195 + 700 * Math.cos(angle))} ${round(-150 + 700 * Math.sin(angle))}`;
  };
  const slices = Array.from({ length: count }, (_, i) => `M195 -150L${point(i + 0.1)}L${point(i + 0.5)}Z`);
  // The radius reaches from the source to the bottom edge, 260 + 150 = 410 for example, so the
  // light has faded to nothing there and leaves no hard border.
  return (
    `<radialGradient id="beams" gradientUnits="userSpaceOnUse" cx="195" cy="-150" r="${height + 150}"><stop offset=".3" stop-color="${colour}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>` +
    `<path d="${slices.join('')}" fill="url(#beams)"/>`
  );
}

/**
 * x and y are the middle of a bubble and size is its diameter.
 */
const bubbles = (places: readonly (readonly [x: number, y: number, size: number])[]) =>
  places
    .map(([x, y, size]) => {
      // The glint sits up and to the left in proportion to the radius: a bubble of 18 has a radius
      // of 9 and a glint of about 2.5.
      const r = size / 2;
      return (
        `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" fill-opacity=".14"/>` +
        `<circle cx="${round(x - r * 0.32)}" cy="${round(y - r * 0.4)}" r="${round(r * 0.28)}" fill="#fff" fill-opacity=".5"/>`
      );
    })
    .join('');

/**
 * The two control points lean to opposite sides, which gives the stalk its S shape. The tip ends
 * 0.6 of the lean aside: a root at (26, 210) with height 150 and lean 16 ends at (35.6, 60).
 */
const kelp = (x: number, y: number, height: number, lean: number, colour: string) =>
  `<path d="M${x} ${y}C${x + lean} ${round(y - height * 0.3)} ${x - lean} ${round(y - height * 0.62)} ${round(x + lean * 0.6)} ${y - height}" fill="none" stroke="${colour}" stroke-width="13" stroke-linecap="round"/>`;
/**
 * Drawn upwards from its foot at (0, 0). The scale also thins the branches: 15 becomes 12 at 0.8.
 */
const coral = (x: number, y: number, scale: number, colour: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})" fill="none" stroke="${colour}" stroke-width="15" stroke-linecap="round"><path d="M0 0V-74M0 -22Q-30 -26 -32 -62M0 -38Q27 -42 29 -86M-31 -44Q-46 -46 -48 -62M28 -62Q44 -64 45 -76"/></g>`;

/**
 * Plants come first, so that the hill and the ground in front cover their roots. The colours are
 * listed from back to front in the same way.
 */
const seaFloor = ([plants, shadows, hill, ground]: readonly [string, string, string, string]) =>
  kelp(26, 210, 150, 16, plants) +
  kelp(52, 212, 104, -13, shadows) +
  kelp(360, 210, 166, -16, plants) +
  kelp(336, 214, 96, 12, shadows) +
  coral(112, 186, 0.8, plants) +
  coral(290, 186, 0.66, plants) +
  `<path d="M0 176Q60 148 128 172T262 168T390 160V220H0Z" fill="${hill}"/>` +
  `<path d="M0 196Q80 176 170 194T390 186V220H0Z" fill="${ground}"/>`;

/**
 * The first arc is a crest and each `T` mirrors the one before, so troughs and crests alternate. A
 * curve reaches half way to its control point: a height of 22 lifts the crest by 11.
 */
const wave = (y: number, height: number, length: number, colour: string) => {
  // The opening arc ends at one length, so these go on from two. For a length of 98 there are
  // four, up to 490, well past the right edge at 390.
  const crests = Array.from({ length: Math.ceil(kWidth / length) }, (_, index) => `T${(index + 2) * length} ${y}`);
  return `<path d="M0 ${y}Q${length / 2} ${y - height} ${length} ${y}${crests.join('')}V220H0Z" fill="${colour}"/>`;
};
/**
 * Each wave fills everything down to 220, so they must go from the highest to the lowest. The
 * white one shows just as a strip of foam, about 8 high, before the next covers it.
 */
const surf =
  wave(74, 22, 98, '#BDEBEA') +
  wave(88, 22, 98, '#FFFFFF') +
  wave(96, 22, 98, '#66CBCB') +
  wave(136, 18, 82, '#38AEB4') +
  wave(178, 18, 108, '#1E929C');

/**
 * `light` is a finished string because it is used twice, in the header and faintly in the carousel
 * picture.
 */
interface Place {
  light: string;
  floor: () => string;
  /** In the carousel on home, from left to right. */
  ground: readonly [string, string];
  /** Without him the event lacks these pictures. */
  otto?: { atStart: () => string; atEnd: () => string };
}

/**
 * The keys go into the names of the pictures. The trench has no Otto and so gets three pictures,
 * where the others get five.
 */
const places: Record<string, Place> = {
  reef: {
    light:
      beams('#BEFFFA', 0.12, 260) +
      bubbles([
        [39, 129, 18],
        [54, 96, 9],
        [344, 156, 13],
        [363, 129, 22],
      ]),
    floor: () => seaFloor(['#0D5F6B', '#0B5561', '#0A4A57', '#083E4A']),
    ground: ['#127689', '#0A4F5E'],
    otto: {
      atStart: () => diver('open', tile(254, 22, 64, 'W', { turn: 10, points: 4 })),
      // Mirrors the shell in his other hand: that one starts at 8 and is 74 wide, and 330 - 8 - 74
      // = 248.
      atEnd: () => diver('glad', placed(248, 18, 74, shell(), 12)),
    },
  },
  shore: {
    light: beams('#FFFFFF', 0.5, 260),
    floor: () => surf,
    ground: ['#FF9B6B', '#C9683E'],
    otto: {
      atStart: () => onTheBeach('open', tile(256, 22, 64, 'A', { turn: 10, points: 1 })),
      atEnd: () => onTheBeach('glad', goldenStar(250, 18, 76)),
    },
  },
  trench: {
    light:
      beams('#C9B4FF', 0.12, 260) +
      bubbles([
        [39, 129, 14],
        [348, 120, 20],
      ]),
    floor: () => seaFloor(['#3A2C86', '#32257A', '#2B1F68', '#20164F']),
    ground: ['#4A3A9E', '#20164F'],
  },
};

/**
 * Spreading an undefined `art` adds nothing, so a place without Otto lacks the two middle pictures
 * instead of getting empty ones.
 */
const picturesOf = ({ floor, ground, light, otto: art }: Place): Record<string, Scene> => ({
  event_background_header: { size: [kWidth, 260], draw: () => light },
  event_background_footer: { size: [kWidth, 220], draw: floor },
  fc_event_background: {
    size: [366, 138],
    // The light is drawn for a width of 390, and .939 brings it to the 366 of this picture. Otto's
    // box of 330 by 196 shrinks to about 185 by 110, which fits to the right of 178.
    draw: () =>
      `<linearGradient id="ground"><stop stop-color="${ground[0]}"/><stop offset="1" stop-color="${ground[1]}"/></linearGradient>` +
      `<rect width="366" height="138" fill="url(#ground)"/>` +
      `<g transform="scale(.939)" opacity=".3">${light}</g>` +
      (art ? `<g transform="translate(178 20) scale(.56)">${art.atStart()}</g>` : ''),
  },
  ...(art && {
    start_of_event_middle_content: { size: [330, 196], draw: art.atStart },
    end_of_event_middle_content: { size: [330, 196], draw: art.atEnd },
  }),
});

// The kinds of minigames, in a box of 100 by 84

const kinds: Record<string, () => string> = {
  // The back comes first, so the lettered tile overlaps it.
  wordhunt: () => placed(3, 8, 54, backOf(teal, waves), -12) + tile(40, 20, 54, 'W', { turn: 9, points: 4 }),
  memorymatch: () => placed(3, 8, 54, backOf(sand, sun()), -12) + tile(40, 20, 54, 'A', { turn: 9, points: 1 }),
};

/**
 * One drawing of 100 by 84 serves three sizes: doubled for the dialog, and moved down by (100 -
 * 84) / 2 = 8 to centre it in the square.
 */
const logosOf = (draw: () => string): Record<string, Scene> => ({
  logo: { size: [100, 84], draw },
  dialog_logo: { size: [200, 168], draw: () => `<g transform="scale(2)">${draw()}</g>` },
  square_logo: { size: [100, 100], draw: () => `<g transform="translate(0 8)">${draw()}</g>` },
});

/** On what is done. */
const greenCheck: Scene = {
  size: [56, 56],
  draw: () =>
    '<circle cx="28" cy="28" r="27" fill="#fff"/><circle cx="28" cy="28" r="23.500" fill="#24803C"/>' +
    sign('check', 12, 12, 32, { face: '#FFFFFF', light: 0, bold: 18 }),
};

/** A rubber stamp; the app writes its word across the middle. */
const greenStamp: Scene = {
  size: [220, 168],
  // Burst, ring and ribbon share the centre (110, 83); shift them together.
  draw: () =>
    piece(outlines.burst(29, 2, 162, 162), {
      face: ['#C4EC63', '#8FB836'],
      back: '#56751A',
      depth: 6,
      light: 0.7,
      lip: 3,
    }) +
    '<circle cx="110" cy="83" r="59" fill="none" stroke="#56751A" stroke-opacity=".55" stroke-width="3"/>' +
    piece(outlines.ribbon(4, 60, 212, 46), { face: ['#FFFDF2', '#E9F6C4'], back: '#56751A', depth: 5, light: 0.6 }),
};

/**
 * The two green pictures keep their plain names. The rest are named by place or kind and then by
 * picture, such as `minigame_reef_event_background_header` and `minigame_wordhunt_logo`.
 */
export const minigameEventScenes: Record<string, Scene> = Object.fromEntries([
  ['greenCheck', greenCheck],
  ['greenStamp', greenStamp],
  ...[
    ...Object.entries(places).map(([name, place]) => [name, picturesOf(place)] as const),
    ...Object.entries(kinds).map(([name, draw]) => [name, logosOf(draw)] as const),
  ].flatMap(([name, pictures]) =>
    Object.entries(pictures).map(([picture, scene]): [string, Scene] => [`minigame_${name}_${picture}`, scene]),
  ),
]);
