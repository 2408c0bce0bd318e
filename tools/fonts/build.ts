/**
 * Writes one font file a family name into src/assets/fonts: WOFF2 for the browser, TrueType for the app's native part.
 * Run it after a change of the families: `node tools/fonts/build.ts`.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { FontNames, fontWeights } from '../../src/ui/theme/fontTokens.ts';
import { loosenApostrophes, replaceTable } from './apostrophes.ts';
import { trueType, unpack } from './trueType.ts';

const source = dirname(createRequire(import.meta.url).resolve('@fontsource/gabarito/package.json'));
const target = fileURLToPath(new URL('../../src/assets/fonts/', import.meta.url));
const licence = readFileSync(join(source, 'LICENSE'), 'utf8');
const copyright = licence.slice(0, licence.indexOf('\n')).trim();

mkdirSync(target, { recursive: true });
writeFileSync(join(target, 'LICENCE.txt'), licence);
for (const [member, family] of Object.entries(FontNames)) {
  // The latin subset holds every letter of the app's six languages.
  const file = join(source, 'files', `gabarito-latin-${fontWeights[member as keyof typeof FontNames]}-normal`);
  const tables = unpack(readFileSync(`${file}.woff`));
  const positions = tables.get('GPOS')!;
  const loosened = loosenApostrophes(positions, tables.get('cmap')!);
  tables.set('GPOS', loosened);
  writeFileSync(join(target, `${family}.woff2`), replaceTable(readFileSync(`${file}.woff2`), positions, loosened));
  writeFileSync(join(target, `${family}.ttf`), trueType(tables, family, copyright));
}
