/**
 * Draws the app's pictures.
 *
 *   npm run art                      what is new or has changed
 *   npm run art -- icon_fastplay     only these, changed or not
 *   npm run art -- --check           draws nothing; fails if a picture is missing or out of date
 *
 * README.md beside this file says how to add one.
 */
import { existsSync, mkdirSync, readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { readCatalogue } from './catalogue.ts';
import type { Look } from './look.ts';
import { drawingOf, encode, hashOf } from './render.ts';
import { isCurrent, tables, writeTable } from './table.ts';

const folder = new URL('../../src/assets/img/', import.meta.url);
const indexFile = new URL('index.json', import.meta.url);
const fileOf = (name: string) => new URL(`${name}.webp`, folder);

/** The drawing that each file was made from. Art from another hand stays until its entry changes. */
const readIndex = (): Record<string, string> =>
  existsSync(indexFile) ? JSON.parse(readFileSync(indexFile, 'utf8')) : {};

interface Job {
  look: Look;
  drawing: string;
  hash: string;
}

function jobOf(look: Look): Job {
  const drawing = drawingOf(look);
  return { look, drawing, hash: hashOf(drawing, look.density) };
}

function stale(looks: Iterable<Look>): Job[] {
  const index = readIndex();
  return [...looks].map(jobOf).filter(({ look: { name }, hash }) => index[name] !== hash || !existsSync(fileOf(name)));
}

function check(catalogue: Map<string, Look>): void {
  const problems = [
    ...stale(catalogue.values()).map(
      ({ look }) => `${look.name}: ${existsSync(fileOf(look.name)) ? 'out of date' : 'missing'}`,
    ),
    ...readdirSync(folder)
      .filter(file => !catalogue.has(file.replace(/\.webp$/, '')))
      .map(file => `${file}: in no manifest`),
    ...[...tables(catalogue.values())]
      .filter(([file, text]) => !isCurrent(file, text))
      .map(([file]) => `src/assets/${file}: out of date`),
  ];
  for (const problem of problems) console.error(problem);
  if (problems.length > 0) process.exitCode = 1;
}

async function build(catalogue: Map<string, Look>, names: string[]): Promise<void> {
  const unknown = names.filter(name => !catalogue.has(name));
  if (unknown.length > 0) throw new Error(`In no manifest: ${unknown.join(', ')}`);
  const jobs = names.length > 0 ? names.map(name => jobOf(catalogue.get(name)!)) : stale(catalogue.values());

  mkdirSync(folder, { recursive: true });
  for (const { look, drawing } of jobs) writeFileSync(fileOf(look.name), await encode(drawing, look.density));

  // Read again: somebody else may have drawn pictures in the meantime.
  const index = { ...readIndex(), ...Object.fromEntries(jobs.map(({ look, hash }) => [look.name, hash])) };
  const known = Object.entries(index)
    .filter(([name]) => catalogue.has(name))
    .toSorted(([a], [b]) => (a < b ? -1 : 1));
  writeFileSync(indexFile, `${JSON.stringify(Object.fromEntries(known), null, 2)}\n`);
  for (const [file, text] of tables(catalogue.values())) if (!isCurrent(file, text)) writeTable(file, text);
  console.log(`${jobs.length} of ${catalogue.size} pictures drawn`);
}

const options = process.argv.slice(2);
const catalogue = readCatalogue();
if (options.includes('--check')) check(catalogue);
else await build(catalogue, options);
