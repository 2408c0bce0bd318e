/** Writes the tables through which code uses the pictures: src/assets/images.ts for devices, images.web.ts for the browser. */
import { readFileSync, writeFileSync } from 'node:fs';
import type { Look } from './look.ts';

const assets = new URL('../../src/assets/', import.meta.url);

const HEAD = '/** Made by tools/art/build.ts from the manifest beside it: do not edit. */\n';

function table(looks: Look[], source: (file: string) => string): string {
  const lines = looks.map(
    ({ name, size: [width, height] }) =>
      `  ${name}: () => packaged(${source(`./img/${name}.webp`)}, ${width}, ${height}),\n`,
  );
  return `${HEAD}import { lazily } from './lazily';\nimport { packaged } from './packaged';\n\nexport const Images = lazily({\n${lines.join('')}});\n\nexport type ImageName = keyof typeof Images;\n`;
}

export function tables(looks: Look[]): Map<string, string> {
  return new Map([
    ['images.ts', table(looks, file => `require('${file}')`)],
    ['images.web.ts', table(looks, file => `new URL('${file}', import.meta.url)`)],
  ]);
}

export function isCurrent(file: string, text: string): boolean {
  try {
    return readFileSync(new URL(file, assets), 'utf8') === text;
  } catch {
    return false;
  }
}

export const writeTable = (file: string, text: string) => writeFileSync(new URL(file, assets), text);
