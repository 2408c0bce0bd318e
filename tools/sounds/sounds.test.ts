import { readFile } from 'node:fs/promises';
import { expect, it } from 'vitest';
import { Sound } from '../../src/core/sound/Sound.ts';
import { renderFile, renderSound } from './render.ts';

const fileOf = (name: string) => readFile(new URL(`../../simulator/sounds/${name}.flac`, import.meta.url));

it('has a file for every sound, and the files are those of the score', async () => {
  const files = await Promise.all(Object.values(Sound).map(fileOf));
  expect(files.every(({ length }) => length > 1000)).toBe(true);
  for (const name of [Sound.UnlockLockClick, Sound.MemoryMatchFail, Sound.GuildsTrophyToasterOut]) {
    expect(Buffer.from(renderFile(name)).equals(await fileOf(name))).toBe(true);
  }
});

it('begins a loop anew without a click', () => {
  const samples = renderSound(Sound.MysteryBoxAmbient);
  const steps = samples.map((sample, index) => Math.abs(sample - samples.at(index - 1)!));
  const usual = steps.slice(1, 200).reduce((largest, step) => Math.max(largest, step), 0);
  expect(steps[0]).toBeLessThanOrEqual(usual);
});
