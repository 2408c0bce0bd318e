/*
 * Draws the still pieces of a mystery box, its lock and its coins as groups of Lottie shapes, for
 * the animations to move. `boxParts` reads two things from the name, the metal for the colours and
 * the grade for the fittings, and returns lid and front apart. The lid is drawn around its own
 * middle and needs `kLidHeight` to sit on the front, which is drawn from the box's foot.
 */
import { NeutralColors } from '@/ui/theme/tokens';
import { curve, ellipse, fill, gradientFill, polygon, rectangle, stroke, type Point } from '@/ui/overlay/lottie/shapes';
import { boxMetals, type BoxMetal } from './boxMetals';

/**
 * A box in the pieces that move apart, in its own measure: 120 wide, seen from the middle of its lower edge. The first
 * piece of a part lies on top.
 */
type Piece = readonly object[];

/** A lit face on its darker back. */
const raised = (place: Point, size: Point, radius: number, face: readonly string[], back: string, depth: number) => {
  const [x, y] = place;
  const [, height] = size;
  // `place` is the middle, while the gradient needs its ends in the same coordinates: the front,
  // at -32 and 58 high, shades from -61 to -3.
  const top = y - height / 2;
  return [
    [rectangle(place, size, radius), gradientFill(face[0]!, face[1]!, [x, top], [x, top + height])],
    [rectangle([x, y + depth], size, radius), fill(back)],
  ] satisfies Piece[];
};

const diamond = ([x, y]: Point, reach: number): Piece[] => {
  const at = (down: number) =>
    polygon([
      [x, y - reach + down],
      [x + reach, y + down],
      [x, y + reach + down],
      [x - reach, y + down],
    ]);
  return [
    [at(0), gradientFill('#FF9DB4', '#CF3F79', [x, y - reach], [x, y + reach])],
    [at(2.4), fill('#6E1238')],
  ];
};

/** Boxes of one metal differ in their fittings, and each has those of the simpler ones. */
const gradeOf = (name: string): number => {
  // The order decides: a name with "gold" that ends in _02 gets 3, and one with "silver" that ends
  // in _03 gets 2, since the last test comes too late for them.
  if (/gold|platinum|_0[478]$/.test(name)) return 3;
  if (name.endsWith('_03')) return 2;
  return /_02$|silver/.test(name) ? 1 : 0;
};

/**
 * A name without a known metal is drawn in bronze, whatever its grade.
 */
const metalOf = (name: string): BoxMetal =>
  boxMetals[(Object.keys(boxMetals) as (keyof typeof boxMetals)[]).find(metal => name.includes(metal)) ?? 'bronze'];

/**
 * The middle of the lid. Being 30 high it spans -88 to -58 and so overlaps the front, whose top is
 * at -61, leaving no gap.
 */
export const kLidHeight = -73;

export function boxParts(name: string) {
  const { face, back, lid, trim } = metalOf(name);
  const grade = gradeOf(name);
  const strap = (y: number, height: number): Piece => [
    rectangle([0, y], [20, height], 1.5),
    gradientFill(trim[0], trim[1], [0, y - height / 2], [0, y + height / 2]),
  ];
  const panel = (x: number): Piece => [rectangle([x, -32], [27, 39], 5), fill('#FFFFFF1F')];
  // `side` mirrors the fitting to the left or right lower corner; 52 is half the front's width.
  const cap = (side: 1 | -1): Piece => [
    polygon([
      [side * 52, -5],
      [side * 52, -22],
      [side * 43, -19],
      [side * 36, -12],
      [side * 33, -3],
      [side * 46, -3],
    ]),
    gradientFill(trim[0], trim[1], [0, -22], [0, -3]),
  ];
  // The shadow is slightly larger and lower than the stud, so it shows mostly below. 8C makes the
  // back colour about 55% opaque.
  const stud = (x: number): Piece[] => [
    [ellipse([x, -0.5], [6.4, 6.4]), fill(trim[0])],
    [ellipse([x, 0.6], [6.8, 6.8]), fill(`${back}8C`)],
  ];
  // Fittings stand before the body they lie on; placed after it, they would be hidden. Grade 2
  // adds studs to the caps of grade 1, and grade 3 adds diamonds on the panels.
  return {
    lid: [
      ...(grade >= 2 ? [-42, -28, 28, 42].flatMap(stud) : []),
      strap(0, 30),
      ...raised([0, 0], [112, 30], 8, lid, back, 4.5),
    ],
    front: [
      ...(grade >= 3 ? [-31, 31].flatMap(x => diamond([x, -24], 9)) : []),
      ...(grade >= 1 ? [cap(-1), cap(1)] : []),
      strap(-32, 58),
      panel(-31),
      panel(31),
      ...raised([0, -32], [104, 58], 9, face, back, 5.5),
    ],
  };
}

/** The "?" on its tile, around its middle. */
export const lock: readonly Piece[] = [
  [
    curve([
      { at: [-5.6, -6.4], handle: [1, -3.6] },
      { at: [0.2, -10.6], handle: [3.6, 0] },
      { at: [5.8, -5.4], handle: [0, 4.2] },
      { at: [0.4, 2.4], handle: [-0.6, 1.2] },
    ]),
    stroke(NeutralColors.quillInk, 4.4),
  ],
  [ellipse([0.4, 9.6], [5.4, 5.4]), fill(NeutralColors.quillInk)],
  ...raised([0, 0], [34, 34], 9, ['#FFFAEC', '#FFEBC4'], '#E5902F', 3.6),
];

export const coin: readonly Piece[] = [
  [rectangle([0, 0], [9, 9], 2.5), gradientFill('#FFF6D6', '#FFE3A0', [0, -5], [0, 5])],
  [ellipse([0, 0], [22, 22]), gradientFill('#FFD665', '#F5A623', [0, -11], [0, 11])],
  [ellipse([0, 1.8], [22, 22]), fill('#B8690E')],
];
