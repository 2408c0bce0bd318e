/** What lies on the sea floor: shells, and the ground of pages about the sea. */
import { outlines, round } from './outline.ts';
import { piece } from './piece.ts';

const kRidges = 5;

interface ShellColours {
  face: string[];
  back: string;
  ridges: string;
}
const pink: ShellColours = { face: ['#FFA9B8', '#EE5C86'], back: '#8E1F50', ridges: '#A32055' };

/** A scallop with a pearl, in a box of 100. */
export function shell(colours = pink): string {
  const rim = Array.from({ length: kRidges + 1 }, (_, index) => {
    const angle = ((-176 + (172 * index) / kRidges) * Math.PI) / 180;
    return [round(50 + 46 * Math.cos(angle)), round(60 + 45 * Math.sin(angle))] as const;
  });
  const [[left, top] = [0, 0], ...others] = rim;
  const lobes = others.map(([x, y]) => `A14.500 14.500 0 0 1 ${x} ${y}`).join('');
  const outline = `M${left} ${top}${lobes}C95 74 76 82 67 87Q66 93 60 93H40Q34 93 33 87C24 82 5 74 ${left} ${top}Z`;
  const towards = ([x, y]: readonly [number, number], share: number) =>
    `${round(50 + (x - 50) * share)} ${round(84 + (y - 84) * share)}`;
  const ridges = others.slice(0, -1).map(point => `M${towards(point, 0.2)}L${towards(point, 0.9)}`);
  return (
    piece(outline, { ...colours, depth: 6, light: 0.75, lip: 3.4 }) +
    `<path d="${ridges.join('')}" stroke="${colours.ridges}" stroke-opacity=".55" stroke-width="4" stroke-linecap="round"/>` +
    piece(outlines.round(35, 62, 30, 30), { face: ['#FFFFFF', '#E4DAF5'], back: '#8B6FA8', depth: 3, light: 0 }) +
    '<ellipse cx="45" cy="71" rx="5" ry="3.600" fill="#fff" transform="rotate(-30 45 71)"/>'
  );
}

/** A drawing for a box of 100, anywhere and in any size. */
export const placed = (x: number, y: number, size: number, content: string, turn = 0): string =>
  `<g transform="translate(${round(x)} ${round(y)}) scale(${round(size / 100)}) rotate(${turn} 50 50)">${content}</g>`;
