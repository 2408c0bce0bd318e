import { fit } from '../draw/piece.ts';
import { botNamed } from '../draw/bot.ts';
import { clubShield } from '../draw/clubs.ts';
import { drawPortrait } from '../draw/portrait.ts';
import type { Family, FamilyName } from '../look.ts';
import { scenes } from '../scenes/index.ts';
import { emblems } from './emblems.ts';
import { frame } from './frames.ts';
import { goods } from './goods.ts';
import { prizes } from './prizes.ts';
import { surfaces } from './surfaces.ts';

/** Drawn by hand. */
const scene: Family = {
  defaults: { size: [0, 0] },
  draw: ({ scene: name, size }) => fit(scenes[name!]!.draw(), scenes[name!]!.size, size),
};

export const families: Record<FamilyName, Family> = {
  ...emblems,
  ...goods,
  ...prizes,
  ...surfaces,
  frame,
  scene,
  event: scene,
  bot: { defaults: { size: [100, 100] }, draw: ({ colour, name }) => botNamed(name, colour) },
  clubShield: { defaults: { size: [84, 87] }, draw: ({ colour, glyph }) => clubShield(glyph, colour) },
  player: { defaults: { size: [100, 100] }, draw: ({ portrait }) => drawPortrait(portrait!) },
};
