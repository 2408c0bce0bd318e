/*
 * Turns a look into SVG text, a short hash of it, and the bytes of a WebP picture. The text from
 * drawingOf is what both hashOf and encode work on, and both need the same density for the hash to
 * stand for the encoded picture.
 */
import { createHash } from 'node:crypto';
import sharp from 'sharp';
import { svg } from './draw/piece.ts';
import { families } from './families/index.ts';
import type { Look } from './look.ts';

/** Raise it when the encoding below changes, so that every picture is written anew. */
const ENCODING = 1;

/** Pictures named …_shadow stand off the ground. */
function raised(content: string, [width, height]: Look['size']): string {
  // One hundredth of the shorter side, so the shadow grows with the picture. Shrinking to .88
  // leaves 6% free on the left and right, 4% above and 8% below, where the shadow falls.
  const unit = Math.min(width, height) / 100;
  return (
    `<filter id="ground" x="-20%" y="-20%" width="140%" height="140%"><feDropShadow dx="0" dy="${3 * unit}" stdDeviation="${2.5 * unit}" flood-color="#180C3C" flood-opacity=".5"/></filter>` +
    `<g filter="url(#ground)" transform="translate(${width * 0.06} ${height * 0.04}) scale(.88)">${content}</g>`
  );
}

export const drawingOf = (look: Look): string =>
  svg(look.size, () => {
    const content = families[look.family].draw(look);
    return look.name.endsWith('_shadow') ? raised(content, look.size) : content;
  });

export const hashOf = (drawing: string, density: number): string =>
  createHash('sha256').update(`${ENCODING} ${density} ${drawing}`).digest('base64url').slice(0, 16);

/** Flat signs are smallest without loss, shaded pieces with it. */
export async function encode(drawing: string, density: number): Promise<Buffer> {
  // At 72 dots an inch a unit of the SVG is one pixel, so density 2 doubles both sides.
  const bitmap = await sharp(Buffer.from(drawing), { density: 72 * density })
    .png({ compressionLevel: 1 })
    .toBuffer();
  const [exact, close] = await Promise.all([
    sharp(bitmap).webp({ lossless: true, effort: 6 }).toBuffer(),
    sharp(bitmap).webp({ quality: 84, alphaQuality: 90, smartSubsample: true, effort: 6 }).toBuffer(),
  ]);
  // Lossless wins unless it is at least 15% larger: against 1000 lossy bytes, 1149 are still
  // accepted.
  return exact.length < close.length * 1.15 ? exact : close;
}
