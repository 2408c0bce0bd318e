/** Larger things: prizes, boxes and stickers. */
import { closedBox, fittedFront, fittedLid, Grade, metals, type BoxMetal } from '../draw/box.ts';
import { emblem } from '../draw/emblem.ts';
import { arm, head, ottoLight, seat, type Mood } from '../draw/otto.ts';
import { outlines, round } from '../draw/outline.ts';
import { fit, piece } from '../draw/piece.ts';
import { sign } from '../draw/sign.ts';
import { coin, materials, tile } from '../draw/tile.ts';
import type { Family, Look } from '../look.ts';

/** Prizes that are tiles or coins show them as they are in the game; all others are a free-standing glyph with a white rim. */
function prize(look: Look): string {
  const [width, height] = look.size;
  const unit = Math.min(width, height);
  const left = (width - unit) / 2;
  if (look.glyph === 'coin') return coins(left, (height - unit) / 2, unit);
  if (look.glyph === 'text-aa') return tiles(left, (height - unit) / 2, unit, look.label ?? 'AZ');
  return emblem(look);
}

const coins = (x: number, y: number, size: number) =>
  coin(x + size * 0.38, y + size * 0.1, size * 0.5, { turn: 12 }) +
  coin(x + size * 0.08, y + size * 0.2, size * 0.5, { turn: -10 }) +
  coin(x + size * 0.28, y + size * 0.42, size * 0.52);

const tiles = (x: number, y: number, size: number, letters: string) =>
  tile(x + size * 0.04, y + size * 0.26, size * 0.5, letters[0], { turn: -12, material: materials.coral }) +
  tile(x + size * 0.44, y + size * 0.1, size * 0.52, letters[1], { turn: 8, material: materials.coral });

function metalOf(name: string): BoxMetal {
  const named = (Object.keys(metals) as BoxMetal[]).find(metal => name.includes(metal));
  return named ?? (/refer|invite|gift/.test(name) ? 'coral' : 'iris');
}

/** How a box is fitted, by the number that ends its name; an open one is fitted as its metal mostly is. */
const GRADES: [name: RegExp, grade: Grade][] = [
  [/_0[78](_|$)/, Grade.Crest],
  [/bronze_04|gold|platinum/, Grade.Gems],
  [/bronze_03|bronze_open/, Grade.Studs],
  [/bronze_02|silver/, Grade.Caps],
];

/** An opened box, as high as it is wide: the lid flies off and the coins show. */
function openBox(x: number, y: number, width: number, metal: BoxMetal, grade: Grade): string {
  const [left, top] = [x + width * 0.05, y + width * 0.43];
  const pile = [0.12, 0.3, 0.5, 0.66].map((at, i) =>
    coin(left + width * at, top - width * (i % 2 ? 0.13 : 0.09), width * 0.2, { turn: i * 9 - 14 }),
  );
  return (
    fittedLid(x + width * 0.06, y + width * 0.09, width * 0.88, metal, grade, -9) +
    pile.join('') +
    fittedFront(left, top, width * 0.9, metal, grade, '?')
  );
}

function box({ name: ownName, colour, size: [width, height] }: Look): string {
  // Some boxes don't name their metal, and some packages only the number of theirs.
  const name = colour in metals && !ownName.includes(colour) ? ownName.replace(/(?=\d\d)|$/, `${colour}_`) : ownName;
  const metal = metalOf(name);
  const grade = GRADES.find(([names]) => names.test(name))?.[1] ?? Grade.Plain;
  const isOpen = name.includes('open');
  const tall = isOpen ? 1 : 0.88;
  const side = Math.min(width * 0.96, (height * 0.98) / tall);
  const [left, top] = [(width - side) / 2, (height - side * tall) / 2];
  return isOpen ? openBox(left, top, side, metal, grade) : closedBox(left, top, side, metal, grade);
}

const MOODS: [RegExp, Mood][] = [
  [/sad|cry|lost|sorry/, 'sad'],
  [/wow|shock|omg|surpris/, 'wow'],
  [/sleep|night|tired/, 'sleepy'],
  [/wink|cool|tease/, 'wink'],
  [/smile|laugh|glad|win|hug|love|great|happy/, 'glad'],
];

/** A white rim round whatever it is laid on: the outline, blurred and hardened again, which keeps its corners round. */
const whiteRim = (width: number) =>
  `<filter id="rim" color-interpolation-filters="sRGB" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur in="SourceAlpha" stdDeviation="${round(width * 0.7)}"/>` +
  '<feComponentTransfer><feFuncA type="linear" slope="14" intercept="-1"/></feComponentTransfer>' +
  '<feComposite in2="SourceAlpha" operator="over" result="fat"/><feFlood flood-color="#fff"/>' +
  '<feComposite in2="fat" operator="in" result="white"/><feMerge><feMergeNode in="white"/><feMergeNode in="SourceGraphic"/></feMerge></filter>';

/** An arm that he raises beside his head: right for side 1, left for -1. */
function raised(centre: number, top: number, face: number, side: -1 | 1): string {
  const x = (n: number) => centre + face * n * side;
  const y = (n: number) => top + face * n;
  return arm([x(0.42), y(0.84), x(0.8), y(1), x(0.84), y(0.45), x(0.68), y(0.28)], face * 0.22, face * 0.12, side);
}

/** What he says, in tiles before him. */
function saidWord(word: string, centre: number, top: number, unit: number): string {
  const side = Math.min(unit * 0.25, (unit * 0.87) / word.length);
  const left = centre - (word.length * side) / 2;
  return Array.from(word, (letter, place) =>
    tile(left + place * side, top + (place % 2) * unit * 0.02, side * 0.95, letter, { turn: place % 2 ? 6 : -6 }),
  ).join('');
}

/** What he wears or holds, by its glyph: its place and size as shares of the picture. */
const ORNAMENTS = {
  'crown-simple': { at: [0.3, 0.015], size: 0.36, face: ['#FFE28A', '#FFB02A'], back: '#A85A0A' },
  heart: { at: [0.31, 0.6], size: 0.38, face: ['#FF7A9C', '#D8345F'], back: '#8E1F50' },
} as const;

function ornament(glyph: string, left: number, top: number, unit: number): string {
  if (!(glyph in ORNAMENTS)) return '';
  const { at, size, face, back } = ORNAMENTS[glyph as keyof typeof ORNAMENTS];
  const look = { face: [...face], back, depth: unit * 0.025, bold: 0, light: 0.7, lip: unit * 0.012 };
  return sign(glyph, left + unit * at[0], top + unit * at[1], unit * size, look);
}

/** Otto in a mood, cut out like a sticker. With a `label` he says a word, with a crown or a heart as `glyph` he has one. */
function sticker({ name, size: [width, height], mood, label = '', glyph }: Look): string {
  const unit = Math.min(width, height);
  const face = unit * (label ? 0.47 : 0.53);
  const centre = width / 2;
  const above = (height - unit) / 2;
  const top = above + unit * (label ? 0.07 : glyph === 'crown-simple' ? 0.23 : 0.13);
  const feeling = mood ?? MOODS.find(([words]) => words.test(name))?.[1] ?? 'open';
  return [
    ottoLight(top, top + unit * 0.9),
    whiteRim(unit * 0.028),
    '<g filter="url(#rim)">',
    raised(centre, top, face, 1),
    raised(centre, top, face, -1),
    seat(centre, top + face, face),
    head(centre, top, face, feeling),
    ornament(glyph, centre - unit / 2, above, unit),
    label && saidWord(label, centre, above + unit * 0.675, unit),
    '</g>',
  ].join('');
}

const GOLDEN = { face: ['#FFE48C', '#FFB62B'], back: '#A85A0A', depth: 4.9, light: 0.8, lip: 2.4 };

/** A star that was earned, or its place: a hollow in the colours of what it lies on. */
function star({ size, pressed }: Look): string {
  const place = `<path d="${outlines.star(2, 3, 54, 54)}" fill="#1B1250" stroke="#D69A35" stroke-width="2.3" stroke-linejoin="round"/>`;
  return fit(pressed ? place : piece(outlines.star(2, 2, 54, 54), GOLDEN), [60, 62], size);
}

export const prizes = {
  prize: {
    defaults: { size: [96, 96], inkRim: '#FFFFFF', inkRimWidth: 0.031, inkDepth: 0.042, inkLight: 0.6, scale: 0.82 },
    draw: prize,
  },
  box: { defaults: { size: [120, 110] }, draw: box },
  star: { defaults: { size: [60, 62] }, draw: star },
  sticker: { defaults: { size: [120, 120] }, draw: sticker },
} satisfies Partial<Record<Look['family'], Family>>;
