/**
 * Measures what the app must be quick at, each against something everybody knows, and prints one table.
 * `npm run bench -- draws` runs the files with these words in their names.
 */
import { rmSync } from 'node:fs';
import { mkdir, mkdtemp, readdir } from 'node:fs/promises';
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

let current: string | undefined = 'the build';
// What waits for something that never comes ends the process without an error.
process.once('exit', () => {
  if (current) console.error(`The run has ended before its time, at this: ${current}`);
  rmSync(folder, { recursive: true, force: true });
});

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
const benches: Bench[] = [];
for (const name of names) {
  const file = pathToFileURL(join(folder, `${basename(name, '.ts')}.mjs`)).href;
  benches.push(...[((await import(file)) as { default: Bench | Bench[] }).default].flat());
}

const widest = (texts: readonly string[]) => Math.max(...texts.map(({ length }) => length));
/** The last column is as wide as it likes. */
const widths = [
  widest(benches.map(({ name }) => name)),
  17,
  widest(benches.map(({ baseline }) => baseline)) + 22,
  9,
  6,
];
/** Row by row: whatever ends the run, what it has measured stands there. */
const print = (...row: readonly string[]) =>
  console.log(row.map((cell, column) => cell.padEnd(widths[column] ?? 0)).join('   '));

const unmet: string[] = [];
let isWithinLimits = true;
print('measured', 'we take', 'against', 'ratio', 'aim');
for (const bench of benches) {
  const { name, baseline: known, aim, isLimit, unit } = bench;
  current = name;
  try {
    const { ours, baseline } = await bench.run();
    const ratio = ours / baseline;
    const isMet = ratio <= aim;
    if (!isMet) unmet.push(`Missed: ${name}`);
    if (isLimit && !isMet) isWithinLimits = false;
    const against = `${inUnit(baseline, unit)} for ${known}`;
    print(name, inUnit(ours, unit), against, `${ratio.toFixed(2)} ×`, `${aim} ×`, isMet ? 'met' : 'MISSED');
  } catch (error) {
    isWithinLimits = false;
    unmet.push(`Failed: ${name}`);
    print(name, '', '', '', `${aim} ×`, 'FAILED');
    console.error(error);
  }
}
current = undefined;

console.log([`${benches.length - unmet.length} of ${benches.length} aims met`, ...unmet].join('\n'));
process.exit(isWithinLimits ? 0 : 1);
