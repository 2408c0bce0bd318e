/** Otto holds up a sign. */
import { glyphOutline } from '../draw/glyph.ts';
import { arm, head, ottoLight, seat, type Mood } from '../draw/otto.ts';
import { piece } from '../draw/piece.ts';
import { tile, type Material } from '../draw/tile.ts';
import type { Scene } from './index.ts';

const CENTRE = 122;
const PLATE = 92;
const GLYPH = 60;

function plate(glyph: string, material: Material): string {
  // 256 units of the glyph's outline come to 60 in the picture, a scale of about 0.234.
  const scale = GLYPH / 256;
  const sign = piece(glyphOutline(glyph), {
    face: material.ink,
    back: material.back,
    depth: 4,
    light: 0,
    unit: scale,
    transform: `translate(${CENTRE - GLYPH / 2} ${4 + (PLATE - GLYPH) / 2}) scale(${scale})`,
  });
  // Tile and glyph turn in one group, so the glyph keeps its place on the tile: (92 - 60) / 2 = 16
  // in from the tile's left edge at 76 and from its top at 4.
  return `<g transform="rotate(-5 ${CENTRE} 50)">${tile(CENTRE - PLATE / 2, 4, PLATE, '', { material })}${sign}</g>`;
}

export const withSign = (glyph: string, material: Material, mood: Mood): Scene => ({
  size: [244, 214],
  // Later shapes paint over earlier ones, so the sign has to come before the arms and the head.
  draw: () =>
    [
      ottoLight(60, 214),
      plate(glyph, material),
      arm([92, 168, 30, 176, 26, 92, 80, 66], 24, 14, -1),
      arm([152, 168, 214, 176, 218, 92, 164, 60], 24, 14, 1),
      seat(CENTRE, 180, 104),
      head(CENTRE, 82, 104, mood),
    ].join(''),
});
