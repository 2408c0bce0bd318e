/** Old friends and great moments. */
import { mix, type Colour } from '../draw/colour.ts';
import { arm, head, ottoLight, seat } from '../draw/otto.ts';
import { outlines, rect, round } from '../draw/outline.ts';
import { piece } from '../draw/piece.ts';
import { randomFrom } from '../draw/random.ts';
import { sign } from '../draw/sign.ts';
import { tile, write } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const gold: [Colour, Colour] = ['#FFE28A', '#FFB02A'];
const kGoldBack = '#A85A0A';

/** The word in tiles, on a bow. */
const flashback: Scene = {
  size: [300, 62],
  // Nine letters, so `place - 4` runs from -4 to 4 with 0 in the middle; a word of another length
  // needs another offset.
  draw: () =>
    Array.from('FLASHBACK', (letter, place) => {
      const off = place - 4;
      // The square of the offset bends the row: the middle tile sits at 6, the outer ones at 6 +
      // 16 * 0.55 = 14.8, turned by 7.2 degrees either way. The middle tile spans 135.5 to 164.5,
      // centred in 300.
      return tile(135.5 + off * 32, 6 + off * off * 0.55, 29, letter, { turn: off * 1.8 });
    }).join(''),
};

const polaroid: Scene = {
  size: [162, 190],
  // The card is 186 high and its depth of 4 fills the 190.
  draw: () => piece(rect(0, 0, 162, 186, 9), { face: ['#FFFFFF', '#F3EEE6'], back: '#C9BCAA', depth: 4, light: 0 }),
};

/** A faint photo of a tile, for the background. */
const faintPolaroid = (letter: string): Scene => ({
  size: [130, 150],
  draw: () =>
    `<path d="${rect(0, 0, 130, 150, 9)}" fill="#fff" fill-opacity=".1"/>` +
    `<path d="${rect(12, 12, 106, 104, 4)}" fill="#fff" fill-opacity=".09"/>` +
    `<g opacity=".16">${write(letter, 65, 87, 66, '#FFFFFF')}</g>`,
});

const badge: Scene = {
  size: [168, 106],
  // Radii of half the height, 45 of 90 and 36 of 72, make both ends fully round. Dashes of 1 with
  // round caps come out as a line of dots.
  draw: () =>
    piece(rect(4, 4, 160, 90, 45), {
      face: gold,
      back: kGoldBack,
      depth: 6,
      light: 0.85,
      lip: 3,
      rim: '#FFFFFF',
      rimWidth: 3.5,
    }) +
    `<path d="${rect(13, 13, 142, 72, 36)}" fill="none" stroke="${kGoldBack}" stroke-opacity=".28" stroke-width="2" stroke-dasharray="1 7" stroke-linecap="round"/>`,
};

/**
 * Gold and silver differ just in the colours passed in.
 */
const medal = (face: [Colour, Colour], back: Colour): Scene => ({
  size: [170, 178],
  // The pale inner burst has the same centre as the outer one, as 4 + 81 and 17 + 68 are both 85.
  draw: () =>
    piece(outlines.burst(4, 4, 162, 162), { face, back, depth: 6, light: 0.75, lip: 3, rim: '#FFFFFF', rimWidth: 4 }) +
    `<path d="${outlines.burst(17, 17, 136, 136)}" fill="#fff" fill-opacity=".16"/>`,
});

const ribbon: Scene = {
  size: [330, 78],
  // The ribbon comes first, so that the panel covers its middle and the ends stick out by 38 on
  // both sides.
  draw: () =>
    piece(outlines.ribbon(0, 16, 330, 48), { face: ['#F5A623', '#D9790F'], back: '#7C3A08', depth: 5, light: 0.4 }) +
    piece(rect(38, 2, 254, 60, 12), { face: ['#FFE9A8', '#FFBE3D'], back: kGoldBack, depth: 6, light: 0.85, lip: 3 }),
};

const kScraps = ['#FFC23C', '#FF7E62', '#6FD3C6', '#9C8BEE', '#FFFFFF', '#F58BB0', '#8FD0FF'];

/** Scraps of paper, fainter the further down. */
function confetti(width: number, height: number, seed: number): string {
  // Each scrap takes six numbers in a fixed order: x, y, side, shape, opacity and turn. One call
  // more or less shifts the numbers of the scraps after it and changes the whole pattern.
  const next = randomFrom(seed);
  const scrap = (_: unknown, index: number) => {
    // map hands the index to round as a second argument, so a second parameter there would alter
    // these numbers.
    const [x, y, side] = [next() * width, next() * height, 5 + next() * 6].map(round) as [number, number, number];
    // Either a square or a strip half as high as it is wide.
    const low = next() > 0.5 ? side : round(side / 2);
    // Fades in a straight line with the height: a scrap half way down has half its opacity, and
    // one at the very bottom has none.
    const opacity = round((0.55 + next() * 0.4) * (1 - y / height));
    return `<rect x="${x}" y="${y}" width="${side}" height="${low}" rx="1.5" fill="${kScraps[index % kScraps.length]}" fill-opacity="${opacity}" transform="rotate(${round(next() * 180)} ${x} ${y})"/>`;
  };
  // The seven colours take turns, so the eighth scrap has the first colour again.
  return Array.from({ length: 34 }, scrap).join('');
}

/** The ground of a whole dialog: light behind its art, and confetti. */
const ground = ([top, middle, bottom]: [Colour, Colour, Colour], light: Colour): Scene => ({
  size: [335, 420],
  // The light lies over the ground and the confetti over both. Its centre is at y 50 with a radius
  // of 230, so it has faded out by 280. Confetti gets a height of 250 of the 420, which keeps the
  // lower part clear.
  draw: () =>
    '<linearGradient id="ground" x1=".37" y1="0" x2=".63" y2="1">' +
    `<stop stop-color="${top}"/><stop offset=".6" stop-color="${middle}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
    '<radialGradient id="light" gradientUnits="userSpaceOnUse" cx="167" cy="50" r="230">' +
    `<stop stop-color="${light}"/><stop offset=".7" stop-color="${mix(light, middle, 0.6)}" stop-opacity=".3"/><stop offset="1" stop-color="${middle}" stop-opacity="0"/></radialGradient>` +
    '<rect width="335" height="420" fill="url(#ground)"/><rect width="335" height="420" fill="url(#light)"/>' +
    confetti(335, 250, 7),
});

/** For the player's own picture. */
const pedestal: Scene = {
  size: [220, 96],
  // The upper step overlaps the lower one, which begins at 48, and has to be drawn after it. The
  // star is centred on 110, the middle of the 220.
  draw: () =>
    piece(rect(4, 48, 212, 40, 10), { face: ['#8A78E0', '#5243A8'], back: '#2F2569', depth: 6, light: 0.5 }) +
    piece(rect(36, 8, 148, 44, 10), { face: gold, back: kGoldBack, depth: 6, light: 0.85, lip: 3 }) +
    sign('star', 96, 15, 28, { face: ['#FFFFFF', '#FFF3C4'], back: kGoldBack, depth: 2 }),
};

/** A flame for the days in a row. */
const streak: Scene = {
  size: [150, 150],
  draw: () =>
    sign('fire', 3, 0, 144, { face: ['#FFC84A', '#F0562A'], back: '#8E1F2A', depth: 6, rim: '#FFFFFF', rimWidth: 3 }),
};

/** Otto holds up a heart. */
const thankYou: Scene = {
  size: [244, 146],
  // The order is the stacking: arms go behind the body and head, and the heart lies on top of the
  // raised arm.
  draw: () =>
    [
      ottoLight(16, 146),
      arm([98, 100, 50, 124, 34, 88, 50, 52], 22, 13, -1),
      arm([146, 100, 186, 122, 206, 96, 202, 62], 22, 13, 1),
      seat(122, 112, 98),
      head(122, 14, 98, 'glad'),
      sign('heart', 168, 8, 64, {
        face: ['#FF8FA6', '#D93A5E'],
        back: '#7A1230',
        depth: 4,
        rim: '#FFFFFF',
        rimWidth: 3,
      }),
    ].join(''),
};

/** One way to send something: what is chosen stands out. */
const channelTile = (face: [Colour, Colour], back: Colour): Scene => ({
  size: [48, 52],
  draw: () => piece(rect(0, 0, 48, 48, 12), { face, back, depth: 4, light: 0.6, lip: 2 }),
});

/**
 * The keys are the names of the scenes. Without a type annotation TypeScript knows each of them,
 * so a misspelt one is caught where it is used directly.
 */
export const momentScenes = {
  flashback,
  polaroid,
  faintPolaroidW: faintPolaroid('W'),
  faintPolaroidO: faintPolaroid('O'),
  faintPolaroidR: faintPolaroid('R'),
  faintPolaroidD: faintPolaroid('D'),
  memoryBadge: badge,
  goldMedal: medal(['#FFE48C', '#FFAE27'], kGoldBack),
  silverMedal: medal(['#E8EEF7', '#AEBBD0'], '#53607C'),
  momentRibbon: ribbon,
  wordMoment: ground(['#1D70C1', '#5243A8', '#3A2E86'], '#7F9BFF'),
  movesMoment: ground(['#24703A', '#14695F', '#0C4A55'], '#3FA86A'),
  streakMoment: ground(['#C85008', '#A32055', '#55287C'], '#E8702A'),
  pedestal,
  streakFlame: streak,
  thankYou,
  channelChosen: channelTile(['#4E9BE6', '#1D70C1'], '#123F73'),
  channel: channelTile(['#FFFFFF', '#ECE6DC'], '#C9BCAA'),
};
