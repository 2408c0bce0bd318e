import { drawPortrait } from '../draw/portrait.ts';
import type { Family, FamilyName, Look } from '../look.ts';
import { scenes } from '../scenes/index.ts';
import { emblems } from './emblems.ts';
import { prizes } from './prizes.ts';
import { surfaces } from './surfaces.ts';

/** Fits a scene into the size that its entry asks for. */
function scene({ scene: name = '', size: [width, height] }: Look): string {
  const { size, draw } = scenes[name]!;
  const scale = Math.min(width / size[0], height / size[1]);
  const place = `translate(${(width - size[0] * scale) / 2} ${(height - size[1] * scale) / 2}) scale(${scale})`;
  return scale === 1 ? draw() : `<g transform="${place}">${draw()}</g>`;
}

export const families: Record<FamilyName, Family> = {
  ...emblems,
  ...prizes,
  ...surfaces,
  scene: { defaults: { size: [0, 0] }, draw: scene },
  player: { defaults: { size: [100, 100] }, draw: ({ portrait }) => drawPortrait(portrait!) },
};
