/** Makes every sound of the app anew: `npm run sounds`. */
import { mkdir, writeFile } from 'node:fs/promises';
import { Sound } from '../../src/core/sound/Sound.ts';
import { renderFile } from './render.ts';

/** The native part holds the sounds; this is the simulator's. */
const soundsFolder = new URL('../../simulator/sounds/', import.meta.url);

await mkdir(soundsFolder, { recursive: true });
let bytes = 0;
for (const name of Object.values(Sound)) {
  const file = renderFile(name);
  bytes += file.length;
  await writeFile(new URL(`${name}.flac`, soundsFolder), file);
}
console.log(`${Object.keys(Sound).length} sounds, ${Math.round(bytes / 1024)} KB`);
