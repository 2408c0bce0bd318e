/** Measures what the app must be quick at, each against something everybody knows, and prints one table. */
import { mkdtemp, readdir, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';
import type { Bench } from './Bench.ts';

process.env.NODE_ENV = 'production';
const here = import.meta.dirname;
const helpers = ['run.ts', 'Bench.ts'];
const names = (await readdir(here)).filter(name => name.endsWith('.ts') && !helpers.includes(name));
const folder = await mkdtemp(join(tmpdir(), 'bench-'));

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
for (const name of names) {
  const file = pathToFileURL(join(folder, `${basename(name, '.ts')}.mjs`)).href;
  const { default: bench } = (await import(file)) as { default: Bench };
  const { ours, baseline } = await bench.run();
  const against = `${inUnit(baseline, bench.unit)} for ${bench.baseline}`;
  const ratio = ours / baseline;
  const verdict = ratio <= bench.aim ? 'met' : 'MISSED';
  rows.push([bench.name, inUnit(ours, bench.unit), against, `${ratio.toFixed(2)} ×`, `${bench.aim} ×`, verdict]);
}
const widths = rows[0]!.map((_, column) => Math.max(...rows.map(row => row[column]!.length)));
for (const row of rows) console.log(row.map((cell, column) => cell.padEnd(widths[column]!)).join('   '));

await rm(folder, { recursive: true });
process.exit();
