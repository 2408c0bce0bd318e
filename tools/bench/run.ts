/**
 * Measures what the app must be quick at, each against something everybody knows, and prints one table.
 * `npm run bench -- draws` runs the files with these words in their names.
 */
import { mkdir, mkdtemp, readdir, rm } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';
import type { Bench } from './Bench.ts';

process.env.NODE_ENV = 'production';
const here = import.meta.dirname;
const helpers = ['run.ts', 'Bench.ts', 'bindAll.ts', 'countDraws.ts'];
const wanted = process.argv.slice(2);
const names = (await readdir(here))
  .filter(name => name.endsWith('.ts') && !helpers.includes(name))
  .filter(name => wanted.length === 0 || wanted.some(word => name.includes(word)));
// In the project, so that they find the tools that stay outside of them.
const dist = join(here, '../../dist');
await mkdir(dist, { recursive: true });
const folder = await mkdtemp(join(dist, 'bench-'));

// The app's sources run as they ship: compiled by the same configuration, libraries in their release form.
await build({
  root: join(here, '../..'),
  mode: 'production',
  define: { __DEV__: false },
  logLevel: 'error',
  ssr: { noExternal: true, external: ['playwright-core', 'vite'] },
  build: {
    ssr: true,
    outDir: folder,
    target: 'node24',
    rolldownOptions: { input: names.map(name => join(here, name)), output: { entryFileNames: '[name].mjs' } },
  },
});

const inUnit = (value: number, unit = 'ms') => `${value.toFixed(value < 10 ? 2 : 0)} ${unit}`;
const rows = [['measured', 'we take', 'against', 'ratio', 'aim', '']];
const benches: Bench[] = [];
for (const name of names) {
  const file = pathToFileURL(join(folder, `${basename(name, '.ts')}.mjs`)).href;
  benches.push(...[((await import(file)) as { default: Bench | Bench[] }).default].flat());
}
let isWithinLimits = true;
for (const bench of benches) {
  const { ours, baseline } = await bench.run();
  const against = `${inUnit(baseline, bench.unit)} for ${bench.baseline}`;
  const ratio = ours / baseline;
  const isMet = ratio <= bench.aim;
  const verdict = isMet ? 'met' : 'MISSED';
  if (bench.isLimit && !isMet) isWithinLimits = false;
  rows.push([bench.name, inUnit(ours, bench.unit), against, `${ratio.toFixed(2)} ×`, `${bench.aim} ×`, verdict]);
}
const widths = rows[0]!.map((_, column) => Math.max(...rows.map(row => row[column]!.length)));
for (const row of rows) console.log(row.map((cell, column) => cell.padEnd(widths[column]!)).join('   '));

await rm(folder, { recursive: true });
process.exit(isWithinLimits ? 0 : 1);
