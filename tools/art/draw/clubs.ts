/** What clubs wear. Colour and sign are their own choice. */
import { tones } from './colour.ts';
import { outlines } from './outline.ts';
import { piece } from './piece.ts';
import { sign } from './sign.ts';

/** In a box of 84 by 87. */
export function clubShield(glyph: string, colour: string): string {
  const { face, back } = tones(colour);
  return (
    piece(outlines.shield(1, 1, 82, 80), { face, back, depth: 5, light: 0.5, shade: 0.25, lip: 2.6 }) +
    sign(glyph, 21, 17, 42, { face: ['#FFFFFF', '#F4EFFF'], back, depth: 2.6, light: 0 })
  );
}
