/** The points of goals and seasons: a golden key whose bow is a tile. */
import { outlines, rect } from './outline.ts';
import { piece } from './piece.ts';

const gold = { face: ['#FFE28A', '#FFB02A'], back: '#A85A0A', hole: '#8A4A08', depth: 4 };

/** Lies in a box of 60 by 48 for a `size` of 60. */
export function key(x: number, y: number, size: number, turn = 0, metal = gold): string {
  const shaft = rect(26, 19, 31, 10, 3.5);
  const teeth = rect(39, 24, 7, 15, 3) + rect(50, 24, 7, 12, 3);
  const parts = [
    piece(shaft + teeth, { ...metal, light: 0.8 }),
    piece(outlines.tile(3, 9, 29, 29), { ...metal, light: 0.85 }),
    piece(outlines.tile(11, 17, 13, 13), { face: [metal.hole, metal.back], light: 0 }),
  ];
  const place = `translate(${x} ${y}) rotate(${turn} ${size / 2} ${size / 2}) scale(${size / 60})`;
  return `<g transform="${place}">${parts.join('')}</g>`;
}
