import { glyphOutline } from './glyph.ts';
import { round } from './outline.ts';
import { piece, type Paint } from './piece.ts';

/** A glyph as a piece of its own, in a box of `size`. */
export const sign = (glyph: string, x: number, y: number, size: number, paint: Paint): string =>
  piece(glyphOutline(glyph), {
    ...paint,
    unit: size / 256,
    transform: `translate(${round(x)} ${round(y)}) scale(${(size / 256).toFixed(4)})`,
  });
