/** The flags of the languages in which people play. */
import type { Scene } from './index.ts';

const kWidth = 36;
const kHeight = 24;

/**
 * The clip cuts everything to the rounded box, so bands and strokes may run past its edges. The
 * colours arrive as finished markup; draw merely wraps them.
 */
const flag = (colours: string): Scene => ({
  size: [kWidth, kHeight],
  draw: () =>
    `<clipPath id="f"><rect width="${kWidth}" height="${kHeight}" rx="4"/></clipPath><g clip-path="url(#f)">${colours}</g>`,
});

const band = (colour: string, x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${colour}"/>`;

/**
 * Three colours fill the width, starting at 0, 12 and 24. The extra 0.1 reaches under the next
 * stripe, so no hairline shows at the seam; the last ends at 36.1 and is clipped.
 */
const upright = (...colours: readonly string[]): Scene =>
  flag(colours.map((colour, index) => band(colour, index * 12, 0, 12.1, kHeight)).join(''));

/**
 * The path has the 36 by 24 box written into it, as has that of the diagonals, so both must follow
 * a change of kWidth or kHeight.
 */
const cross = (colour: string, width: number) =>
  `<path d="M18 0V24M0 12H36" stroke="${colour}" stroke-width="${width}"/>`;
const diagonals = (colour: string, width: number) =>
  `<path d="M0 0L36 24M36 0L0 24" stroke="${colour}" stroke-width="${width}"/>`;

/** What a language lies on where several are chosen. */
const plate = (face: string, line: string, mark = ''): Scene => ({
  size: [92, 84],
  // The inset is half the stroke, so the line's outer edge meets the box: 1.25 + 89.5 + 1.25 = 92.
  draw: () =>
    `<rect x="1.25" y="1.25" width="89.5" height="81.5" rx="14" fill="${face}" stroke="${line}" stroke-width="2.5"/>${mark}`,
});
const check =
  '<circle cx="77" cy="15" r="9" fill="#2C8440"/><path d="M72.4 15.2l3.3 3.3 5.9-6.2" fill="none" stroke="#fff" stroke-width="2.8" stroke-linecap="round" stroke-linejoin="round"/>';

export const flagScenes = {
  languageOn: plate('#FFFFFF', '#2C8440', check),
  languageOff: plate('#F2EFF7', '#F2EFF7'),
  flagEn: flag(
    band('#1F3A7D', 0, 0, kWidth, kHeight) +
      diagonals('#fff', 5) +
      diagonals('#CF2338', 2) +
      cross('#fff', 8) +
      cross('#CF2338', 4.6),
  ),
  flagEs: flag(band('#C9243C', 0, 0, kWidth, kHeight) + band('#FFC23C', 0, 6, kWidth, 12)),
  flagDe: flag(band('#26202E', 0, 0, kWidth, 8) + band('#D42A35', 0, 8, kWidth, 8) + band('#FFC23C', 0, 16, kWidth, 8)),
  flagIt: upright('#1F8A4C', '#FFFFFF', '#CF2338'),
  flagPt: flag(
    band('#1F7A45', 0, 0, 14, kHeight) +
      band('#CF2338', 14, 0, 22, kHeight) +
      '<circle cx="14" cy="12" r="5.2" fill="#FFC23C"/><circle cx="14" cy="12" r="2.6" fill="#fff"/>',
  ),
  flagFr: upright('#2450A4', '#FFFFFF', '#D92F41'),
};
